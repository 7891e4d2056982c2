namespace Game.Lobby;

/// <summary>Greets the player at the start of a season with the rank from which he sets out.</summary>
public sealed class ArenaSeasonStartPopup : BasePopupForm
{
    public Picture ArenaIcon;
    public Label ArenaLevelLabel, ArenaNameLabel;
    public Sprite[] ArenaStars = [];

    private Action? OnCloseCallback;

    public override EFormType Type => EFormType.ArenaSeasonStartPopup;

    public void Init(Action closed) => OnCloseCallback = closed;

    public override void Show()
    {
        base.Show();
        var (rank, points) = (Cache.Me.SelectedPlayer!.ArenaRank, Cache.Me.ArenaInfo?.ArenaPoint ?? 0);
        ArenaShowUtil.SetAraneStar(rank, points, ArenaStars);
        ArenaShowUtil.SetArenaIcon(rank, points, ArenaIcon, ArenaLevelLabel, ArenaNameLabel);
    }

    public override void OnClose()
    {
        base.OnClose();
        BaseDialog.RunOnce(ref OnCloseCallback);
    }
}
