namespace Game.Ui;

using LastState = BattleEndEventController.LastState;

/// <summary>All ways lead to the raids: alone, into the next search, or back to the team.</summary>
public sealed partial class PVEBossResultForm
{
    public SceneObject LeaveTeamObj, BackRoomObj, ExitObj, ReRaidObj;

    public override void OnBattleLobbyButton() => StartRoutine(GotoNextPlay(LastState.BossRaidList));

    public override void OnReplayButton()
    {
        if (IsLeaving) return;
        BattleUIManager.I.ReMatch = true;
        OnBattleLobbyButton();
    }

    /// <summary>Whatever the lobby says to it, the player goes.</summary>
    public void LeaveTeam() => TeamRpcHelper.PlayerLeaveRaidRoom((_, _) =>
    {
        Cache.Me.RAID_CHECK = false;
        if (this) OnBattleLobbyButton();
    });

    /// <summary>Who is not known to be alone may be in a team.</summary>
    private void ChooseExits()
    {
        ReRaidObj.Below<PriceView>(true)!.Show(ItemSubCategory.GoldenArrow, l_Raid.Find(Cache.Room.raidId)?.NeedGoldenArrow ?? 0);
        ShowExits(isAlone: false);
        TeamRpcHelper.GetMyTeamInfoRequest((team, failure) =>
        {
            if (this) ShowExits(isAlone: team is { TeamId: 0 });
            NetworkExceptionPolicyUtil.AskAgainWhenBack(failure, () => this, ChooseExits);
        });
    }

    private void ShowExits(bool isAlone)
    {
        ExitObj.IsActive = ReRaidObj.IsActive = isAlone;
        LeaveTeamObj.IsActive = BackRoomObj.IsActive = !isAlone;
    }
}
