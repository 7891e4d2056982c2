namespace Game.Lobby;

/// <summary>The last duels of each rider, kept on this computer: a folder for each, named after the time at which it was saved.</summary>
public sealed partial class RecentBattleRecord
{
    private const string RECENTBATTLEINFO_PATH = "RecentBattleInfo", RecordFile = "recordresult.bin";
    private const int UsualMax = 10;

    public int RecentBattleResultMax { get; } = l_SystemVariable.GetData(SystemVariable.RecentBattleResultMax, UsualMax);

    /// <summary>Whose list is loaded.</summary>
    public long SelectedPlayerId { get; private set; }

    /// <summary>The newest first; none until it is loaded.</summary>
    public List<BattleRecord>? BattleRecordList { get; private set; }

    private static string RiderFolder => Path.Join(Files.Data, RECENTBATTLEINFO_PATH, $"{Cache.SelectedPlayerid}");

    /// <summary>Loads the selected rider's list, unless it is there. What is damaged or too old is deleted.</summary>
    public void LoadXML()
    {
        if (SelectedPlayerId != Cache.SelectedPlayerid) (SelectedPlayerId, BattleRecordList) = (Cache.SelectedPlayerid, null);
        if (BattleRecordList is not null) return;
        BattleRecordList = [];
        foreach (var (folder, record) in Folders().Select(folder => (folder, record: Read(folder)))
                     .OrderByDescending(saved => Believed(saved.record?.BasicInfo.SaveTimeString ?? 0)))
        {
            if (record is not null && BattleRecordList.Count < RecentBattleResultMax) BattleRecordList.Add(record);
            else Try(() => Directory.Delete(folder, true));
        }
    }

    public List<BattleRecord> GetListWithLoading()
    {
        LoadXML();
        return BattleRecordList!;
    }

    public void ReleaseList() => BattleRecordList = null;

    /// <summary>For a new rider, whose number an earlier one may have had.</summary>
    public static void BeginAnew()
    {
        if (Directory.Exists(RiderFolder)) Try(() => Directory.Delete(RiderFolder, true));
    }

    /// <summary>False when it could not be written. Practices and replays are not kept: true, and no record.</summary>
    public bool SaveArenaBattleInfo(BattleArenaResult result, vCharacterDetailInfo enemyDetail, List<BattleLogInfoSimple> logs,
        ClientRoomCache room, out BattleRecord? record)
    {
        record = null;
        if (GameConst.isFakeMatch(result.MatchStyle)) return true;
        var made = CreateBattleRecord(result, enemyDetail, logs, room);
        if (!Keep(made)) return false;
        Cache.Practice.ClearMatchInfo();
        record = made;
        return true;
    }

    /// <summary>Saves it as of now, with the recording that has just ended.</summary>
    public bool Keep(BattleRecord record)
    {
        var time = ServerClock.Now.ToString(BattleBasicInfo.SaveTimeFormat);
        record.BasicInfo.SaveTimeString = long.Parse(time);
        var folder = Path.Join(RiderFolder, time);
        record.BasicInfo.Replay = ReplayManager.I.EndExit(folder, $"r{record.BasicInfo.RoomNo}-{Cache.SelectedPlayerid}.brd");
        record.OnLoadValidate(folder);
        var isWritten = Try(() =>
        {
            using var bytes = PacketWriteFormatter.SerializeBin(record);
            Files.WriteWhole(Path.Join(folder, RecordFile), bytes.ToArray());
        });
        if (isWritten && SelectedPlayerId == Cache.SelectedPlayerid) BattleRecordList?.Insert(0, record);
        return isWritten;
    }

    /// <summary>Sends the newest recording of that room, or against that player. One upload runs at a time.</summary>
    public void BeginTransferReplay(bool isTxid, long id)
    {
        var wanted = GetListWithLoading().Find(record =>
            (isTxid ? record.BasicInfo.RoomNo : record.EnemyInfo.MatchInfo?.player?.PlayerId) == id && record.HasReplay());
        if (wanted is null) return;
        var upload = new ClientReplayTransfer(wanted);
        if (TimeScheduler.I.AddTickScheduler("replayTransfer", upload.Transfer)) upload.Begin();
    }

    /// <summary>What only a wrong clock can have dated counts as the oldest, or it would take the place of all new ones.</summary>
    private static long Believed(long time) =>
        time > long.Parse(ServerClock.Now.AddDays(7).ToString(BattleBasicInfo.SaveTimeFormat)) ? 0 : time;

    private static string[] Folders()
    {
        string[] folders = [];
        if (Directory.Exists(RiderFolder)) Try(() => folders = Directory.GetDirectories(RiderFolder));
        return folders;
    }

    private static BattleRecord? Read(string folder)
    {
        BattleRecord? record = null;
        Try(() =>
        {
            using var reader = new BinaryReader(File.OpenRead(Path.Join(folder, RecordFile)));
            record = PacketReadFormatter.SerializeBin<BattleRecord>(reader);
        });
        return record is not null && record.OnLoadValidate(folder) && record.BasicInfo.Version >= 1 ? record : null;
    }

    /// <summary>No record is worth stopping the game for, and damaged bytes can fail the reader in any way.</summary>
    private static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure)
        {
            EngineLog.Write(LogKind.Warning, $"Record of a duel: {failure.Message}");
            return false;
        }
    }
}
