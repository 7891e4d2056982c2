using System.Diagnostics;

namespace Engine.Tests;

/// <summary>What <c>./test bench</c> measures of the engine's core.</summary>
public static class Speed
{
    private sealed class Turning : Component
    {
        protected override void OnFrame() => Transform.Turn(new(0, 90 * Clock.FrameTime, 0));
    }

    private sealed class Watching : Component
    {
        private float height;
        protected override void OnLateFrame() => height += Transform.Position.Y;
    }

    private sealed class Stepping : Component
    {
        public Transform? Target;
        public List<int> Levels = [1, 2, 3];
        public float Speed = 1;
        protected override void OnFixedStep() => Speed += Clock.FrameTime;
    }

    /// <summary>Milliseconds of a frame with 3,000 objects, each with three components that all work.</summary>
    public static double Frame() => InCrowd(host => Median(20, () => host.Run()));

    /// <summary>Bytes that such a frame leaves to the collector.</summary>
    public static double FrameGarbage() => InCrowd(host =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Run(10);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / 10d;
    });

    /// <summary>Milliseconds to copy a template with 100 objects and 300 components, and to remove it again.</summary>
    public static double Copy()
    {
        using var host = new HeadlessHost();
        var template = new Template("template");
        Fill(template, 100, (name, parent) => new SceneObject(name, parent));
        return Median(50, () => template.Copy().DestroyNow(), () => host.Run());
    }

    /// <summary>The same for a screen: 100 objects with sprites, labels and buttons.</summary>
    public static double CopyScreen()
    {
        using var host = new HeadlessHost();
        var template = new Template("screen");
        for (var i = 0; i < 50; i++)
        {
            var button = new SceneObject("button", template);
            foreach (var part in (Type[])[typeof(Sprite), typeof(BoxCollider), typeof(Button)])
                button.Add(part);
            new SceneObject("label", button).Add<Label>().Text = "Shoot";
        }
        return Median(50, () => template.Copy().DestroyNow(), () => host.Run());
    }

    /// <summary>Microseconds of a ray among 400 colliders.</summary>
    public static double Ray()
    {
        using var host = new HeadlessHost();
        for (var i = 0; i < 400; i++)
        {
            var o = new SceneObject("target");
            o.Transform.Position = new(i % 20 * 3, i / 20 * 3, 10);
            o.Add<BoxCollider>().Size = Vec3.One;
        }
        host.Run();
        const int rays = 400;
        return Median(50, () =>
        {
            for (var i = 0; i < rays; i++)
                if (!Engine.Physics.Ray(new(new(i % 20 * 3, i / 20 * 3, 0), Vec3.Forward), out _))
                    throw new InvalidOperationException("A collider was missed");
        }) * 1000 / rays;
    }

    /// <summary>Microseconds to give a label a known text, in turn of two scripts, and to read its new size.</summary>
    public static double LabelAgain()
    {
        using var host = new HeadlessHost();
        var label = new SceneObject("label").Add<Label>();
        label.Overflow = TextOverflow.Free;
        string[] texts = ["The archer draws the bow and lets go.", "궁수가 활을 당겼다가 놓는다. 명중!"];
        const int changes = 1000;
        return Median(50, () =>
        {
            for (var i = 0; i < changes; i++)
            {
                label.Text = texts[i % 2];
                if (label.Size.X == 0)
                    throw new InvalidOperationException("The text has no width");
            }
        }) * 1000 / changes;
    }

    private static double InCrowd(Func<HeadlessHost, double> measure)
    {
        using var host = new HeadlessHost();
        Fill(new("crowd"), 3000, (name, parent) =>
        {
            var o = new SceneObject(name);
            o.Transform.Parent = parent.Transform;
            return o;
        });
        host.Run(100);
        return measure(host);
    }

    /// <summary>Groups of ten below each other.</summary>
    private static void Fill(SceneObject root, int count, Func<string, SceneObject, SceneObject> make)
    {
        var parent = root;
        for (var i = 0; i < count; i++)
        {
            var o = make($"object {i}", parent);
            o.Add<Turning>();
            o.Add<Watching>();
            o.Add<Stepping>().Target = parent.Transform;
            parent = i % 10 == 0 ? o : parent;
            if (i % 100 == 99)
                parent = root;
        }
    }

    /// <summary>Milliseconds, the median of many runs. Half a second before them lets the compiler finish its work on the code.</summary>
    /// <param name="between">Not measured.</param>
    private static double Median(int runs, Action work, Action? between = null)
    {
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin).TotalSeconds < 0.5; between?.Invoke())
            work();
        var times = Enumerable.Range(0, runs).Select(_ =>
        {
            between?.Invoke();
            var start = Stopwatch.GetTimestamp();
            work();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
        return times.Order().ElementAt(runs / 2);
    }
}
