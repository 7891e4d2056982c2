namespace Engine;

public enum ParameterKind { Float = 1, Int = 3, Bool = 4, Trigger = 9 }

public sealed class AnimatorParameter
{
    public string Name { get; init; } = "";
    public int Hash { get; init; }
    public ParameterKind Kind { get; init; }
    public float Value { get; internal set; }
}

public struct AnimatorState
{
    public int NameHash;
    /// <summary>Clip length divided by speed.</summary>
    public float Length;
    /// <summary>In lengths; grows past 1.</summary>
    public float Time;
    public bool Loops;
    public readonly bool Is(string name) => Names.Hash(name) == NameHash;
}

/// <summary>States, transitions and layers, written as text.</summary>
public sealed partial class AnimatorController : Asset;

/// <summary>Called by the states that name it; one object per state and animator.</summary>
public abstract class StateHook
{
    public virtual void Entered(StateAnimator animator, AnimatorState state, int layer) { }
    /// <summary>Once a frame, from the frame after entering.</summary>
    public virtual void Updated(StateAnimator animator, AnimatorState state, int layer) { }
    public virtual void Left(StateAnimator animator, AnimatorState state, int layer) { }
    public virtual void MachineEntered(StateAnimator animator, int machineHash) { }
    public virtual void MachineLeft(StateAnimator animator, int machineHash) { }
}

/// <summary>Plays a controller. Unknown names and layers are ignored.</summary>
public partial class StateAnimator : Component
{
    /// <summary>Exchanged at any time; values then start at their defaults.</summary>
    public AnimatorController? Controller { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float Speed { get; set; } = 1;
    public bool Ready => throw new NotImplementedException();
    public IReadOnlyList<AnimatorParameter> Parameters => throw new NotImplementedException();
    public float Number(int hash) => throw new NotImplementedException();
    public void Set(int hash, float value) => throw new NotImplementedException();
    public void Set(int hash, int value) => throw new NotImplementedException();
    public void Set(int hash, bool value) => throw new NotImplementedException();
    public void Set(string name, float value) => Set(Names.Hash(name), value);
    public void Set(string name, int value) => Set(Names.Hash(name), value);
    public void Set(string name, bool value) => Set(Names.Hash(name), value);
    /// <summary>Stays set until a transition uses it or it is reset.</summary>
    public void SetTrigger(int hash) => throw new NotImplementedException();
    public void SetTrigger(string name) => SetTrigger(Names.Hash(name));
    public void ResetTrigger(int hash) => throw new NotImplementedException();
    public void ResetTrigger(string name) => ResetTrigger(Names.Hash(name));
    /// <summary>The share is one of the length of the state that is left.</summary>
    public void CrossFade(int state, float share, int layer = -1) => throw new NotImplementedException();
    public void CrossFade(string state, float share, int layer = -1) => CrossFade(Names.Hash(state), share, layer);
    public void Play(int state, int layer = -1, float time = 0) => throw new NotImplementedException();
    public void Play(string state, int layer = -1, float time = 0) => Play(Names.Hash(state), layer, time);
    public void Stop() => throw new NotImplementedException();
    public int LayerCount => throw new NotImplementedException();
    public int LayerIndex(string name) => throw new NotImplementedException();
    public float LayerWeight(int layer) => throw new NotImplementedException();
    public void SetLayerWeight(int layer, float weight) => throw new NotImplementedException();
    public AnimatorState StateOf(int layer) => throw new NotImplementedException();
    public bool IsBlending(int layer) => throw new NotImplementedException();
    public T[] Hooks<T>() where T : StateHook => throw new NotImplementedException();
}
