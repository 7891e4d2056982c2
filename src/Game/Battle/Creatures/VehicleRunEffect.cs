/// <summary>The dust below a running mount.</summary>
public sealed class VehicleRunEffect : Component
{
    public void EnableRunEffect(bool enable) => throw new NotImplementedException();
}
