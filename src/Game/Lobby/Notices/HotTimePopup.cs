namespace Game.Lobby;

/// <summary>The bonuses that run for everybody just now.</summary>
public class HotTimePopup : BaseDialog
{
    public UIDraggablePanel2 _scroll;

    public override EPopUpType Type => EPopUpType.HotTimepopup;

    public static HotTimePopup? CreateHotTimePopup() => Open<HotTimePopup>(EPopUpType.HotTimepopup);

    public override void Show()
    {
        base.Show();
        var bonuses = Cache.Me.HotBuffers.ToList();
        _scroll.Fill<HotTimeListItem>(bonuses.Count, (row, i) => row.SetData(bonuses[i]));
    }

    public override void OnClose()
    {
        base.OnClose();
        rootMain.OrNull()?.GetActiveForm<LobbyMainForm>().OrNull()?.RefreshHotTimeBuff();
    }
}
