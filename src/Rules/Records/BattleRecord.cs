namespace Rules;

/// <summary>A duel as it is kept on this computer: its outcome, both riders, and the name of its recording.</summary>
public sealed partial class BattleRecord
{
    /// <summary>Not stored: the record's folder can move.</summary>
    private string strReplayPath = "";

    public bool isValid() => BasicInfo is not null && MyInfo is not null && EnemyInfo is not null;

    /// <summary>Empty without a recording.</summary>
    public string GetReplayPath() => strReplayPath;

    public void SetReplayPath(string path) => strReplayPath = path;

    /// <summary>By the server's clock. 0 for a record that was never saved, and for a time that is yet to come.</summary>
    public int calcHowMinutesAgo() =>
        DateTime.TryParseExact($"{BasicInfo.SaveTimeString}", BattleBasicInfo.SaveTimeFormat, null, default, out var saved)
            ? Math.Max(0, (int)(ServerClock.Now - saved).TotalMinutes)
            : 0;
}

public sealed partial class BattleBasicInfo
{
    public const string SaveTimeFormat = "yyyyMMddHHmmss";
}

public sealed partial class BattleUserInfo
{
    /// <summary>The piece of this kind that he wore.</summary>
    public vt_PlayerItem? Worn(Predicate<l_Item> isKind) =>
        PlayerItemList?.Find(item => l_Item.Find(item.ItemId) is { } row && isKind(row));

    /// <summary>In the order of their slots; an empty slot is passed over.</summary>
    public List<vt_StatOption> GetEquipSkills()
    {
        List<vt_StatOption> learned = [.. ShootingStatOptionList ?? [], .. SurviveStatOptionList ?? [], .. TechniqueStatOptionList ?? []];
        return [.. new[] { 1, 2 }.Select(slot => learned.Find(option => option.Equipped == slot)).OfType<vt_StatOption>()];
    }
}
