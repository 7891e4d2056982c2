/*
 * Pauses the first fight and resumes it, pauses again and gives up, then starts another fight from
 * the lobby's map. Clock.Scale tells the pause from the running game: 0 while the popup is open, 1
 * after Resume and again after giving up. Starting the next fight shows that nothing of the pause
 * is left behind.
 */
namespace Journeys;

/// <summary>A new player stops his first fight, goes on, gives it up, and rides out again from the lobby.</summary>
public sealed class PauseJourney : LobbyJourney
{
    public override string Scene => "";

    public override IEnumerator Play()
    {
        yield return Stage.FirstFight();
        yield return Press("GamePause/RightButton/Button");
        yield return Until(() => Clock.Scale == 0, "the pause");
        yield return Press("GamePause/GiveupPopup/Frame/Resume");
        yield return Until(() => Clock.Scale == 1, "the rest of the fight");
        yield return Press("GamePause/RightButton/Button");
        yield return Press("GamePause/GiveupPopup/Frame/GiveUp");
        yield return Press("Popup_LabelOnlyPopup/Frame/OkButton");
        // Both are asked for, since the scale is 1 in a running fight too; only RESULT tells that
        // it was given up.
        yield return Until(() => Clock.Scale == 1 && GameStateManager.I.NowState == GameStateManager.GameState.RESULT, "the result");
        yield return Press("bottomObj/Lobby");
        yield return Until(() => Scenes.First<LobbyMainForm>(), "the lobby");
        yield return PassGreetings();
        yield return Press("QuietCampaign");
        yield return Until(() => Scenes.First<PVEChapterForm>(), "the map");
        yield return Press("Start");
        yield return Press("UI_Lobby_Battle_Start");
        yield return Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE, "the next fight");
    }
}
