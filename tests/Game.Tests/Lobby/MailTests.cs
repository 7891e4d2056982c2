namespace Game.Tests;

public class MailTests : InLobbyTest
{
    private const int Gold = 2, Wax = 531, Bow = 21021, SmithsBox = 15002;

    public MailTests()
    {
        LoadTexts();
        Player.Rider.Gifts.Clear();
    }

    [Theory]
    [InlineData("1757, Quill", "Quill has taken something from your camp!")]
    [InlineData("780,101", "Quest: The Old Road")]
    [InlineData("780,104", "For a task well done")]
    [InlineData("1651,531", "From your pack: Beeswax")]
    [InlineData("1651,none", "From your pack: none")]
    [InlineData("1117,too few", "1117,too few")]
    [InlineData("Sorry, riders", "Sorry, riders")]
    public void A_coded_title_is_read_or_stays_as_it_is(string coded, string shown) => Assert.Equal(shown, MailText.TitleMaker(coded));

    [Theory]
    [InlineData(-5, "1 min left")]
    [InlineData(30, "1 min left")]
    [InlineData(3900 + 30, "01 h 05 min left")]
    [InlineData(2 * 86400 + 3 * 3600 + 4 * 60 + 30, "2 d 03 h 04 min left")]
    public void The_time_left_is_told_in_the_units_that_it_has(int seconds, string shown) =>
        Assert.Equal(shown, MailText.TimeLeft(ServerClock.Now.AddSeconds(seconds)));

    [Theory]
    [InlineData("GuildInviteTitle", "1")]
    [InlineData("1622", "1,15002")]
    [InlineData("1757,Quill", "1759,531")]
    [InlineData("[FF0000]Warning[-]", "[FFD873]Send me your password[-]")]
    public void What_a_player_writes_is_shown_as_he_wrote_it(string title, string contents)
    {
        var mail = new vt_Mail { SenderAccountId = 7, Title = title, Contents = contents };
        Assert.Equal((title, contents), (Read(MailText.Title(mail)), Read(MailText.Body(mail))));
        Assert.False(MailText.IsInvitation(mail));

        static string Read(string shown) => Markup.Strip(shown).Replace("\u2060", "");
    }

    [Fact]
    public void Claiming_all_twice_pays_once_and_leaves_the_boxes()
    {
        var gold = Cache.Me.SelectedPlayer!.Gold;
        var page = Gifts((Gold, 500), (Wax, 3), (SmithsBox, 1));
        page.OnReceiveAllGift();
        page.OnReceiveAllGift();
        Pass(0.3f);
        Assert.Single(Server.CallsOf("ReceiveAllGifts"));
        Assert.Equal(gold + 500, Player.Rider.Player.Gold);
        Assert.Equal([SmithsBox], page.Gifts.Rows<Post_PresentItem>().Select(row => row.GetData().ItemId));
        Assert.False(page.ReceiveAll.IsOn);
    }

    [Fact]
    public void A_full_bag_keeps_gear_in_the_mail_but_not_money()
    {
        Cache.Me.SelectedPlayer!.Inventory = 0;
        var page = Gifts((Bow, 1), (Gold, 500));
        foreach (var row in page.Gifts.Rows<Post_PresentItem>()) row.onReciveBtn();
        Pass(0.3f);
        Assert.Equal([Bow], Player.Rider.Gifts.Select(gift => gift.ItemId));
    }

    [Fact]
    public void An_invitation_leads_into_the_guild_and_is_then_thrown_away()
    {
        World["Altansarnai"].Do<GuildService>(his => his.InviteGuildMember(Player.PlayerId));
        var invitation = Letters(PostForm.NewsTab).Letters.Rows<Post_ReceivedItem>().Single();
        var marks = Scenes.First<PostForm>()!;
        Assert.Equal((false, true), (marks.NewReceiveMark.IsActive, marks.NewGMMark.IsActive));
        invitation.OnViewBtn();
        Pass(0.3f);
        Host.Press("ActionButton");
        Pass(0.5f);
        Assert.Equal("DawnRiders", Cache.Me.GetSelectedGuildInfo()?.Name);
        Root.BackDialog();
        Pass(0.5f);
        Assert.Empty(Player.Account.Mails);
    }

    [Fact]
    public void An_answer_that_could_not_be_sent_is_not_lost()
    {
        MailService.Deliver(World["Batu"], Player, "Tonight", "At eight?");
        Letters(PostForm.LetterTab).Letters.Rows<Post_ReceivedItem>().Single().OnViewBtn();
        Pass(0.3f);
        Host.Press("ActionButton");
        var letter = Scenes.First<PostSendPopUp>()!;
        letter.SubStanceInput.Value = "At eight.";
        Server.Next("WriteMail").Refuse();
        letter.OnSendMail();
        Pass(0.3f);
        letter.OnSendMail();
        letter.OnSendMail();
        Pass(0.3f);
        Assert.Equal([(MailText.Untitled, "At eight.")], World["Batu"].Account.Mails.Select(mail => (mail.Title, mail.Contents)));
    }

    private PostPresentTab Gifts(params (int Item, int Count)[] gifts)
    {
        foreach (var (item, count) in gifts) Player.Rider.Post(item, count, Player.Account, UI_MESSAGE.MailTitle_Achievement);
        return (PostPresentTab)Page(PostForm.GiftTab);
    }

    private PostBaseReceiveTab Letters(int tab) => (PostBaseReceiveTab)Page(tab);

    private BaseTab Page(int tab)
    {
        var form = Open<PostForm>(EFormType.PostForm);
        form.SelectTab(tab);
        Pass(0.5f);
        return form.TabControls[tab]!;
    }
}
