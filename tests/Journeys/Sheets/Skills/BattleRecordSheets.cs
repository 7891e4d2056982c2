namespace Journeys;

public class RiderDuelsEmptySheet : RiderProfileSheet
{
    protected override IEnumerator Use(CharDetailInfo profile)
    {
        profile.OnCharacterBattleRecord();
        yield return Wait.Until(() => profile._CharacterBattleRecord.Owner.IsActive);
    }
}

/// <summary>Won and lost, with a guild and a run of wins; all but one have a recording, if an empty one.</summary>
public sealed class RiderDuelsSheet : RiderDuelsEmptySheet
{
    /// <param name="place">0 is the latest.</param>
    public static BattleRecord RecordOf(int place)
    {
        var rival = OfflineOutfitter.MakeOpponent(Rpc.I.LobbyOfflineProxy!.Content.Opponents[place]);
        var result = new BattleArenaResult { IsWin = place % 2 == 0, Enemy = rival.Profile };
        result.Enemy.GuildName = place % 3 == 0 ? "GreyHerons" : "";
        Cache.Practice.MeMatch = Cache.Practice.EnemyMatch = rival.MatchInfo;
        Cache.Practice.EnemyMatch.continuityWinCount = place % 3;
        var known = new vCharacterDetailInfo { EquipItem = vt_PlayerItem.GetEquippedItemList(rival.Costume, rival.Items) };
        var record = RecentBattleRecord.I.CreateBattleRecord(result, known, [], Cache.Room);
        record.BasicInfo.SaveTimeString = long.Parse(ServerClock.Now.AddMinutes(-3 - 40 * place).ToString(BattleBasicInfo.SaveTimeFormat));
        return record;
    }

    protected override IEnumerator Use(CharDetailInfo profile)
    {
        Cache.Me.SelectedPlayer!.StealCount = 2;
        var recording = Path.Join(Files.Data, "empty.brd");
        File.WriteAllText(recording, "");
        for (var i = 0; i < 6; i++)
        {
            var record = RecordOf(i);
            if (i != 3) record.SetReplayPath(recording);
            RecentBattleRecord.I.GetListWithLoading().Add(record);
        }
        return base.Use(profile);
    }
}

public sealed class DuelPracticeSheet : DialogSheet<FriendlymatchSettingPopup>
{
    protected override void Ask() => FriendlymatchSettingPopup.OpenPractice(RiderDuelsSheet.RecordOf(4));
}
