namespace Journeys;

/// <summary>What a won fight has brought.</summary>
public class ResultSheet : BattleUISheet
{
    protected virtual bool IsWin => true;

    protected override IEnumerator ShowPart()
    {
        var room = Cache.Room;
        (room.isWin, room.stageId) = (IsWin, 4);
        room.PvESingleBattleResult = new() { Level = 5, Experience = 340, IncreaseLevel = 1, IncreaseExperience = 800, IncreaseGoldbar = 12 };
        ((int[])[IsWin ? 1 : 0, IsWin ? 1 : 0, 0]).CopyTo(Cache.Me.GetStar, 0);
        Root.ShowFormType(EFormType.PVEResultForm, false);
        yield return Wait.RealSeconds(5);
    }
}

public sealed class ResultLostSheet : ResultSheet
{
    protected override bool IsWin => false;
}
