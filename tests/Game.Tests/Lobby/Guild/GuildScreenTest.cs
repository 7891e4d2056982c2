/*
 * Gives the guild tests two known guilds, a way to open the screen in a chosen grade, and short
 * steps for working it. The steps let game time pass after they act, so that a test can look at
 * the result at once.
 */
namespace Game.Tests;

/// <summary>Maren at the guild screen. The DawnRiders ask before they take anyone; the GreyWolves are open to all.</summary>
public abstract class GuildScreenTest : WorldLobbyTest
{
    protected GuildScreenTest()
    {
        // Settles the world only while it has no guilds; the order of the list decides which is
        // Dawn and which Wolves.
        if (World.Guilds.Count == 0) Population.Settle(World);
        (Dawn, Wolves) = (World.Guilds[0], World.Guilds[1]);
    }

    protected Guild Dawn { get; }
    protected Guild Wolves { get; }
    protected static GuildForm_AfterJoin View => The<GuildForm_AfterJoin>();
    protected static BaseTabForm? Hosted => The<GuildForm>().GuildTabForm;

    protected static T The<T>() where T : Component =>
        Scenes.First<T>().OrNull() ?? throw new EngineException($"No {typeof(T).Name} is open");

    protected static IEnumerable<GuildListItem_MemberList> Rows() => View.AllBelow<GuildListItem_MemberList>();

    /// <param name="grade">That he is given in the DawnRiders; 0: none.</param>
    protected void Open(int grade = 0)
    {
        // The old master steps down first, so the guild doesn't end up with two.
        if (grade == Guild.Master) Dawn.Seats[World["Altansarnai"]].Grade = Guild.Deputy;
        if (grade > 0) Dawn.Admit(Player, grade);
        EnterLobby();
        Enter();
    }

    protected void Enter()
    {
        Live<LobbyMainForm>.Instance!.OnGuild();
        Pass(1);
    }

    protected override void Settle() => Pass(0.7f);

    protected void Visit()
    {
        The<GuildListItem_BeforeJoin>().OnGuildDetail();
        Pass(2);
    }

    protected void Back()
    {
        Root.HearBack();
        Pass(1);
    }

    protected void Confirm(string? message = null)
    {
        var box = OpenBox();
        Assert.NotNull(box);
        // Without a message any box will do.
        if (message is not null) Assert.Equal(message, box.Label1Basic.Text);
        box.Click_ButtonOK();
        Pass(1);
    }

    protected void Type(string word)
    {
        The<Popup_LabelMessageInput>().CheckInput.Value = word;
        The<Popup_LabelMessageInput>().OnOk();
        Pass(1);
    }
}
