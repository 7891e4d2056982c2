namespace Game.Lobby;

/// <summary>What the list of past duels asks of each of them.</summary>
public static class BattleRecordQueries
{
    private const int MinutesOfHour = 60, UsualHoursKept = 144;

    extension(BattleRecord record)
    {
        /// <summary>Looks for the recording of a record that was just read from this folder; false when the record is of no use.</summary>
        public bool OnLoadValidate(string folder)
        {
            record.SetReplayPath("");
            if (!record.isValid()) return false;
            // The recording is uploaded on request, so its name must not lead out of the folder.
            var path = Path.Join(folder, Path.GetFileName(record.BasicInfo.Replay));
            if (File.Exists(path)) record.SetReplayPath(path);
            return true;
        }

        public bool HasReplay() => record.BasicInfo is not null && File.Exists(record.GetReplayPath());

        /// <summary>Recordings go stale after some days, unless the setting is 0.</summary>
        public bool CanReplay()
        {
            var minutesKept = l_SystemVariable.GetData(SystemVariable.PracticeHowlongKeep, UsualHoursKept) * MinutesOfHour;
            return record.HasReplay() && record.EnemyInfo?.MatchInfo?.player is { PlayerId: not 0 }
                && (minutesKept == 0 || record.calcHowMinutesAgo() < minutesKept);
        }

        public string GetTimePassed() => record.calcHowMinutesAgo() switch
        {
            < MinutesOfHour and var minutes => UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendListItem_03, minutes),
            var minutes => UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendListItem_04, minutes / MinutesOfHour),
        };
    }
}
