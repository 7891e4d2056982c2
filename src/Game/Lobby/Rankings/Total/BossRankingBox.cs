namespace Game.Lobby;

/// <summary>The dialog for a ranking of raids, of which there is none.</summary>
public sealed class BossRankingBox : BaseDialog
{
    public override EPopUpType Type => EPopUpType.BossRankingBox;
}
