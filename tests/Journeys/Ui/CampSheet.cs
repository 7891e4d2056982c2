namespace Journeys;

/// <summary>The camp as a rider of some experience finds it.</summary>
public class CampSheet : GameSheet
{
    protected virtual int LastStage => 4;

    protected override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        var (me, rider) = (Cache.Me, Cache.Me.SelectedPlayer!);
        (rider.Level, rider.Exp, me.Account.Cash) = (7, l_Character.GetNeedExp(6) + 420, 12450);
        me.LastClearStage = new() { ChapterId = PVEDataHelper.GetStageData(LastStage).ChapterId, StageId = LastStage };
        GameManager.I.SetNextScene(SceneType.LobbyNew);
        yield return Wait.Until(() => GameManager.I.GetSceneManager() is CampSceneManager);
        yield return Wait.Seconds(1);
    }
}

/// <summary>The camp after the last stage of all.</summary>
public sealed class CampEndSheet : CampSheet
{
    protected override int LastStage => l_Stage.List.First(stage => stage.ChapterId == 2 && stage.NextStage == 0).Id;
}
