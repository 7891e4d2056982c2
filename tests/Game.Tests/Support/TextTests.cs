namespace Game.Tests;

public class TextTests
{
    [Theory]
    [InlineData("nothing to fill, a lone } or {", "nothing to fill, a lone } or {")]
    [InlineData("{MM}:{SS} of {MM}", "05:30 of 05")]
    [InlineData("{{MM}} {{{MM}}} {{MM}}}}", "{MM} {05} {MM}}")]
    [InlineData("[{mm}{None}]", "[]")]
    [InlineData("{MM}{SS}}", null)]
    public void NamedPlacesAreFilled(string pattern, string? expected)
    {
        var time = new { MM = "05", SS = 30, None = (string?)null };
        if (expected is null) Assert.Throws<InvalidOperationException>(() => StringUtilEx.Replace(pattern, time));
        else Assert.Equal(expected, StringUtilEx.Replace(pattern, time));
    }
}
