namespace Game.Battle;

/// <summary>Where the flow of a lobby or battle scene stands.</summary>
public enum SceneStateId
{
    Tutorial, Lobby, WorldStage, RaidMatch, CommonSceneLoading, PvpAnteroom, PvpMatching, PvpReplay, CommonBattle, SingleBattle, GotoLobby,
    GotoPvpReady, GotoPveReady, GotoRaidReady, GotoSurvivalReady, GotoSurvivalLobby, RestoreLobby, Reconnect, SurvivalMatching,
    SurvivalSceneLoading, SurvivalBattle, ExitPureState,
}
