namespace Engine;

public partial class SceneObject
{
    /// <summary>Its last hooks are running or have run.</summary>
    internal bool IsEnding { get; set; }

    /// <summary>
    /// From now on the object and its components equal null and are no longer called. What lies beneath goes at the end of the frame with
    /// it, unless it is moved away before.
    /// </summary>
    public void Destroy()
    {
        if (IsDead)
            return;
        if (World == null)
            DropTemplate();
        else
            World.Life.Mark(this);
    }

    /// <summary>The same inside the call, last hooks included.</summary>
    public void DestroyNow()
    {
        if (IsEnding || IsRemoved)
            return;
        if (World == null)
            DropTemplate();
        else
            World.Life.Remove(this);
    }

    private void DropTemplate()
    {
        IsDead = IsRemoved = Transform.IsDead = Transform.IsRemoved = true;
        foreach (var part in Components)
            part.IsDead = part.IsRemoved = true;
        foreach (var child in Transform.Branches.ToArray())
            child.Owner.DropTemplate();
        Transform.Leave();
    }
}
