namespace Game.Battle;

/// <summary>
/// A chapter has one scene for all its ordinary stages. This fills it with the place that the battle's row of l_Map stands for.
/// </summary>
public sealed class MapPlaces : Component
{
    /// <summary>The first is for rows that have none.</summary>
    public List<Place> Places = [];

    [Filled]
    public sealed class Place
    {
        public int MapId;
        /// <summary>A template of the scenery, by name, so that only the one in use is made.</summary>
        public string Land = "";
        /// <summary>See <see cref="MapEngine.Footing"/>.</summary>
        public string Footing = "";
        public List<MapEnvironment> Lights = [];
    }

    public Place Show(int mapId)
    {
        var place = Places.Find(place => place.MapId == mapId) ?? Places[0];
        SceneObjectAllocator.Allocate(ResourceLoader.Load(place.Land, SystemResourcePath.SceneryAssetBundle), Transform);
        return place;
    }
}
