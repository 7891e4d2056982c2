namespace Engine;

public enum ParameterKind { Float = 1, Int = 3, Bool = 4, Trigger = 9 }

public sealed class AnimatorParameter
{
    public int Hash { get; init; }
    public ParameterKind Kind { get; init; }
    public float Value { get; internal set; }
    /// <summary>The layer that has used the trigger in this frame.</summary>
    internal int UsedBy = -1;
}

public struct AnimatorState
{
    public int NameHash;
    /// <summary>Clip length divided by speed; that at full speed while the animator stands still.</summary>
    public float Length;
    /// <summary>In lengths; grows past 1.</summary>
    public double Time;
    public bool Loops;
    public readonly bool Is(string name) => Names.Hash(name) == NameHash;
}
