public abstract class ArrowFactory
{
    public abstract Transform? Spawn(string assetName);
}
