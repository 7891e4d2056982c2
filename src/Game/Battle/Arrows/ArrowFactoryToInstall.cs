public sealed class ArrowFactoryToInstall(float arrowScale = 1) : ArrowFactory
{
    private readonly float arrowScale = arrowScale;

    public override Transform? Spawn(string assetName) => throw new NotImplementedException();
}
