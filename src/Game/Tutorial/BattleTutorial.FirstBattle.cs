namespace Game.Tutorial;

/// <summary>Into the first battle and out of it. The lobby hears nothing of it until the player is back.</summary>
public sealed partial class BattleTutorial
{
    /// <summary>Who rides in the first battle that was started last.</summary>
    public TutorialData? tutoData { get; private set; }

    /// <summary>Leaves the lobby; <see cref="TutorialState"/> goes on in the battle's scene.</summary>
    public void StartBattleTutorial()
    {
        if (TutorialStart) return;
        tutoData = new(Cache.Me, TutorialIsBow ? BowWeaponId : CrossBowWeaponId);
        (TutorialPhase, TutorialJoystickPhase) = (BattleTutorialPhase.StartEffect, BattleTutorialJoystickPhase.StartEffect);
        (TutorialStart, needToArrowLoader) = (true, false);
        Cache.MakeTutorialCache();
        Cache.ReplaceMe(tutoData.Me);
        Cache.ListUserCache.Add(tutoData.Enemy);
        (Cache.Status.CurrentBattleMode, Cache.Status.pvpMapId) = (BattleMode.PvP, tutoData.MapId);
        (Cache.Room.mapId, Cache.Room.HumanEnemyPlayerTable) = (tutoData.MapId, tutoData.Enemy.SelectedPlayer);
        GameManager.I.SetNextScene(SceneType.Pvp);
    }

    /// <summary>
    /// Every way out of a battle comes by here, also after a failure: the real account answers again, and the lobby builds its
    /// figures anew. Does nothing after any other battle.
    /// </summary>
    public void LeaveFirstBattle()
    {
        if (!TutorialStart) return;
        Cache.TutorialCacheClear();
        Reset();
        MainStorage.EnemyVehicleModel = null;
        GameManager.I.SetGameState(EGameState.Lobby);
        ModelManager.Release();
    }

    /// <summary>Who has learnt on the crossbow rides on with the one from his bag.</summary>
    public void KeepTaughtWeapon()
    {
        if (!TutorialIsBow && Cache.Me.ListPlayerItem.Find(static item => item.Item.SubCategory.IsCrossbowType()) is { } crossbow)
            InventoryRpcHelper.Equip(crossbow.ItemUiid, static _ => PresetDataHelper.RefreshEquipItem());
    }
}
