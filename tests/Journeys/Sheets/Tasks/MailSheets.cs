/*
 * Shows the mail form on its different tabs, and the popups for reading and writing a letter.
 * MailSheet opens the form and selects the tab given to its constructor; sheets that need mail put
 * it in place in Prepare, either in the saved account or through the test server's MailService.
 * The two popup sheets fill in their text directly.
 */
namespace Journeys;

public abstract class MailSheet(int tab) : ScreenSheet<PostForm>
{
    public override IEnumerator Open()
    {
        // Nothing waits between showing the form and selecting the tab, so the form must be usable
        // as soon as ShowFormType returns.
        Root.ShowFormType(EFormType.PostForm, false);
        Shown.SelectTab(tab);
        yield break;
    }
}

public sealed class MailGiftsSheet() : MailSheet(PostForm.GiftTab)
{
    public override Type[] Shows => [typeof(PostForm), typeof(PostPresentTab)];

    protected override void Prepare(OfflineAccount saved)
    {
        // A newcomer gets none of these gifts.
        if (IsForNewcomer) return;
        // The box is found by its category and not by a fixed id; First throws if the table has
        // none.
        var choice = l_Item.List.First(item => item.SubCategory == ItemSubCategory.ChooseBox);
        saved.Selected.Post(2, 1500, saved, UI_MESSAGE.MailTitle_Quest, 101);
        saved.Selected.Post(choice.Id, 1, saved, UI_MESSAGE.GiftOfThePass, 10);
        saved.Selected.Post(531, 4, saved, UI_MESSAGE.MailTitle_Achievement);
        saved.Selected.Post(21021, 1, saved, UI_MESSAGE.GiftOfTheDay);
    }
}

public sealed class MailLettersSheet() : MailSheet(PostForm.LetterTab)
{
    public override bool IsOnline => true;
    public override Type[] Shows => [typeof(PostReceiveTab)];
}

/// <summary>
/// The same tab as MailLettersSheet, but IsOnline and Shows keep their inherited values.
/// </summary>
public sealed class MailWithoutServerSheet() : MailSheet(PostForm.LetterTab);

public sealed class MailNewsSheet() : MailSheet(PostForm.NewsTab)
{
    public override bool IsOnline => true;
    public override Type[] Shows => [typeof(PostGMReceiveTab)];

    protected override void Prepare(OfflineAccount saved)
    {
        // Titles and contents go in as codes, some with a further value after a comma, and not as
        // finished text.
        MailService.Deliver(null, Server.Player, "1622", "1,15002");
        MailService.Deliver(null, Server.Player, "1757,Quill", "1759,531");
        // Deliver returns the mail, so the sender's name is set on it after delivery. The title
        // uses nameof, so a renamed message stops the build.
        MailService.Deliver(null, Server.Player, nameof(UI_MESSAGE.GuildInviteTitle), "2").SenderName = "Torvald";
    }
}

public sealed class MailWritingSheet() : MailSheet(PostForm.WritingTab)
{
    public override bool IsOnline => true;
    public override Type[] Shows => [typeof(PostSendTab)];
}

public sealed class MailReadSheet : PromptSheet<PostReceivePopUp>
{
    protected override void Ask()
    {
        Root.ShowPopUpType(EPopUpType.PostReceiveBox);
        // The popup is shown first, because Shown has to find it. The letter is made on the spot;
        // only its date follows the clock.
        Shown.UpdateInfo(false, new()
        {
            SenderName = "Batu", SenderAccountId = 7, CreateDt = Clock.Local, Title = "Tonight's hunt",
            Contents = "We ride against Old Thunder at eight. Bring fire arrows, and tell Wren that the horns come off first.\n\nBatu",
        }, null);
    }
}

public sealed class MailSendSheet : PromptSheet<PostSendPopUp>
{
    protected override void Ask()
    {
        PostSendPopUp.Open("Batu");
        Shown.SubStanceInput.Value =
            "I will be there, and I will bring the new longbow. Shall we meet at the ford, or at the old watchtower?";
    }
}
