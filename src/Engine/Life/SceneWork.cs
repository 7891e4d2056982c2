namespace Engine;

/// <summary>A scene as content tells it: its roots are the children of the template.</summary>
internal sealed record SceneTemplate(Template Roots, Surroundings Surroundings);

/// <summary>Where scenes come from: the built-in ones and the open bundles, or a test.</summary>
internal interface ISceneSource
{
    /// <summary>None when no scene has that name.</summary>
    IReading? Read(string name);

    /// <summary>A scene that is being read; asked once a frame, on the main thread.</summary>
    interface IReading
    {
        float Progress => 0;
        /// <summary>None until it is ready. What it raises ends the load with that text.</summary>
        SceneTemplate? Result { get; }
    }
}

/// <summary>Holds the loaded scenes and changes them.</summary>
internal sealed class SceneWork
{
    private readonly World world;
    /// <summary>Roots whose own scene is gone.</summary>
    private readonly LoadedScene survivors;
    private readonly List<SceneLoad> loads = [];
    private LoadedScene? beingMade;

    public SceneWork(World world)
    {
        this.world = world;
        Source = world.Content;
        survivors = new(this, "", new());
        Active = new(this, "", new());
        Loaded.Add(Active);
    }

    public ISceneSource Source { get; set; }
    public List<LoadedScene> Loaded { get; } = [];
    public LoadedScene Active { get; set; }
    /// <summary>Where objects without a parent go.</summary>
    public List<Transform> NewRoots => (beingMade ?? Active).Branches;

    /// <summary>Those of the scenes in their order, then the survivors of earlier ones.</summary>
    public IEnumerable<Transform> AllRoots() => Loaded.Append(survivors).SelectMany(s => s.Branches);

    public SceneLoad Load(string name, bool add)
    {
        var load = new SceneLoad { Name = name, IsAdded = add, AskedIn = world.Clock.Frame, Source = Source.Read(name) };
        loads.Add(load);
        return load;
    }

    /// <summary>Step 1: loads of earlier frames that are ready take place, in the order of asking.</summary>
    public void TakePlace()
    {
        while (loads.Count > 0 && loads[0].AskedIn < world.Clock.Frame)
        {
            var load = loads[0];
            SceneTemplate? scene = null;
            try
            {
                if (load.Source == null)
                    load.Error = $"There is no scene '{load.Name}'";
                else if ((scene = load.Source.Result) == null)
                    return;
            }
            catch (Exception e)
            {
                load.Error = e.Message;
            }
            loads.RemoveAt(0);
            if (scene != null)
                Enter(load, scene);
            else
                EngineLog.Write(LogKind.Error, $"Scene '{load.Name}': {load.Error}");
            load.IsDone = true;
        }
    }

    /// <summary>Removes everything, survivors too.</summary>
    public void Clear() => world.Life.Remove([.. AllRoots().Select(t => t.Owner)]);

    /// <summary>The old scene is gone, its last hooks included, before the first object of the new one exists.</summary>
    private void Enter(SceneLoad load, SceneTemplate template)
    {
        var scene = new LoadedScene(this, load.Name, template.Surroundings);
        if (!load.IsAdded)
        {
            // Here nobody notices how long the disk takes. A crash later on loses only what is set from now on.
            world.Preferences.Save();
            foreach (var root in Loaded.SelectMany(s => s.Branches).Where(t => t.Owner.Survives && !t.IsMarked).ToArray())
                root.MoveTo(survivors.Branches);
            world.Life.Remove([.. Loaded.SelectMany(s => s.Branches).Select(t => t.Owner)]);
            Loaded.Clear();
            Active = scene;
        }
        Loaded.Add(scene);
        beingMade = scene;
        var roots = TreeCopy.MakeChildren(template.Roots);
        beingMade = null;
        world.Life.Begin(roots);
    }
}
