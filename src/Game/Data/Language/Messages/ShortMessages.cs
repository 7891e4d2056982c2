/*
 * Wraps single short texts in records of their own, one type for each message table. Each getter
 * looks the number up with Get and hands the result to the constructor. Records of one part
 * replace a null text by Lacking, while those of two parts test the row once and fill both parts
 * from it or neither. Lacking also raises Asked, so a missing text is reported as it is shown;
 * tips alone bypass this.
 */
namespace Game.Data;

using static MissingText;

// Texts of one or two parts. Where a text is missing, its number stands in each of them.

public readonly record struct ExUiMessage(string Text)
{
    /// <summary>
    /// Only null leads to the number: a row whose text is empty gives an empty text, and nothing is
    /// reported. The other one-part records here that use Lacking follow the same rule.
    /// </summary>
    public static ExUiMessage GetExUiMessage(int id) => new(IExUiMessage.Get(id)?.Text ?? Lacking(id));
}

public readonly record struct TabMessage(string TabName)
{
    public static TabMessage GetTabName(int id) => new(ITabMessage.Get(id)?.TabName ?? Lacking(id));
}

public readonly record struct SkillTabMessage(string TabName)
{
    public static SkillTabMessage GetTabName(int id) => new(ISkillTabMessage.Get(id)?.TabName ?? Lacking(id));
}

public readonly record struct ChapterMessage(string Name)
{
    public static ChapterMessage GetChapterMessage(int id) => new(IChapterMessage.Get(id)?.Name ?? Lacking(id));
}

public readonly record struct MonsterMessage(string Name)
{
    public static MonsterMessage GetMonsterName(int id) => new(IMonsterMessage.Get(id)?.Name ?? Lacking(id));
}

/// <param name="Desc">Whom the outfit is for.</param>
public readonly record struct SetItemMessage(string Name, string Desc)
{
    /// <summary>
    /// Without a row, Lacking runs once for each part, so one lookup reports the number twice.
    /// </summary>
    public static SetItemMessage GetSetItemMessage(int id) =>
        ISetItemMessage.Get(id) is { } row ? new(row.Name, row.Desc) : new(Lacking(id), Lacking(id));
}

public readonly record struct EtcMessage(string ETC_MSG)
{
    public static EtcMessage GetMessage(int etcId) => new(IEtcMessage.Get(etcId)?.Text ?? Lacking(etcId));
}

/// <summary>Nobody misses a tip, but a bare number would look like one.</summary>
public readonly record struct TipMessage(string Text)
{
    /// <summary>
    /// An empty text stands in, and Asked is not raised, so a missing tip goes unreported.
    /// </summary>
    public static TipMessage GetTipMessage(int id) => new(ITipMessage.Get(id)?.Text ?? "");
}

public readonly record struct TutorialMessage(string Text)
{
    public static TutorialMessage GetTutorialMessage(int id) => new(ITutorialMessage.Get(id)?.Text ?? Lacking(id));
}

public readonly record struct SpeechMessage(string Speech)
{
    public static SpeechMessage GetSpeechMessage(int id) => new(ISpeechMessage.Get(id)?.Speech ?? Lacking(id));
}

public readonly record struct ArenaRankRewardMessage(string Desc)
{
    public static ArenaRankRewardMessage GetArenaRankRewardMessage(int id) => new(IArenaRankRewardMessage.Get(id)?.Desc ?? Lacking(id));
}

public readonly record struct ArenaSeasonRewardMessage(string Desc)
{
    public static ArenaSeasonRewardMessage GetArenaSeasonRewardMessage(int id) =>
        new(IArenaSeasonRewardMessage.Get(id)?.Desc ?? Lacking(id));
}

public readonly record struct ArenaRankMessage(string ArenaName, string ArenaAliasName)
{
    /// <summary>
    /// Both names come from the same row, so a rank never mixes a real name with a number.
    /// </summary>
    public static ArenaRankMessage GetArenaRankMessage(int id) =>
        IArenaRankMessage.Get(id) is { } row ? new(row.ArenaName, row.ArenaAliasName) : new(Lacking(id), Lacking(id));
}

public readonly record struct SpecialOptionMessage(string NAME, string DESC)
{
    /// <summary>
    /// The members NAME and DESC are filled by position from the row's Name and Desc, so their
    /// order matters.
    /// </summary>
    public static SpecialOptionMessage GetSpecialOptionMessage(int id) =>
        ISpecialOptionMessage.Get(id) is { } row ? new(row.Name, row.Desc) : new(Lacking(id), Lacking(id));
}
