/// <summary>Lets the device shake with certain movements.</summary>
public sealed class PlayerVibration : Component
{
    public List<MonsterVibData> vibDatas = [];

    protected override void OnStarted()
    {
        if (this.Get<AnimationSystem>() is not { } system) return;
        foreach (var vibration in vibDatas) system.AddVibEvent(vibration);
    }
}
