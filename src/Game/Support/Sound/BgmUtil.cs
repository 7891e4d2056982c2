namespace Game.Support;

/// <summary>Which music belongs to which moment.</summary>
public static class BgmUtil
{
    public static void PlayTitleBgm() => BGMPlayer.I.StartBGM("Title");

    public static void PlayLobbyBgm() => Play("Lobby", "AMB_Lobby", TRANSITION.LOBBY);
    public static void PlayCharacterSelectBgm() => Play("Title", "AMB_Title", TRANSITION.TITLE_SELECT);

    public static void PlayPveBgm()
    {
        BGMPlayer.I.StartBGM("Lobby");
        BGMPlayer.I.StopAmSound();
        BGMPlayer.I.SetBGMTransition(TRANSITION.LOBBY_PVE);
    }

    /// <summary>The music of the map on which the battle takes place.</summary>
    public static void SetBGMMode()
    {
        if (l_Map.Find(Cache.Room.mapId) is { } map) Play(map.AudioItemId, map.EnvironmentAudio, TRANSITION.BATTLE_INTRO);
    }

    public static void PlayBattleIntroCutsceneBgm() => BGMPlayer.I.SetBGMTransition(TRANSITION.BATTLE_INTRO);

    public static void PlayBattleNormalBgm() => BGMPlayer.I.SetBGMTransition(TRANSITION.BATTLE_NORMAL);

    /// <summary>A monster's fight goes into its next phase.</summary>
    public static void PlayBattlePhaseBgm()
    {
        if (Cache.Status.CurrentBattleMode is BattleMode.PvP or BattleMode.Survival) return;
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Phase_Change, Vec3.Zero, 0);
    }

    public static void ApplyPlayerState() => BGMPlayer.I.ApplyBGMState();

    public static void PlayBattleEndCutsceneBgm()
    {
        BGMPlayer.I.SetBGMTransition(Cache.Room.isWin ? TRANSITION.BATTLE_WIN : TRANSITION.BATTLE_LOSE);
        BGMPlayer.I.StopHeartSound();
    }

    public static void PlayBattleResultBgm()
    {
        BGMPlayer.I.SetBGMTransition(Cache.Room.isWin ? TRANSITION.BATTLE_WIN_RESULT : TRANSITION.BATTLE_LOSE_RESULT);
        BGMPlayer.I.StopAmSound();
    }

    private static void Play(string track, string surroundings, TRANSITION section)
    {
        BGMPlayer.I.StartBGM(track);
        BGMPlayer.I.StartAmSound(surroundings);
        BGMPlayer.I.SetBGMTransition(section);
    }
}
