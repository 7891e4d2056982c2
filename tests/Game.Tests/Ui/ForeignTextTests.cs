namespace Game.Tests.Ui;

public class ForeignTextTests
{
    [Theory]
    [InlineData("Il\r\nse\n", "Il se "), InlineData("a\u0007\u202Eb", "ab"), InlineData(@"a\nb", "a\\\u2060nb"), InlineData(null, "")]
    [InlineData("TwentyFourSignsAreEnough", "TwentyFourSignsAreEnough")]
    [InlineData("TwentyFiveSignsAreTooMany", "TwentyFiveSignsAreTooMa…")]
    public void The_name_of_another_rider_stays_in_its_place(string? name, string shown) =>
        Assert.Equal(shown, UIHelper.GetNationalAthleteName(0, name!));
}
