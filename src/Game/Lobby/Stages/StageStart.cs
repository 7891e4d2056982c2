/// <summary>Sets out for the battle against a stage's monster.</summary>
public static class StageStart
{
    /// <summary>The stage after the last one that was won.</summary>
    public static l_Stage Next => Cache.Me.LastClearStage is { StageId: > 0 } ? PVEDataHelper.GetLastClearNextStageData() : l_Stage.List[0];

    /// <param name="onFailure">The lobby does not let the player go.</param>
    public static void Begin(l_Stage stage, Action<Exception> onFailure)
    {
        var (me, status, room) = (Cache.Me, Cache.Status, Cache.Room);
        me.selectStage = stage;
        status.CurrentBattleMode = PVEDataHelper.GetBattleMode(stage);
        status.modeId = stage.Id;
        room.MyMatchType = MatchType.PvE;
        room.mapId = stage.StageMapId;
        room.PvESingleBattleResult = null;
        LobbyRequest.WithView.Send<BattlePVESingleStartData?>(
            completion => Rpc.I.BattlePVESingleRPC.BattlePVESingleStart(stage.ChapterId, stage.Id, [], [], completion),
            data =>
            {
                me.PVESingleStartInfo = data!;
                PVEDataHelper.BattleId = data!.BattleId;
                GameManager.I.SetNextScene(SceneType.Pve);
            },
            (_, failure) =>
            {
                if (failure is not null) onFailure(failure);
            });
    }
}
