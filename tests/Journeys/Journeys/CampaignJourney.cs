/*
 * Plays the campaign from the title to the map, through two fights and back to the lobby. Each
 * step waits for the screen or state it needs, so the order of the lines is the order of the game.
 * Both outcomes are forced by writing health into Cache.Room, which is done only once IsFighting
 * holds. The last checks compare what account, stage list and bag keep of it.
 */
namespace Journeys;

using GameState = GameStateManager.GameState;

/// <summary>From the lobby over the map into the first stage, which is won, on into the second, which is lost, and home again.</summary>
public sealed class CampaignJourney : TitleJourney
{
    private static bool IsFighting => GameStateManager.I.NowState == GameState.BATTLE;

    public override IEnumerator Play()
    {
        yield return base.Play();
        yield return PassGreetings();
        yield return Press("QuietCampaign");
        yield return Until(() => Scenes.First<PVEChapterForm>(), "the map");
        yield return Press("Start");
        yield return Press("UI_Lobby_Battle_Start");

        yield return Until(() => IsFighting, "the first fight");
        // Two or three arrows' worth: how well he shoots is not the matter here.
        Cache.Room.Enemy!.Status!.health = 270;
        AutoAttack.I.PlayAutoAttack(true);
        // Ends when the state leaves BATTLE, whoever won; hence the separate check of isWin.
        yield return FightMeasurement.Aim(static () => !IsFighting);
        AutoAttack.I.PlayAutoAttack(false);
        yield return Press("SkipBtnObj");
        yield return Press("OkButtonObj");
        yield return Press("bottomObj/Button3");
        Check(Cache.Room.isWin, "the first stage was won");

        // IsFighting alone would not tell this fight from the first one.
        yield return Until(() => IsFighting && Cache.Room.stageId == 2, "the second fight");
        (Cache.Room.Me!.Status!.health, Cache.Room.Me.Status.shield) = (1, 0);
        yield return Until(() => Scenes.First<DefeatAdvice>(), "the defeat");
        yield return Press("bottomObj/Lobby");

        yield return Until(() => Scenes.First<LobbyMainForm>() && !LoadingViewerUtil.IsBattleLoading, "the lobby");
        // The pattern takes exactly one entry, so a record of the lost stage 2 would fail it too.
        Check(Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages is [{ StageId: 1, ClearCount: 1 }], "one victory is kept");
        Check(PVEDataHelper.NextStage.Id == 2, "the second stage is next on the road");
        Check(Cache.Me.ListPlayerItem.Exists(item => item.ItemId == l_Stage.Find(1)!.Reward), "its prize is in the bag");
        Check(Books.Difference() is null, $"cache and account agree: {Books.Difference()}");
    }
}
