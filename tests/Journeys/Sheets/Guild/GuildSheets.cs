/*
 * Shows the guild screens as seen by players of different standing. A sheet passes its grade and
 * tab to GuildSheet, whose Prepare seats the player in the server's first guild or leaves him
 * without one, and whose Open brings up the form, selects the tab and calls GoOn. There a sheet
 * clicks on to its popup, through View or Office. Two sheets go without this base: the form with
 * no server, and the contribution dialog.
 */
namespace Journeys;

public sealed class GuildWithoutServerSheet : ScreenSheet<GuildForm>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.GuildForm, null);
}

/// <summary>The guild screen of a player with this grade in the DawnRiders; 0: he has no guild.</summary>
public abstract class GuildSheet<T>(int grade, int tab = 0) : ScreenSheet<T> where T : Component
{
    public override bool IsOnline => true;

    /// <summary>
    /// The first guild of the server's world; Prepare and the sheets all change this same object.
    /// </summary>
    protected static Guild Dawn => Server.World.Guilds[0];
    protected static GuildForm_AfterJoin View => Scenes.First<GuildForm_AfterJoin>()!;
    protected static GuildEditTab Office => Scenes.First<GuildEditTab>()!;

    public override IEnumerator Open()
    {
        // The form may already be open, and then it is used as it is.
        if (Root.currentForm is not GuildForm) Root.ShowFormType(EFormType.GuildForm, false);
        // The form and then its tab get time to build before they are used: SelectTab needs
        // GuildTabForm, and GoOn looks up objects that the tab creates.
        yield return Unseen(Wait.Seconds(0.3f));
        Scenes.First<GuildForm>()!.GuildTabForm!.SelectTab(tab);
        yield return Unseen(Wait.Seconds(0.3f));
        GoOn();
    }

    /// <summary>
    /// Runs after the tab has settled, so View, Office and the tab's rows can be used here.
    /// </summary>
    protected virtual void GoOn() { }

    protected override void Prepare(OfflineAccount saved)
    {
        var (player, world) = (Server.Player, Server.World);
        // Takes away any seat he has, so that grade 0 really means no guild and the other grades
        // start from a fresh seat.
        Dawn.Seats.Remove(player);
        if (grade == 0)
        {
            // Gives the searching player something to see: one guild that he has applied to, with
            // a long Korean name, and one that is closed and has an introduction.
            new Guild(world["Wren"], "바람을가르는궁수들의모임", 5, Guild.OnRequest).Applicants.Add(player);
            new Guild(world["Tam"], "Ironbark", 6, Guild.Closed).Record.Introduce = "An old rider and his horse.";
            return;
        }
        // When the player becomes master, the former one steps down to deputy, so the guild does
        // not have two.
        if (grade == Guild.Master) Dawn.Seats[world["Altansarnai"]].Grade = Guild.Deputy;
        // An ordinary member gets BuffType 0 where the higher grades get 1, so both cases of the
        // blessing appear among the sheets.
        Dawn.Seats[player] = new() { Grade = grade, Exp = 640, Fund = 2400, BuffType = grade == Guild.Ordinary ? 0 : 1, BuffLevel = 2 };
        (Dawn.Record.EnchantBuffType, Dawn.Record.EnchantBuffLevel, Dawn.Record.Exp) = (1, 2, grade == Guild.Master ? 4200 : 3600);
        // 125 minutes leave 2 hours and 5 minutes, so the time left has both hours and minutes to
        // show.
        Dawn.Record.EnchantBuffExpirationTime = Clock.Local.AddMinutes(125);
    }
}

public sealed class GuildFindSheet() : GuildSheet<GuildRecommendTab>(0)
{
    public override Type[] Shows => [typeof(GuildForm_BeforeJoin), typeof(GuildRecommendTab)];
}

public sealed class GuildAskedSheet() : GuildSheet<GuildRequestTab>(0, 1);

public sealed class GuildFoundSheet() : GuildSheet<GuildMakeTab>(0, 2);

public sealed class GuildFlagSheet() : GuildSheet<GuildFlagEditPopup>(Guild.Master)
{
    protected override void GoOn() => View.OnChangeGuildFlag();
}

public sealed class GuildVisitSheet() : GuildSheet<GuildForm_AfterJoin>(0)
{
    /// <summary>
    /// Visiting needs no seat: a player without a guild sees the same form that members do.
    /// </summary>
    protected override void GoOn() => GuildForm_AfterJoin.Visit(Dawn.Record.GuildId);
}

public sealed class GuildMembersSheet() : GuildSheet<GuildInfoTab>(Guild.Ordinary);

public sealed class GuildMasterSheet() : GuildSheet<GuildInfoTab>(Guild.Master);

public sealed class GuildBoardSheet() : GuildSheet<GuildBoardTab>(Guild.Deputy, 1);

public sealed class GuildManageSheet() : GuildSheet<GuildEditTab>(Guild.Master, 2);

public sealed class GuildGradeSheet() : GuildSheet<GuildMemberManagementPopup>(Guild.Master, 2)
{
    /// <summary>
    /// Rows must exist by now; First throws on an empty list.
    /// </summary>
    protected override void GoOn() => Office.scrollContent.Rows<GuildListItem_MemberList>().First().OnManageMember();
}

public sealed class GuildRequestsSheet() : GuildSheet<GuildInviteRequestPopup>(Guild.Deputy, 2)
{
    protected override void GoOn() => Office.OnRequest();
}

public sealed class GuildInviteSheet() : GuildSheet<GuildInvitePopup>(Guild.Deputy, 2)
{
    protected override void GoOn()
    {
        // Opens the popup that Shown then finds, so it has to come before the search is filled in.
        Office.OnInvite();
        Shown.searchNameInput.Value = "an";
        Shown.SearchFriend();
    }
}

public sealed class GuildLevelSheet() : GuildSheet<GuildLevelManagementPopup>(Guild.Deputy, 2)
{
    protected override void GoOn() => Office.ShowLevelManagementPopup();
}

public sealed class GuildTopLevelSheet() : GuildSheet<GuildLevelManagementPopup>(Guild.Master, 2)
{
    protected override void GoOn() => Office.ShowLevelManagementPopup();

    protected override void Prepare(OfflineAccount saved)
    {
        base.Prepare(saved);
        // Takes the last row of the table for the highest level, which holds while the rows stand
        // in rising order.
        Dawn.Record.Level = l_Guild.List[^1].Level;
    }
}

public sealed class GuildAttendanceSheet() : GuildSheet<GuildAttendancePopup>(Guild.Ordinary)
{
    protected override void GoOn() => View.OnAttReward();

    protected override void Prepare(OfflineAccount saved)
    {
        base.Prepare(saved);
        // Collects today's reward on the server beforehand, so the popup shows it as taken. The
        // base call must come first, as it gives the player his seat.
        Server.Player.Do<GuildService>(his => his.GetAttedanceReward());
    }
}

public sealed class GuildBlessingsSheet() : GuildSheet<GuildBuffManagementPopup>(Guild.Deputy)
{
    protected override void GoOn() => View.ShowBuffManagementPopup();
}

public sealed class GuildDailyRewardSheet() : GuildSheet<GuildBuffManagementPopup>(Guild.Deputy)
{
    protected override void GoOn()
    {
        View.ShowBuffManagementPopup();
        // Shown is the popup that the line above has opened, so the two cannot change places.
        Shown.SelecteItem(new(0, 3));
    }
}

public sealed class GuildContributionSheet : DialogSheet<GuildContributionPopup>
{
    protected override void Ask() => Made().OnPlus();
}
