/*
 * Puts the battle's interface from its prefab over a plain coloured sky, lists it among the open
 * forms, and hands over to ShowPart, where each sheet sets up what it wants seen. Root is static
 * and is set anew before ShowPart runs, so the parts can rely on it.
 */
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

    /// <summary>
    /// Runs when Root stands. The picture is taken after it ends, so it closes with a wait that
    /// lets its dialog or banner appear.
    /// </summary>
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
        // The button gets a frame on the screen before it is pressed.
        yield return null;
        GamePause.I.OnPauseButton();
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class FightSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        // The clock is given its 150 before it starts.
        Root.BattleTimer.UpdateTimerData(150);
        Root.BattleTimer.StartTimer(null);
        Root.SetFightMode(null, null, true);
        yield return Wait.Seconds(0.9f);
    }
}
