/*
 * Takes destroyed objects and components out of the world in two stages. Marking sets the dead
 * flags and ends routines and delayed calls at once; the last hooks wait until the parameterless
 * Remove works through the marked list at the end of the frame. Trees pass through TakeDown, End
 * and Release in that order, and immediate destruction enters there without being listed. hasGone
 * tells the parameterless Remove that the hook lists need purging.
 */
namespace Engine;

internal sealed partial class LifeWork
{
    private readonly List<EngineObject> marked = [];
    private bool hasGone;

    /// <summary>From now on the object equals null; its last hooks come at the end of the frame.</summary>
    public void Mark(SceneObject o)
    {
        o.Transform.Mark();
        MarkOwn(o);
        // Needs IsDead set before: it takes the tree out of sight but leaves InScene as it is.
        o.UpdateActivity(null);
        marked.Add(o);
    }

    public void Mark(Component part)
    {
        MarkOwn(part);
        marked.Add(part);
    }

    /// <summary>Step 11: what was destroyed in this frame, and what its last hooks destroy.</summary>
    public void Remove()
    {
        // By index, because last hooks may mark more, which lands at the end of the list and goes
        // in the same pass.
        for (var i = 0; i < marked.Count; i++)
            if (marked[i] is SceneObject o)
                Remove(o);
            else
                Remove((Component)marked[i]);
        marked.Clear();
        if (!hasGone)
            return;
        // The lists are purged only here, since Call walks them up to a count taken beforehand.
        hasGone = false;
        foreach (var list in (ReadOnlySpan<List<Component>>)[fixedSteps, frames, lateFrames, overlays, animated])
            list.RemoveAll(static part => part.IsRemoved);
    }

    /// <summary>
    /// All disable hooks, then all destroy hooks, parents first, then the release. A child that is moved away before its turn lives on.
    /// </summary>
    public void Remove(params ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots)
            TakeDown(root);
        foreach (var root in roots)
            End(root);
        foreach (var root in roots)
            Release(root);
    }

    public static void Remove(Component part)
    {
        if (part.IsRemoved || part.IsEnding)
            return;
        // Set before the hooks, so that one which removes its own component again returns at the
        // check above.
        part.IsEnding = true;
        MarkOwn(part);
        part.Disable();
        part.End();
        part.Owner.Components = [.. part.Owner.Components.Where(p => !ReferenceEquals(p, part))];
        part.IsRemoved = true;
        if (part.Owner.World is not { } world)
            return;
        world.Life.hasGone = true;
        world.TreeVersion++;
    }

    private static void MarkOwn(SceneObject o)
    {
        o.IsDead = o.Transform.IsDead = true;
        foreach (var part in o.Components)
            MarkOwn(part);
    }

    private static void MarkOwn(Component part)
    {
        part.IsDead = true;
        part.EndRoutines();
        part.CancelLater();
    }

    private static void TakeDown(SceneObject o)
    {
        if (o.IsEnding)
            return;
        o.IsEnding = true;
        MarkOwn(o);
        foreach (var part in o.Components)
            part.Disable();
        // Disable hooks may move children: the copy keeps the loop valid, and the check of the
        // parent spares a child that has left.
        foreach (var child in o.Transform.Branches.ToArray())
            if (ReferenceEquals(child.Parent, o.Transform))
                TakeDown(child.Owner);
    }

    private static void End(SceneObject o)
    {
        if (o.IsRemoved)
            return;
        // A component that was removed on its own has had its destroy hook already.
        foreach (var part in o.Components)
            if (!part.IsEnding)
            {
                part.IsEnding = true;
                part.End();
            }
        foreach (var child in o.Transform.Branches.ToArray())
            End(child.Owner);
    }

    private void Release(SceneObject o)
    {
        if (o.IsRemoved)
            return;
        foreach (var child in o.Transform.Branches.ToArray())
        {
            TakeDown(child.Owner); // only for what the last hooks still put here
            End(child.Owner);
            Release(child.Owner);
        }
        o.Transform.Leave();
        // With IsRemoved set, UpdateActivity below turns InScene off.
        o.IsRemoved = o.Transform.IsRemoved = hasGone = true;
        foreach (var part in o.Components)
            part.IsRemoved = true;
        o.UpdateActivity(null);
    }
}
