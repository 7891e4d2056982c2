namespace Engine;

/// <summary>What the game hears of states and machines.</summary>
public partial class StateAnimator
{
    private enum Moment { Entered, Updated, Left, MachineEntered, MachineLeft }

    /// <summary>By the plan of the state or machine that names them.</summary>
    private readonly Dictionary<object, StateHook[]> hooks = [];

    private void MakeHooks(object plan, List<HookPlan> wanted)
    {
        if (hooks.ContainsKey(plan)) return;
        hooks[plan] = [.. wanted.Select(w =>
        {
            var hook = (StateHook)Activator.CreateInstance(w.Type)!;
            w.Fill(hook);
            return hook;
        })];
    }

    /// <summary>An exception ends only that call. False when a hook switched the object off or began everything anew.</summary>
    /// <param name="number">The layer, or the machine's hash.</param>
    private bool Call(object plan, Moment moment, AnimatorState state, int number, int now)
    {
        foreach (var hook in hooks[plan])
        {
            try
            {
                switch (moment)
                {
                    case Moment.Entered: hook.Entered(this, state, number); break;
                    case Moment.Updated: hook.Updated(this, state, number); break;
                    case Moment.Left: hook.Left(this, state, number); break;
                    case Moment.MachineEntered: hook.MachineEntered(this, number); break;
                    default: hook.MachineLeft(this, number); break;
                }
            }
            catch (Exception e)
            {
                EngineLog.Write(e, $"{hook.GetType().Name} of {Owner.Path}");
            }
            if (now != round || !Ready) return false;
        }
        return true;
    }

    private AnimatorState Tell(Layer layer, StatePlan state)
    {
        float speed = MathF.Abs(Speed), length = PlainLength(state) / (speed > 0 ? speed : 1);
        bool loops = state.Clip?.Wrap is WrapMode.Loop or WrapMode.PingPong;
        return new() { NameHash = state.Hash, Time = layer.Time, Length = length, Loops = loops };
    }
}
