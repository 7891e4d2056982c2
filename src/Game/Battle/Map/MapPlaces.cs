namespace Game.Battle;

/// <summary>
/// A chapter has one scene for all its ordinary stages. This fills it with the place that the battle's row of l_Map stands for. A giant's
/// ground can be found at other hours, too.
/// </summary>
public sealed class MapPlaces : Component
{
    /// <summary>The first is for rows that have none.</summary>
    public List<Place> Places = [];

    [Filled]
    public sealed class Place
    {
        public int MapId;
        /// <summary>
        /// A template of the scenery, by name, so that only the one in use is made. Empty where all that is needed stands in the scene.
        /// </summary>
        public string Land = "";
        /// <summary>See <see cref="MapEngine.Footing"/>.</summary>
        public string Footing = "";
        public List<MapEnvironment> Lights = [];
    }

    public Place Show(int mapId)
    {
        var place = Places.Find(place => place.MapId == mapId) ?? Places[0];
        if (place.Land != "")
            SceneObjectAllocator.Allocate(ResourceLoader.Load(place.Land, SystemResourcePath.SceneryAssetBundle), Transform);
        return place;
    }
}
