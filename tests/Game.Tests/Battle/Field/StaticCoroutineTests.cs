namespace Game.Tests.Battle.Field;

public sealed class StaticCoroutineTests : GameTest
{
    [Fact]
    public void Nobody_ends_the_steps_of_others()
    {
        var ended = new List<int>();
        foreach (var frames in new[] { 5, 2, 0 }) StaticCoroutine.DoCoroutine(Steps(frames));
        Host.Run(6);
        Assert.Equal([0, 2, 5], ended);
        Assert.False(StaticCoroutine.ExistInstance());
        StaticCoroutine.DoCoroutine(Steps(1));
        Host.Run(2);
        Assert.Equal(1, ended[^1]);

        IEnumerator Steps(int frames)
        {
            for (var i = 0; i < frames; i++) yield return null;
            ended.Add(frames);
        }
    }
}
