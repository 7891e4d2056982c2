namespace Game.Lobby;

/// <summary>Leafs through the arenas, beginning at the player's own.</summary>
public sealed class PVPReady_ArenaInfoPopup : BasePopupForm
{
    public PVPInfoPopupListItem InfoItem;
    public SceneObject PrevButtonObj, NextButtonObj;
    public int MinRankId = 1;

    private int arena;

    public override EFormType Type => EFormType.PVPReady_ArenaInfoPopup;

    public override void Show()
    {
        base.Show();
        TurnTo(ArenaShowUtil.GetArenaId(Cache.Me.SelectedPlayer!.ArenaRank));
    }

    public void PrevButton() => TurnTo(arena - 1);
    public void NextButton() => TurnTo(arena + 1);

    public override void OnClose()
    {
        InfoItem.RemoveBanner();
        base.OnClose();
    }

    private void TurnTo(int wanted)
    {
        var last = ArenaShowUtil.GetArenaId(ArenaShowUtil.TopRank);
        arena = Math.Clamp(wanted, MinRankId, last);
        (PrevButtonObj.IsActive, NextButtonObj.IsActive) = (arena > MinRankId, arena < last);
        InfoItem.SetArenaData(arena);
    }
}
