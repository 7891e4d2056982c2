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
    protected override IEnumerator Use(CharDetailInfo profile)
    {
        Cache.Me.SelectedPlayer!.StealCount = 2;
        var recording = Path.Join(Files.Data, "empty.brd");
        File.WriteAllText(recording, "");
        foreach (var (i, opponent) in Rpc.I.LobbyOfflineProxy!.Content.Opponents.Take(6).Index())
        {
            var rival = OfflineOutfitter.MakeOpponent(opponent);
            var result = new BattleArenaResult { IsWin = i % 2 == 0, Enemy = rival.Profile };
            result.Enemy.GuildName = i % 3 == 0 ? "Grey Herons" : "";
            Cache.Practice.MeMatch = Cache.Practice.EnemyMatch = rival.MatchInfo;
            Cache.Practice.EnemyMatch.continuityWinCount = i % 3;
            var known = new vCharacterDetailInfo { EquipItem = vt_PlayerItem.GetEquippedItemList(rival.Costume, rival.Items) };
            var record = RecentBattleRecord.I.CreateBattleRecord(result, known, [], Cache.Room);
            record.BasicInfo.SaveTimeString = long.Parse(ServerClock.Now.AddMinutes(-3 - 40 * i).ToString(BattleBasicInfo.SaveTimeFormat));
            if (i != 3) record.SetReplayPath(recording);
            RecentBattleRecord.I.GetListWithLoading().Add(record);
        }
        return base.Use(profile);
    }
}
