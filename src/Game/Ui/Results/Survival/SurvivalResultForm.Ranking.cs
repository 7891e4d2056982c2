namespace Game.Ui;

/// <summary>The way out.</summary>
public sealed partial class SurvivalResultForm
{
    public void OnExitButton()
    {
        if (IsLeaving) return;
        SurvivalManager.I.LeaveSurvival();
        StartRoutine(GotoLobby());
    }
}
