namespace Game.Battle;

/// <summary>Lets the device shake with certain movements.</summary>
public sealed class PlayerVibration : Component
{
    public List<MonsterVibData> vibDatas = [];

    protected override void OnStarted()
    {
        if (this.Get<AnimationSystem>() is var system && system)
            foreach (var vibration in vibDatas) system.AddVibEvent(vibration);
    }
}
