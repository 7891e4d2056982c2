public sealed partial class GameManager
{
    partial void PumpNetwork() => NetOrin2.Update();
}
