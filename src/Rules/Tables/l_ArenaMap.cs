namespace Rules;

public sealed partial class l_ArenaMap
{
    /// <summary>Where two riders meet. Land that is newer than these tables gives way to that of the first arena.</summary>
    public static int Known(int mapId) => List is [var first, ..] && l_Map.Find(mapId) is null ? first.MapId : mapId;
}
