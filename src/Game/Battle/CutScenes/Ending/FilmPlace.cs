namespace Game.Battle;

/// <summary>
/// One of the places that a film shows: a piece of land, and the giant that lives there. They are named, not referred to, because each
/// belongs to another chapter; what its chapter lacks is not seen.
/// </summary>
public sealed class FilmPlace : Component
{
    /// <summary>Templates of the scenery. The first ones are the ground and what lies on it, which take shadows.</summary>
    public string[] Land = [];
    public int Grounds = 1;
    /// <summary>A giant's model, as in "chapter05:MammothModel", and where it stands.</summary>
    public string Giant = "";
    public Transform? Stand;
    /// <summary>The states that it goes through, from the moment on in which the place is seen.</summary>
    public Step[] Steps = [];

    private StateAnimator? figure;
    private float seconds;
    private int next;

    [Filled]
    public sealed class Step
    {
        public float At;
        public string State = "";
        /// <summary>Where in the state it begins, and how fast it is from then on.</summary>
        public float Share, Speed = 1;
    }

    /// <summary>Keeps in mind what it needs, so that it can be made within a frame.</summary>
    public void Read()
    {
        foreach (var part in Land) Template(part, SystemResourcePath.SceneryAssetBundle);
        if (Giant != "") Template(NameOf(Giant), BundleOf(Giant));
    }

    protected override void OnCreated()
    {
        foreach (var (place, part) in Land.Index())
        {
            var land = SceneObjectAllocator.Allocate(Template(part, SystemResourcePath.SceneryAssetBundle), Transform);
            foreach (var renderer in land.OrNull()?.AllBelow<MeshRenderer>() ?? [])
                (renderer.CastsShadow, renderer.TakesShadow) = (false, place < Grounds);
        }
        if (Giant == "") return;
        var giant = SceneObjectAllocator.Allocate(Template(NameOf(Giant), BundleOf(Giant)), Stand);
        if (!giant) return;
        giant.Transform.LocalPosition = Vec3.Zero;
        // It neither fights nor sounds here.
        foreach (var system in giant.AllBelow<AnimationSystem>()) system.DestroyNow();
        figure = giant.Get<StateAnimator>();
    }

    /// <summary>A clip has just shown the place: this frame's movements are made.</summary>
    protected override void OnStarted()
    {
        TakeSteps();
        figure.OrNull()?.ShowNow();
        foreach (var tween in this.AllBelow<Tween>())
            if (tween.IsOn) tween.Factor = 0;
    }

    protected override void OnFrame()
    {
        seconds += Clock.FrameTime;
        TakeSteps();
    }

    private void TakeSteps()
    {
        for (; figure && next < Steps.Length && seconds >= Steps[next].At; next++)
        {
            var step = Steps[next];
            figure.Speed = step.Speed;
            if (seconds == 0) figure.Play(step.State, time: step.Share);
            else figure.CrossFade(step.State, 0.2f);
        }
    }

    private static string NameOf(string template) => template.Split(':')[1];
    private static string BundleOf(string template) => template.Split(':')[0] + ".assetbundle";

    private static SceneObject? Template(string name, string bundle) =>
        ResourceLoader.Has(name + ".prefab", bundle) ? ResourceLoader.LoadPool(name, bundle) : null;
}
