using Events;

namespace Game.Tests;

public class EventTests : GameTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void ListenersHearTheirTypeInOrderAndOnce()
    {
        EventDelegate<EnvResetEvent> first = _ => heard.Add("first"), second = _ => heard.Add("second");
        EventManager.AddListener(first);
        EventManager.AddListener(second);
        EventManager.AddListener(first);
        EventManager.AddListener<RunEffectEvent>(_ => heard.Add("other"));
        EventManager.TriggerEvent(new EnvResetEvent());
        EventManager.RemoveListener(first);
        EventManager.TriggerEvent(new EnvResetEvent());
        EventManager.Destory();
        EventManager.TriggerEvent(new EnvResetEvent());
        Assert.Equal(["first", "second", "second"], heard);
    }

    [Fact]
    public void LateEventsComeInTheOrderOfAskingAndOnceEvenWhenAListenerFails()
    {
        EventManager.AddListener<EnvChangeEvent>(e =>
        {
            heard.Add($"{e.index}");
            if (e.index == 2) EventManager.DelayEvent(0, new EnvChangeEvent(3, 0));
            if (e.index == 1) throw new InvalidOperationException();
        });
        EventManager.DelayEvent(0.2f, new EnvChangeEvent(2, 0));
        EventManager.DelayEvent(0.1f, new EnvChangeEvent(1, 0));
        EventManager.I.Update();
        Assert.Empty(heard);
        Host.Run(6);
        Assert.Throws<InvalidOperationException>(EventManager.I.Update);
        EventManager.I.Update();
        EventManager.I.Update();
        Assert.Equal(["2", "1", "3"], heard);
    }
}
