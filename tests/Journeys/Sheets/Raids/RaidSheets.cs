namespace Journeys;

public abstract class RaidScreenSheet<T> : ScreenSheet<T> where T : Component
{
    protected static WorldRaidReadyForm OpenRaids() => (WorldRaidReadyForm)Root.ShowFormType(EFormType.WorldRaidReadyForm2, false)!;
}

public sealed class RaidsSheet : RaidScreenSheet<WorldRaidReadyForm>
{
    public override IEnumerator Open()
    {
        OpenRaids();
        yield break;
    }
}

public sealed class RaidLockedSheet : RaidScreenSheet<WorldRaidReadyForm>
{
    protected override void Prepare(OfflineAccount saved) => saved.Selected.Player.TopArenaRank = 1;

    public override IEnumerator Open()
    {
        OpenRaids().MoveScrollRaid(1);
        yield break;
    }
}

/// <summary>The choice of modes is seen when the last chapter is open.</summary>
public sealed class RaidHeroicSheet : RaidScreenSheet<WorldRaidReadyForm>
{
    protected override void Prepare(OfflineAccount saved)
    {
        saved.Selected.Player.Level = 50;
        SeasonedAccount.WinStages(saved, PVEDataHelper.ChapterMax * PVEDataHelper.StagesOfChapter);
    }

    public override IEnumerator Open()
    {
        var raids = OpenRaids();
        yield return Wait.Until(() => raids.Selected is not null);
        raids._toggleObj.IsActive = true;
        raids.ClickMode2();
        raids.MoveScrollRaid(2);
    }
}

public sealed class RaidSearchSheet : RaidScreenSheet<RaidSearchPopup>
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        Server.Next("BattleBossRaidMatchRequest").Answer(null);
        var raids = OpenRaids();
        yield return Wait.Until(() => raids.Selected is not null);
        raids.BattleStart();
    }
}

public sealed class RaidPrivateRoomSheet : RaidScreenSheet<RaidSearchPopup2>
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        var room = new PrivateRoom(Server.World["Quill"], 1);
        room.Admit(Server.World["Quill"]);
        Cache.RaidCodeExpire = room.Invitation.UtcExpire;
        OpenRaids().BattleStartWithCode(room.Code, 1);
        yield break;
    }
}

public sealed class RaidCodeSheet : DialogSheet<CodeGenPopup>
{
    public override bool IsOnline => true;

    protected override void Ask() => Made().ShowFinalize(1, (_, _) => { });
}

public sealed class RaidCodeShownSheet : DialogSheet<CodeRequestPopup>
{
    protected override void Ask() => Made().ShowFinalize("471130", Clock.Utc.AddMinutes(5).ToBinary(), null);
}

public sealed class RaidPartyRoomSheet : PromptSheet<PVEMatchingRoom>
{
    public override bool IsOnline => true;

    protected override void Prepare(OfflineAccount saved)
    {
        Server.Every("PvEMatchReady").Answer(null);
        Server.Every("PvEMatchQuit").Answer(null);
    }

    protected override void Ask()
    {
        Cache.Status.ListBossRoommUserInfo = [Server.Player.MatchInfo, Server.World["Yuki"].MatchInfo];
        Root.ShowFormType(EFormType.PVEMatchingRoom, false);
        Server.Player.Notify<PvERoomNotiRpc.Client>().PvEMatchUserJoinNoti(Server.World["Batu"].MatchInfo);
    }
}

public sealed class RaidPiecesSheet : PiecesSheet
{
    protected override void Fill()
    {
        Put<WorldRaidReadyItem>(-360, 0).SetCharInfo(14, "Maren", "DawnRiders", 182, 2400, 310);
        foreach (var (y, playerId) in new[] { (70, 0), (-70, Cache.SelectedPlayerid) })
        {
            var row = Put<TeamRecruitItem>(180, y);
            row.Require<Widget>().Size = new(500, 124);
            row.OnSetTeamItemData(new()
            {
                PlayerId = playerId, PlayerName = "WindWalkerXL", Level = 21, ProfileImage = 101, RaidId = 2, DateTime = Clock.Local,
                MinArenaLevel = 1, MaxArenaLevel = 3, RoomTitle = LocalSwitch.GetExUiMessage(102),
            });
        }
    }
}
