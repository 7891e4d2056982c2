namespace Game.Support;

/// <summary>Which music belongs to which moment.</summary>
public static class BgmUtil
{
    private static l_Map? BattleMap => Cache.Room.MyMatchType switch
    {
        MatchType.PvE => l_Stage.Find(Cache.Status.modeId)?.StageMapId,
        MatchType.PvERaidBoss => l_Raid.Find(Cache.Status.modeId)?.RaidMapId,
        MatchType.PvPLeague or MatchType.Survival => Cache.Status.pvpMapId,
        _ => (int?)null,
    } is { } id ? l_Map.Find(id) : null;

    public static void PlayTitleBgm() => Play("Title", "", TRANSITION.TITLE);
    public static void PlayCharacterSelectBgm() => Play("Title", "AMB_Title", TRANSITION.TITLE_SELECT);
    public static void PlayLobbyBgm() => Play("Lobby", "AMB_Lobby", TRANSITION.LOBBY);
    public static void PlayLobbySubBgm() => Play("Lobby", "", TRANSITION.LOBBY_SUB);
    public static void PlayShopBgm() => Play("Lobby", "", TRANSITION.LOBBY_SHOP);
    public static void PlayPveBgm() => Play("Lobby", "", TRANSITION.LOBBY_PVE);
    public static void PlayRaidBgm() => Play("Lobby", "", TRANSITION.LOBBY_RAID);
    public static void PlayArenaMatchingBgm() => Play("Lobby", "", TRANSITION.LOBBY_MATCHING);
    public static void PlayArenaBgm() => Play("PVP", "AMB_Colosseum", TRANSITION.BATTLE_INTRO);

    /// <summary>While the battle is loaded, so that its opening is not silent.</summary>
    public static void PrepareBattleBgm()
    {
        if (BattleMap is { } map) SoundController.I.Prepare(map.AudioItemId);
    }

    /// <summary>The music of the map on which the battle takes place.</summary>
    public static void SetBGMMode()
    {
        if (BattleMap is { } map) Play(map.AudioItemId, map.EnvironmentAudio, TRANSITION.BATTLE_INTRO);
    }

    public static void PlayBattleIntroCutsceneBgm() => BGMPlayer.I.SetBGMTransition(TRANSITION.BATTLE_INTRO);

    public static void PlayBattleNormalBgm() => BGMPlayer.I.SetBGMTransition(TRANSITION.BATTLE_NORMAL);

    /// <summary>A monster's fight goes into its next phase.</summary>
    public static void PlayBattlePhaseBgm()
    {
        if (Cache.Status.CurrentBattleMode.IsVersus()) return;
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Phase_Change, Vec3.Zero, 0);
    }

    public static void ApplyPlayerState() => BGMPlayer.I.ApplyBGMState();

    public static void PlayBattleEndCutsceneBgm()
    {
        BGMPlayer.I.SetBGMTransition(Cache.Room.isWin ? TRANSITION.BATTLE_WIN : TRANSITION.BATTLE_LOSE);
        BGMPlayer.I.StopHeartSound();
        // The music waits for its next bar. A duel's fanfare begins at once.
        if (Cache.Status.CurrentBattleMode.IsVersus()) return;
        var end = Cache.Room.isWin ? StateSoundPlayer.STATE.State_Col_Finish : StateSoundPlayer.STATE.State_Col_Die;
        SoundController.I.PlayBattleStateSound(end, Vec3.Zero, 0);
    }

    public static void PlayBattleResultBgm()
    {
        BGMPlayer.I.SetBGMTransition(Cache.Room.isWin ? TRANSITION.BATTLE_WIN_RESULT : TRANSITION.BATTLE_LOSE_RESULT);
        BGMPlayer.I.StopAmSound();
    }

    /// <param name="surroundings">The ambience; empty for none.</param>
    private static void Play(string track, string surroundings, TRANSITION section)
    {
        BGMPlayer.I.StartBGM(track);
        BGMPlayer.I.StartAmSound(surroundings);
        BGMPlayer.I.SetBGMTransition(section);
    }
}
