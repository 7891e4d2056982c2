namespace Game.Lobby;

public static partial class PresetDataHelper
{
    /// <summary>Page by worn item.</summary>
    private static readonly Dictionary<long, long> PlayerCostumeDic = [];

    /// <summary>Looks anew which page wears what, over all characters; an item that several pages name belongs to the first.</summary>
    public static void RefreshPresetDic()
    {
        PlayerCostumeDic.Clear();
        foreach (var costume in Me.ListPlayerCostume)
            foreach (var uiid in costume.AllItemUiids)
                if (uiid != 0) PlayerCostumeDic.TryAdd(uiid, costume.PageId);
    }

    /// <summary>-1 for an item that no page wears.</summary>
    public static long GetPresetPageNum(long uiid) => PlayerCostumeDic.GetValueOrDefault(uiid, -1);
}
