namespace Game.Tests;

public class CopyTests
{
    private sealed class Node
    {
        public required string Name { get; init; }
        public List<Node> Others = [];
        public Dictionary<int, int[]> Numbers = new() { [1] = [2, 3] };
        public DateTime Day = new(2026, 6, 1);
    }

    [Fact]
    public void ACopyHoldsItsOwnPartsAndSharesWhatWasShared()
    {
        var shared = new Node { Name = "shared" };
        var source = new Node { Name = "root", Others = [shared, shared] };
        shared.Others.Add(source);
        var copy = ObjectCopier.Clone(source);
        Assert.NotSame(shared, copy.Others[0]);
        Assert.Same(copy.Others[0], copy.Others[1]);
        Assert.Same(copy, copy.Others[0].Others[0]);
        copy.Numbers[1][0] = 9;
        Assert.Equal(("root", 2, source.Day), (copy.Name, source.Numbers[1][0], copy.Day));
    }

    [Theory]
    [InlineData(500, "500.00 KB")]
    [InlineData(1023, "1023.00 KB")]
    [InlineData(1536, "1.50 MB")]
    [InlineData(1536 * 1024, "1.50 GB")]
    [InlineData(int.MaxValue, "2048.00 GB")]
    public void SizesAreTold(int kilobytes, string text) => Assert.Equal(text, CommonUtility.formatBytes(kilobytes));
}
