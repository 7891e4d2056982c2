namespace Game.Battle;

/// <summary>What an opponent's script lets the player see and feel. It changes nothing in the battle.</summary>
public sealed partial class ClientBattleController : AINotiRpc.Iface
{
    /// <summary>Where the battle's root keeps the box for spoken lines.</summary>
    private const int MessageBoxPlace = 2;

    public void OnPlaySpeech(int speechIndex)
    {
        RequireBattle();
        if (Scene.ShowResourcePopUp(MessageBoxPlace) is BattleMessageBox box)
            box.UpdateMessage(LocalSwitch.GetSpeechMessage(speechIndex).Speech);
    }

    /// <summary>Every monster plays it.</summary>
    public void OnPlayAnimation(string animationName)
    {
        RequireBattle();
        foreach (var player in roomCache.BattlePlayerList!)
            if (player.isMonster) PlayerManager.I.GetPlayerSurely(player.playerId).RequestAnimationPlay(animationName, null);
    }

    public void OnVibrate(long acctId, int lengthMs)
    {
        RequireBattle();
        if (IsMe(acctId)) VibrationUtil.Vibrate(lengthMs);
    }

    public void OnShakeCamera(long acctId, int patternIndex)
    {
        RequireBattle();
        if (IsMe(acctId)) CameraEffect.I.StartShake(ShakeStyle.AI, subIndex: patternIndex);
    }

    public void OnPlayHUDEffect(long acctId, int effectIndex)
    {
        RequireBattle();
        if (IsMe(acctId) && l_Effect.Find(effectIndex) is { } effect) EffectPlayer.I.StartHUDEffect(effect.Hudhit);
    }

    public void OnPlayStunAction(long playerId, int loopSec)
    {
        RequireBattle();
        PlayerManager.I.GetEnemySurely(playerId).DoStun(loopSec);
    }

    public void OnPlayAngryAction(long playerId)
    {
        RequireBattle();
        PlayerManager.I.GetEnemySurely(playerId).DoAngry();
    }

    public void OnChangeMonsterSpeed(long playerId, int percent)
    {
        if (GamePauseControl.IsPaused) return;
        RequireBattle();
        PlayerManager.I.GetEnemySurely(playerId).DoChangeMonsterSpeed(percent);
    }

    /// <summary>Monster and sky take the colours of the phase; also during a cut scene.</summary>
    public void OnChangeSkyBox(int phaseIndex)
    {
        var phases = MapEngine.I.SkyBoxPhase.OrNull()
            ?? throw new Orin2ClientException(
                Orin2ClientErrorCode.AISkyBoxCtrlIsNull, "SkyBoxCtrl is null. Check if MapEngine's SkyboxCtrl is set");
        phases.SetMonsterColorByPhase(phaseIndex);
        // Scripts name the first phase, too, and some name one again.
        if (phaseIndex != phases.Phase) phases.SetSkyBoxColorByPhase(phaseIndex);
    }

    // Sounds have no numbers here, and raids revive their helpers by the status that follows.
    public void OnPlaySound(int soundIndex) { }
    public void OnPlayBGM(int bgmIndex) { }
    public void OnRaidBotRevival(long playerId, int revivalType) { }

    private static bool IsMe(long accountId) => accountId == Cache.Me.Account.AccountId;

    /// <summary>Cut scenes are not disturbed: the notice is dropped.</summary>
    private static void RequireBattle()
    {
        if (!CheckIsBattleState())
            throw new Orin2ClientException(Orin2ClientErrorCode.AINotInBattle, $"Not In a Battle State({GameStateManager.I.NowState})");
    }
}
