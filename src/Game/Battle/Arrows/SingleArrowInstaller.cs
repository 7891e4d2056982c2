public sealed class SingleArrowInstaller(ArrowFactory arrowFactory)
{
    private readonly ArrowFactory arrowFactory = arrowFactory;

    public void SetLinkPoint(LinkPoint linkPoint) => throw new NotImplementedException();
}
