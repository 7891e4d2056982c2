/// <summary>A mount's saddle.</summary>
public sealed class PlayerSaddle : Component
{
    public LinkPoint LinkedPoint;

    public void Link(Transform rider) => throw new NotImplementedException();
    public void LinkWithOutStirrupBeh(Transform rider) => throw new NotImplementedException();
    public void LinkStirrupBeh(Transform rider) => throw new NotImplementedException();
    public void Unlink(Transform? parent) => throw new NotImplementedException();
    public void InActiveStirrupOnly() => throw new NotImplementedException();
}
