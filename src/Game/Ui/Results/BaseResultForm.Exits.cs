namespace Game.Ui;

using LastState = BattleEndEventController.LastState;

/// <summary>The ways out of the battle. The first that the player takes counts, whatever he presses after it.</summary>
public abstract partial class BaseResultForm
{
    private bool isAskingToLeave;

    public bool IsLeaving { get; private set; }

    public abstract void OnReplayButton();

    /// <summary>To where battles of this kind are begun.</summary>
    public abstract void OnBattleLobbyButton();

    /// <summary>The popup of a completed quest may call it when the screen has gone.</summary>
    public virtual void OnLobbyButton()
    {
        if (this) StartRoutine(GotoLobby());
    }

    public IEnumerator GotoLobby()
    {
        if (!BeginLeaving()) yield break;
        yield return null;
        OnClose();
        BattleSceneManager.Manager!.GotoLobby(true);
    }

    public IEnumerator GotoNextPlay(LastState state)
    {
        if (!BeginLeaving()) yield break;
        yield return null;
        PlayNext(state);
        OnClose();
    }

    /// <summary>Leaves at once, with the screen still open.</summary>
    public void OnNextStateButton(LastState state)
    {
        if (state == LastState.None ? !IsLeaving : BeginLeaving()) PlayNext(state);
    }

    public void StrengEquip() => LeaveFor(EFormType.InventoryForm, UserCache.ToBag);
    public void ReplaceEquip() => LeaveFor(EFormType.InventoryForm, UserCache.ToBag);
    public void ReplaceCharacter() => LeaveFor(EFormType.SurvivalSkillForm, UserCache.ToSkills);

    private static void PlayNext(LastState state)
    {
        BattleEndEventController.I.lastState = state;
        BattleEndEventController.I.NextEventPlay();
    }

    /// <summary>False for every way out but the first.</summary>
    private bool BeginLeaving()
    {
        if (IsLeaving) return false;
        IsLeaving = true;
        AchievementUtil.KeepUntold();
        return true;
    }

    /// <summary>Whatever the lobby says to his leaving of a raid's room, the player goes.</summary>
    private void LeaveFor(EFormType screen, int wish)
    {
        if (IsLeaving || isAskingToLeave || !FormCatalogue.Offers(screen)) return;
        isAskingToLeave = true;
        TeamRpcHelper.PlayerLeaveRaidRoom((_, _) =>
        {
            if (this == null || IsLeaving) return;
            Cache.Me.LOBBY_RESULT = wish;
            StartRoutine(GotoLobby());
        });
    }
}
