namespace Game.Battle;

/// <summary>Runs steps for code that has no component of its own.</summary>
public sealed class StaticCoroutine : ComponentSingleton<StaticCoroutine>
{
    private int running;

    public static void DoCoroutine(IEnumerator steps) => I.StartRoutine(I.Perform(steps));

    /// <summary>The host goes when its last steps have ended.</summary>
    private IEnumerator Perform(IEnumerator steps)
    {
        running++;
        yield return steps;
        if (--running == 0) Owner.Destroy();
    }
}
