namespace Journeys;

/// <summary>The camp as a rider of some experience finds it.</summary>
public class CampSheet : GameSheet
{
    protected virtual int LastStage => 4;

    protected override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        var saved = OfflineAccount.Load();
        (saved.Selected.Player.Level, saved.Selected.Player.Exp, saved.Account.Cash) = (7, 1240, 12450);
        saved.Selected.Stages.Add(new() { ChapterId = l_Stage.Find(LastStage)!.ChapterId, StageId = LastStage, ClearCount = 1 });
        saved.Save();
        PlayerEntry.SignIn();
        GameManager.I.SetGotoLobby();
        yield return Wait.Until(() => GameManager.I.GetSceneManager() is CampSceneManager);
        yield return Wait.Seconds(1);
    }
}

/// <summary>The camp after the last stage of all.</summary>
public sealed class CampEndSheet : CampSheet
{
    protected override int LastStage => 20;
}
