/*
 * Fills a form for a call to the chat and posts it. Init shows the form for a room and fills the
 * drop-downs the first time; OnValueChangeLevel keeps the arena range in lowest and highest, from
 * which OnClickRecruit builds the message. Both count from 1, while positions in the drop-downs
 * count from 0.
 */
namespace Game.Lobby;

/// <summary>Where the owner writes his call for riders: a title, and the arenas from which they should come.</summary>
public sealed class TeamRecruit : Component
{
    private const int FirstTitle = 100;

    public Label NumberLabel;
    public DropDown RecruitTitlePopupList, Level1PopupList, Level2PopupList;

    private TeamRoomPopup _roomPopup = null!;
    private int lowest, highest;

    public void Init(TeamRoomPopup room)
    {
        (_roomPopup, Owner.IsActive) = (room, true);
        NumberLabel.Text = $"({room.GetTeamNumber()}/{RaidParty.Places})";
        // Once titles are in, reopening keeps the lists and the choices made.
        if (RecruitTitlePopupList.Items.Count == 0) InitMessage();
    }

    public void Close() => Owner.IsActive = false;

    /// <summary>A choice that would turn the range round is taken back.</summary>
    public void OnValueChangeLevel()
    {
        // Until InitMessage has set the range in its last step there is none to fall back on, so
        // changes made during the first filling are ignored.
        if (highest == 0) return;
        // With 3 to 5 in force, choosing 6 as the lower end gives 6 > 5, and ShowRange puts 3
        // back.
        var (from, to) = (LevelOf(Level1PopupList), LevelOf(Level2PopupList));
        if (from <= to) (lowest, highest) = (from, to);
        else ShowRange();
    }

    public void OnClickRecruit()
    {
        // Without a guild the message carries id 0 and an empty name.
        var (player, guild) = (Cache.Me.SelectedPlayer!, Cache.Me.GetSelectedGuildMemberInfo()?.Profile);
        ChatRpcHelper.SendTeamInviteMessage(new()
        {
            Type = TeamChat.TeamRecruit, DateTime = ServerClock.Now, TeamId = _roomPopup._teamId, RaidId = _roomPopup._raidId,
            AccountId = player.AccountId, PlayerId = player.PlayerId, PlayerName = player.PlayerName, Level = player.Level,
            ProfileImage = player.ProfileImage, ProfileFrame = player.ProfileFrame, ArenaLevel = player.ArenaRank,
            GuildId = guild?.GuildId ?? 0, GuildName = guild?.GuildName ?? "", MyRank = Cache.Me.ArenaRankingInfo?.LocalRanking ?? 0,
            RaidName = _roomPopup._raidName, RoomTitle = RecruitTitlePopupList.Value, MinArenaLevel = lowest, MaxArenaLevel = highest,
            Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TeamRecruitTxt, _roomPopup._raidName, _roomPopup.GetTeamNumber()),
        }, this.Then(() =>
        {
            SimpleToastPopup.Tell(UI_MESSAGE.TeamCallPosted);
            Close();
        }));
    }

    /// <summary>
    /// A value that is not in the list gives 0, below the first arena.
    /// </summary>
    private static int LevelOf(DropDown list) => list.Items.IndexOf(list.Value) + 1;

    private static IEnumerable<string> TitlesIn(LocalLanguage language) =>
        (IExUiMessage.In(language) ?? []).Where(row => row.Id >= FirstTitle).Select(row => row.Text);

    private void InitMessage()
    {
        // Some tables have them in one language only.
        List<string> titles = [.. TitlesIn(LocalSwitch.CurLocal)];
        foreach (var title in titles.Count > 0 ? titles : TitlesIn(LocalLanguage.ZH_CN)) RecruitTitlePopupList.Add(title);
        var arenas = ArenaShowUtil.GetArenaId(ArenaShowUtil.TopRank);
        Level1PopupList.Items =
            [.. Enumerable.Range(0, arenas).Select(i => IUiMessage.Get((int)UI_MESSAGE.ArenaName1 + i)?.Text ?? $"{i + 1}")];
        // Both ends share one list, so equal positions mean equal arenas and their levels can be
        // compared.
        Level2PopupList.Items = Level1PopupList.Items;
        (Level1PopupList.Value, Level2PopupList.Value) = (Level1PopupList.Items[0], Level2PopupList.Items[^1]);
        (lowest, highest) = (1, arenas);
    }

    private void ShowRange() =>
        (Level1PopupList.Value, Level2PopupList.Value) = (Level1PopupList.Items[lowest - 1], Level2PopupList.Items[highest - 1]);
}
