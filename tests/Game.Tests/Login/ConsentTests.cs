namespace Game.Tests.Login;

public sealed class ConsentTests : WorldTest
{
    [Theory]
    [InlineData("agree", false, false)]
    [InlineData("tick tick agree", false, false)]
    [InlineData("refuse tick agree agree", true, false)]
    [InlineData("tick refuse refuse", false, true)]
    public void Consent_needs_the_tick_and_a_second_refusal_quits(string presses, bool isGiven, bool quits)
    {
        var popup = UIManager.BaseScene!.ShowPopUpType<PrivacyPolicyPopup>(EPopUpType.PrivacyPolicyPopup)!;
        var agreed = 0;
        popup.Init(() => agreed++);
        foreach (var press in presses.Split(' '))
            if (press == "tick") popup.SetUpdateReadState();
            else if (press == "agree") popup.OnClickAgree();
            else popup.OnClickNoAgree();
        Host.Run();
        Assert.Equal((isGiven ? 1 : 0, !isGiven, quits), (agreed, PrivacyPolicyPopup.GetPrivacyPolicy(), Host.HasQuit));
    }
}
