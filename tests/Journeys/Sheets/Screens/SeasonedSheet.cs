namespace Journeys;

/// <summary>Something that a rider of some experience sees after his last victory.</summary>
public abstract class SeasonedSheet : GameSheet
{
    /// <summary>The stage that he won last.</summary>
    protected abstract int LastStage { get; }

    protected sealed override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        var saved = OfflineAccount.Load();
        var rider = saved.Selected;
        (rider.Player.Level, rider.Player.Exp, saved.Account.Cash) = (7, 1240, 12450);
        rider.Stages = l_Stage.List.FindAll(stage => stage.Id <= LastStage).ConvertAll(stage => new BattlePVESingleStage { ChapterId = stage.ChapterId, StageId = stage.Id, ClearCount = 1 });
        saved.Save();
        PlayerEntry.SignIn();
        yield return ShowNext();
    }

    protected abstract IEnumerator ShowNext();
}
