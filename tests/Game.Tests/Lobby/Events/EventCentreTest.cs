namespace Game.Tests;

using static EventModulePopup;

/// <summary>For the pages of the <see cref="Festival"/>'s events.</summary>
public abstract class EventCentreTest : InLobbyTest
{
    protected static EventModulePopup Centre => Instance!;

    protected int Actions => Server.CallsOf("ActionEvent").Count;
    protected long Bars => Player.Account.Account.Cash;

    protected RunningEvent Running(string kind) => World.Events.Single(running => running.Module == kind);

    protected T Open<T>(EventTypeEnum group = EventTypeEnum.Event) where T : EventModuleBase
    {
        CreateEventPopup(group);
        Pass(0.5f);
        Centre.ShowEvent(Running(typeof(T).Name["EventModule_".Length..]).Id);
        Pass(0.5f);
        return (T)Centre.Module!;
    }
}
