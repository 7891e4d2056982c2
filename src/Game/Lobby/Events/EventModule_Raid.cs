namespace Game.Lobby;

/// <summary>A way into the world raid, or into the survival mode.</summary>
public sealed class EventModule_Raid : EventModuleBase
{
    private const int WorldRaid = 1, Survival = 2;

    /// <summary>Which of the two its template stands for.</summary>
    public int index;
    public SceneObject _raidOn;
    public Label _raidNoti;
    public Button _raidIn;

    public override void SetData()
    {
        _raidOn.IsActive = SurvivalUtil.IsRaidOn(ServerClock.Now);
        if (index != WorldRaid) return;
        _raidIn.IsOn = AdventureForm.AreRaidsOpen;
        _raidNoti.Text = AdventureForm.RaidNotice;
    }

    public void ClickRaid()
    {
        parentsPopup.OnClose();
        UIManager.BaseScene!.ShowFormType(index == Survival ? EFormType.SurvivalForm : EFormType.WorldRaidReadyForm2, false);
    }
}
