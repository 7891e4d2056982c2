namespace Game.Lobby;

/// <summary>The player's stats at one side of the window, beside the screen on which he raises them.</summary>
public sealed class CharacterStatInfoDetailPopup : BasePopupForm
{
    public Transform LeftPositionObj, RightPositionObj;

    private StatInfoItem? StatInfo;
    private vEnterArena? arena;

    public override EFormType Type => EFormType.CharacterStatInfoDetailPopup;

    public void UpdateData(bool isLeft)
    {
        StatInfo.OrNull()?.Owner.Destroy();
        StatInfo = SceneObjectAllocator.AllocatePool(
            "StatInfoItem", SystemResourcePath.NewUIAssetBundle, isLeft ? LeftPositionObj : RightPositionObj)!.Require<StatInfoItem>();
        ArenaRpcHelper.EnterArena(this.ThenQuietly<vEnterArena>(standing =>
        {
            arena = standing;
            Refresh();
        }));
    }

    public void Refresh()
    {
        if (StatInfo && arena is not null)
            StatInfo.UpdateData(Cache.Me.statList, arena.ArenaRank, arena.ArenaPoint, arena.WinCount, OnClose);
    }
}
