using Game.Tests.Balance;
using Game.Tests.Battle.Duels;

namespace Game.Tests.Guide;

using static QuestCode;

/// <summary>His fights, and what he does about a defeat: food from then on, and after every second one the stars he has missed.</summary>
public sealed partial class WeakPlayer
{
    private const int MostTries = 7, MostPraise = 3, StagesToRepeat = 5, TurnsOfAResult = 10, DearestFood = 60;

    private readonly Queue<int> starsToWin = [];

    /// <summary>Defeats in a row, and buttons since the last fight that only said "well done".</summary>
    private int defeats, praise;

    /// <summary>He reads a result to its end before he leaves it: the news of a quest comes last.</summary>
    private int turnsToRead;

    private static bool IsDuel => Room.BattleMode == BattleMode.PvP;

    private void Pack()
    {
        var empty = Array.FindIndex([0, 1], slot => ActionItemHelper.GetUseItemID(slot) == 0);
        if (defeats == 0 || empty < 0 || Me.SelectedPlayer!.Gold < DearestFood) Click(TutorialButtonName.ArenaStartButton);
        else if (Scenes.First<BattleItemSettingPopup>() is var picker && !picker) Click($"UseItemArry{empty}");
        else Click(picker.AllBelow<BattleItemSettingListItem>().Where(it => !it.IsEquip.IsActive).MinBy(it => it.ListItem!.Index)!.Owner);
    }

    private void Fight()
    {
        Assert.True(praise <= MostPraise, $"{praise} buttons only praised him:\n{string.Join('\n', evening.Diary.TakeLast(40))}");
        (praise, needsLoot, turnsToRead) = (0, false, TurnsOfAResult);
        var aims = Aims();
        Tell(BeginnersHand.Weak(Host, evening.Luck.Next()).Fight(() => aims.FirstOrDefault(IsOpen, HitPoint.Body), Help));
        Learn();
    }

    /// <summary>Marks and weak points whenever there are any, and what the quest asks for.</summary>
    private static HitPoint[] Aims()
    {
        var isPlace = QuestGoal.Of(Goal) is { Place: QuestPlace.Stage } goal ? Room.stageId == goal.Target : IsDuel;
        HitPoint[] wanted = !isPlace || Quest is { Completed: true } ? [] : Goal switch
        {
            SuccessHeadShotArena => [HitPoint.Head],
            SuccessBreakParts1by10 => [HitPoint.DestroyParts1, HitPoint.DestroyParts2, HitPoint.DestroyParts3],
            _ => [],
        };
        return [HitPoint.SkillCancelPoint, HitPoint.WeakPoint, HitPoint.PvpWeak, .. wanted];
    }

    private static bool IsOpen(HitPoint zone) => zone switch
    {
        // One is all that a quest asks for; who goes on like that loses the duel.
        HitPoint.Head when Goal == SuccessHeadShotArena => !MyShots().Exists(shot => shot.hitPoint == HitPoint.Head),
        HitPoint.PvpWeak => IsDuel
            && Room.BattlePvpWeakPointList!.Exists(it => !Room.IsMe(it.PlayerId) && it.Status == PvpWeakPointStatus.Active),
        _ => BeginnersHand.CanBeHit(zone),
    };

    /// <summary>In the arena the shield, and what the quest asks for.</summary>
    private void Help()
    {
        if (IsDuel) Host.Key(Key.F);
        if (IsDuel && Goal == Emoticon3) Root.Below<BattleChat>()!.OnEmoticonButton(l_BattleEmoticon.List[0].Id);
    }

    private void Tell(double seconds)
    {
        var (shots, weapon, rival) = (MyShots(), Campaigner.Weapon, Room.Enemy!);
        var place = IsDuel ? $"duel for quest {Quest?.QuestId}" : $"stage {Room.stageId}";
        var hits = shots.Count(shot => !shot.hitPoint.IsMissed());
        evening.Fights.Add($"{place,-18} {(Room.isWin ? "won " : "lost")} after {seconds,3:0} s, {hits,2} of {shots.Count} shots hit,"
            + $" {weapon.Item.SubCategory} {weapon.Rank} +{weapon.Elv}, gold {Me.SelectedPlayer!.Gold}, health"
            + $" {Room.Me!.Status!.health}/{Room.Me.Ability!.CalcHealth} to {rival.Status!.health}/{rival.Ability!.CalcHealth}");
        Note(evening.Fights[^1]);
    }

    private void Learn()
    {
        if (!IsDuel && starsToWin.TryPeek(out var repeated) && repeated == Room.stageId)
        {
            starsToWin.Dequeue();
            isBeaten = starsToWin.Count == 0;
            return;
        }
        (defeats, isBeaten) = Room.isWin ? (0, false) : (defeats + 1, true);
        if (Room.isWin && !IsDuel && Quest is { QuestId: var quest })
            evening.Wins[(quest, Room.stageId)] = evening.Wins.GetValueOrDefault((quest, Room.stageId)) + 1;
        Assert.True(defeats < MostTries, string.Join('\n', evening.Fights));
        if (isBeaten) Campaigner.Collect();
        if (!isBeaten || defeats % 2 != 0 || IsDuel) return;
        var starless = Saved.Stages.Where(stage => stage.ClearRank != StarCode.All);
        foreach (var stage in starless.OrderBy(stage => (stage.ClearCount, stage.StageId)).Take(StagesToRepeat))
            starsToWin.Enqueue(stage.StageId);
    }
}
