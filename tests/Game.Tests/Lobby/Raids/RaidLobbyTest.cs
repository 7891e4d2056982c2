namespace Game.Tests;

/// <summary>The raids' screen with the server behind it, for a rider to whom all raids are open.</summary>
public abstract class RaidLobbyTest : WorldLobbyTest
{
    protected RaidLobbyTest()
    {
        Player.Rider.Player.TopArenaRank = 5;
        EnterLobby();
        Root.ShowFormType(EFormType.WorldRaidReadyForm2, false);
        Pass(0.5f);
    }

    protected static WorldRaidReadyForm Raids => WorldRaidReadyForm.Instance!;
    protected static Popup_LabelOnlyPopup Box => Scenes.First<Popup_LabelOnlyPopup>()!;
    protected static bool RidesOut => GameManager.I.nextSceneType == SceneType.Pve;

    protected BattleBossRaidNotiRPC.Client Notices => Player.Notify<BattleBossRaidNotiRPC.Client>();

    protected static void AssertToast(UI_MESSAGE text, params object[] values)
    {
        Assert.Contains(UIHelper.GetLocalSwitchUI(text, values),
            Root.AllBelow<SimpleToastPopup>().Select(toast => toast.MessageLabel.Text));
        foreach (var toast in Root.AllBelow<SimpleToastPopup>().ToList()) toast.OnClose();
    }

    protected override void Settle() => Pass(0.6f);

    /// <summary>The control of that name below one of several rows or seats.</summary>
    protected void Press(Component part, string name) => Press(BaseForm.GetChildObj(part.Owner, name)!);

    protected void Confirm()
    {
        Box.Click_ButtonOK();
        Pass(0.6f);
    }
}
