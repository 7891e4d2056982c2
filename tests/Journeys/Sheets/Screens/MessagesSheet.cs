/*
 * Shows what can lie over a running fight: message boxes, the waiting banner, the closing word and
 * the fade. Each sheet overrides Play, and those that need the fight at a known point yield AimAt
 * first. They then work on the battle's own scene through BattleUIManager.BaseScene, or on
 * UIManager for views that lie above it. Each Play ends with a short wait in real seconds, which
 * lets the view appear.
 */
namespace Journeys;

/// <summary>The layouts of the message box, side by side.</summary>
public sealed class MessagesSheet : MomentSheet
{
    public override Type[] Shows => [typeof(Popup_LabelOnlyPopup)];
    public override (int Width, int Height) Size => (1960, 1130);

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        // The controls and the pause button are taken away first, so that nothing of the fight's
        // screen shows between the boxes.
        BattleUIManager.I.TurnOffUI();
        GamePause.I.DisablePauseButton();
        // Five boxes read these three texts. The buying box has its own five values, since its
        // layout also takes a number, an item category and a flag.
        var texts = new object[] { "Your bag holds 64 things.\nSell some, or make room.", "Room for 12 more costs 30 bars.",
            "The price grows each time." };
        (E_LABELSTYLE, object[], E_BUTTONSTYLE)[] boxes =
        [
            (E_LABELSTYLE.LABEL_CAPTION, texts, E_BUTTONSTYLE.BUTTON_OKONLY), (E_LABELSTYLE.LABEL_POINT, texts, E_BUTTONSTYLE.BUTTON_START),
            (E_LABELSTYLE.LABEL_BAN, texts, E_BUTTONSTYLE.BUTTON_WITHDRAWAL),
            (E_LABELSTYLE.LABEL_BUYHASICON, [texts[0], texts[2], 30, ItemSubCategory.Goldbar, true], E_BUTTONSTYLE.BUTTON_BUYCANCEL),
            (E_LABELSTYLE.LABEL_ONLY, texts, E_BUTTONSTYLE.BUTTON_PRICE), (E_LABELSTYLE.LABEL_ONLY, texts, E_BUTTONSTYLE.BUTTON_QUEST),
        ];
        foreach (var (i, (style, values, buttons)) in boxes.Index())
        {
            // All boxes are made with the OK button and get their real buttons below; the label
            // style is given here and once more with its values.
            var box =
                UIManager.I.CreateLabelOnlyPopup("Bag", "", BattleUIManager.BaseScene.popupPanel, E_BUTTONSTYLE.BUTTON_OKONLY, style)!;
            box.SetLabeStyle(style, values);
            box.SetButtonStyle(buttons, null, null);
            box.SetPriceButtonString(ItemSubCategory.Goldbar, 1230, "", false);
            // Each box has a veil of its own, and with six boxes on one panel the veils would
            // cover their neighbours. The box must have a child of this name, or the line throws.
            box.Child("Veil")!.Owner.IsActive = false;
            box.Transform.LocalScale = new(0.62f, 0.62f, 1);
            // The remainder picks the column and i < 3 the row: box 2 lands at (416, 130), box 3
            // at (-416, -130).
            box.Transform.LocalPosition = new((i % 3 - 1) * 416, i < 3 ? 130 : -130);
        }
        yield return Wait.RealSeconds(0.5f);
    }
}

/// <summary>The others are awaited, and the connection is being restored.</summary>
public sealed class WaitSheet : MomentSheet
{
    public override Type[] Shows => [typeof(LoadingView)];

    protected override IEnumerator Play()
    {
        var banner = BattleUIManager.BaseScene.ReadyFightUI!;
        // The banner's ready state is stopped and its effect hidden before the waiting text is
        // shown, so that the two do not mix.
        banner.StopSetReadyStateImpl();
        banner.ReadyFx.IsActive = false;
        banner.ShowWaitPlayerUI(true);
        UIManager.I.ShowLoadingView(true);
        yield return Wait.RealSeconds(0.8f);
    }
}

/// <summary>The word that a cut scene ends with.</summary>
public sealed class FinishWordSheet : MomentSheet
{
    public override Type[] Shows => [typeof(BattleWordBox)];

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        var box = BattleUIManager.BaseScene.Below<BattleWordBox>(true)!;
        box.Show();
        box.Active(BattleWordBox.WordType.FinishWord);
        yield return Wait.RealSeconds(0.5f);
    }
}

/// <summary>Half way into the dark between two screens.</summary>
public sealed class FadeSheet : MomentSheet
{
    public override Type[] Shows => [typeof(FadeView)];

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        UIManager.I.ShowFadeView();
        // Waits a third of the view's own fade-in time, so the fade is still under way: for 0.9
        // seconds that is 0.3.
        yield return Wait.RealSeconds(Scenes.First<FadeView>()!.GetFadeInTime() / 3);
    }
}
