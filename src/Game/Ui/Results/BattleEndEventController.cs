namespace Game.Ui;

/// <summary>Remembers how the last battle of each kind ended, and leaves the battle for what the player chose on its result.</summary>
public sealed class BattleEndEventController : Singleton<BattleEndEventController>
{
    public enum LastState { None, Match, WorldMap, RePlay, NextStage, BossRaidList, FriendlyMatch, Ectype }

    public LastState lastState;

    public PvPBattleResult? pvpResult { get; private set; }
    public PvEBattleResult? pveResult { get; private set; }
    public BattleArenaResult? arenaResult { get; private set; }
    public BattleSurvivalResult? survivalResult { get; private set; }
    public BattlePVESingleResult? pveSingleResult { get; private set; }

    public void UpdateInfo(PvPBattleResult result, int prevLv, int prevExp) => pvpResult = result;
    public void UpdateInfo(PvEBattleResult result, int prevLv, int prevExp) => pveResult = result;
    public void UpdateInfo(BattleArenaResult result, int prevLv, int prevExp) => arenaResult = result;
    public void UpdateInfo(BattleSurvivalResult result, int prevLv, int prevExp) => survivalResult = result;
    public void UpdateInfo(BattlePVESingleResult result, int prevLv, int prevExp) => pveSingleResult = result;

    /// <summary>The lobby opens with the part that <see cref="lastState"/> asks for; without a choice the battle's scene stays.</summary>
    public void NextEventPlay()
    {
        CutSceneManager.I.Stop();
        CutSceneManager.I.ActiveCutScene(CutSceneManager.CutSceneName.None);
        ModelManager.I.MyVechicle?.SkeletalSceneObject.OrNull()?.Transform.MoveUnder(null, true);
        if (AreaOf(lastState) is not { } area) return;
        if (area is EGameState.WorldMap or EGameState.StageReady) Cache.Status.IsWorldMapDirectMove = area == EGameState.StageReady;
        GameManager.I.SetGameState(area);
        if (area == EGameState.Survival_Match) BattleSceneManager.Manager!.GotoSurvivalMatching();
        else BattleSceneManager.Manager!.GotoLobby(false);
    }

    private static EGameState? AreaOf(LastState choice) => choice switch
    {
        LastState.Match => GameManager.I.GetCurrentScene() switch
        {
            SceneType.Pvp => EGameState.PVP_Match,
            SceneType.Survival => EGameState.Survival_Match,
            _ => EGameState.Raid_Match,
        },
        LastState.WorldMap => EGameState.WorldMap,
        LastState.RePlay or LastState.NextStage => EGameState.StageReady,
        LastState.BossRaidList => EGameState.WorldRaidList,
        LastState.FriendlyMatch => EGameState.Friendly_Match,
        LastState.Ectype => EGameState.Ectype,
        _ => null,
    };
}
