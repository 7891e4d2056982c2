namespace Game.Battle;

/// <summary>A giant that works through a list of deeds, one in each free step. What happens to it may rearrange the list.</summary>
/// <typeparam name="TDeed">What it can do.</typeparam>
public abstract class ActionStackBoss<TDeed> : BossScript where TDeed : Enum
{
    /// <summary>The next one first.</summary>
    protected List<TDeed> Actions { get; } = [];

    /// <summary>What it does whenever the list has run out.</summary>
    protected abstract IEnumerable<TDeed> ActionStack { get; }

    protected abstract void MonAction(TDeed deed);

    protected sealed override void Act()
    {
        if (Actions.Count == 0) Actions.AddRange(ActionStack);
        var deed = Actions[0];
        // First, so that a deed that fails is not tried for ever.
        Actions.RemoveAt(0);
        MonAction(deed);
    }

    protected void ReplaceActions(params ReadOnlySpan<TDeed> deeds)
    {
        Actions.Clear();
        Actions.AddRange(deeds);
    }
}
