namespace Game.Tests;

public class NoticeTests : InLobbyTest
{
    [Theory, InlineData(2.8f), InlineData(3.2f)]
    public void The_level_up_closes_once_however_a_click_and_its_time_meet(float clickAfter)
    {
        var (popup, closings) = (Open<LevelUpPopup>(EFormType.LevelUpPopup), 0);
        popup.LevelupInfo(BodyType.Normal, 13, () => closings++);
        Pass(clickAfter);
        popup.OnClose();
        Pass(1);
        Assert.Equal((1, EFormType.LeisureModeForm), (closings, Root.currentForm!.Type));
    }

    [Fact]
    public void A_tap_completes_a_line_the_next_goes_on_in_the_same_box_and_the_last_ends_the_speech()
    {
        var (first, second, isOver) = (LocalSwitch.GetQuestDialog(1), LocalSwitch.GetQuestDialog(2), false);
        var speech = Tutorial_Popup_Dialogue.CreateTutorialPopupDialogue(
            [new() { TextBoxId = 1, Speaker = 1, Text = 1 }, new() { TextBoxId = 1, Speaker = 2, Text = 2 }], () => isOver = true)!;
        Pass(0.3f);
        Assert.InRange(speech.speakLabel.Text.Length, 1, first.Length - 1);

        Tap();
        Assert.Equal(first, speech.speakLabel.Text);
        Tap();
        Tap();
        Assert.Equal(($"{first}\n{second}", "Runa", false), (speech.speakLabel.Text, speech.nameLabel.Text, isOver));
        Tap();
        Assert.True(isOver);

        void Tap()
        {
            speech.OnTouch();
            Pass(0.7f);
        }
    }
}
