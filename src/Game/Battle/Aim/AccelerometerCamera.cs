/// <summary>Turns the view as the hand moves.</summary>
public sealed class AccelerometerCamera : ComponentSingleton<AccelerometerCamera>
{
    public AccelerometerInput AccInput { get; } = new();

    public void SmoothSettingTransition(c_BattlePlayerStatus playerStatus) => throw new NotImplementedException();
}
