namespace Journeys;

/// <summary>The screen of a battle without the battle: its dialogs, banners and clock.</summary>
public abstract class BattleUISheet : GameSheet
{
    protected static BattleSceneUI Root { get; private set; } = null!;

    protected sealed override IEnumerator ShowGame()
    {
        var sky = new SceneObject("Sky").Add<Camera>();
        (sky.Clear, sky.ClearColour) = (CameraClear.Colour, Colour.Parse("5D5480"));
        Root = SceneObjectAllocator.ResAllocate("Prefab/HUD/BattleRootUI")!.Require<BattleSceneUI>();
        UIManager.I.FormScenes.Add(Root);
        Root.UICamEnable(true);
        yield return ShowPart();
    }

    protected abstract IEnumerator ShowPart();
}

public sealed class MessageSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        UIManager.I.ShowLabelOnlyPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE), LocalSwitch.GetLocalUIString(UI_MESSAGE.RevivalGiveUpPopup),
            E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY);
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class PauseSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        Cache.Me.PVESingleStartInfo = new() { ChapterId = 1, StageId = 3 };
        Root.BattleTimer.StartTimer(null);
        GamePause.I.ShowPauseButton();
        yield return null;
        GamePause.I.OnPauseButton();
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class FightSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        Root.BattleTimer.UpdateTimerData(150);
        Root.BattleTimer.StartTimer(null);
        Root.SetFightMode(null, null, true);
        yield return Wait.Seconds(0.9f);
    }
}

/// <summary>All layouts of the message box that the others do not show, side by side.</summary>
public sealed class MessagesSheet : BattleUISheet
{
    public override (int Width, int Height) Size => (1960, 1130);

    protected override IEnumerator ShowPart()
    {
        var texts = new object[] { "Your bag holds 64 things.\nSell some, or make room.", "Room for 12 more costs 30 bars.", "The price grows each time." };
        (E_LABELSTYLE, object[], E_BUTTONSTYLE)[] boxes =
        [
            (E_LABELSTYLE.LABEL_CAPTION, texts, E_BUTTONSTYLE.BUTTON_OKONLY), (E_LABELSTYLE.LABEL_POINT, texts, E_BUTTONSTYLE.BUTTON_START),
            (E_LABELSTYLE.LABEL_BAN, texts, E_BUTTONSTYLE.BUTTON_WITHDRAWAL), (E_LABELSTYLE.LABEL_BUYHASICON, [texts[0], texts[2], 30, ItemSubCategory.Goldbar, true], E_BUTTONSTYLE.BUTTON_BUYCANCEL),
            (E_LABELSTYLE.LABEL_ONLY, texts, E_BUTTONSTYLE.BUTTON_PRICE), (E_LABELSTYLE.LABEL_ONLY, texts, E_BUTTONSTYLE.BUTTON_QUEST),
        ];
        foreach (var (i, (style, values, buttons)) in boxes.Index())
        {
            var box = UIManager.I.CreateLabelOnlyPopup("Bag", "", Root.popupPanel, E_BUTTONSTYLE.BUTTON_OKONLY, style)!;
            box.SetLabeStyle(style, values);
            box.SetButtonStyle(buttons, null, null);
            box.SetPriceButtonString(ItemSubCategory.Goldbar, 1230, "", false);
            box.Child("Veil")!.Owner.IsActive = false;
            box.Transform.LocalScale = new(0.62f, 0.62f, 1);
            box.Transform.LocalPosition = new((i % 3 - 1) * 416, i < 3 ? 130 : -130);
        }
        yield return Wait.RealSeconds(0.5f);
    }
}

/// <summary>Everything that may stand on the screen at once, around the bars and the bow.</summary>
public sealed class HudPartsSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        Root.BattleTimer.UpdateTimerData(59.5f);
        Root.BattleTimer.StartTimer(null);
        GamePause.I.ShowPauseButton();
        Root.SkillCancleUI!.On(3, 4);
        Root.TargetDir!.NavigationArrowEnable(true);
        Root.InGameMissionUI!.SetMissionText("Hit the head", 2, 3, 0, false);
        Root.InGameMissionUI.SetMissionText("Hit the mount's body", 4, 10, 1, false);
        var parts = SceneObjectAllocator.ResAllocate("Prefab/Battle/BattlePartBreakGroup_Left", Root.anchors[7])!.Require<BattlePartBreakGroup>();
        Cache.Room.BattleBreakablePartsList = [.. Enumerable.Range(0, 4).Select(i => new c_BattlePlayerParts { iniPartsHP = 10 })];
        parts.ShowBrokenPartStatus(true);
        parts.SetBrokenPartsEffect();
        var option = l_SpecialOption.List[0];
        Root.SpecialDirect.ShowingSpecialBuff(new() { SpecialID = option.Id, PlayerID = 1 });
        Root.EnemySpecialDirect.ShowingSpecialBuff(new() { SpecialID = l_SpecialOption.List[1].Id, PlayerID = 2 });
        var said = (BattleMessageBox)Root.ShowResourcePopUp(EPopUpType.NetConnectView)!;
        said.UpdateMessage("You should not have come to the ford.");
        yield return Wait.Seconds(0.4f);
        said.UpdateMessage("Feel the wind of the plains!");
        yield return Wait.Seconds(0.8f);
    }
}

public sealed class WaitSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        Root.ReadyFightUI!.ShowWaitPlayerUI(true);
        UIManager.I.ShowLoadingView(true);
        yield return Wait.RealSeconds(0.8f);
    }
}
