/*
 * Sets up the user interface of a battle with no battle behind it. ShowGame makes a camera with a
 * plain colour, loads the battle root, enters it in UIManager's list and then runs ShowPart, where
 * a derived sheet adds its dialogs. The parts share the static Root, which can be used only after
 * ShowGame has set it.
 */
namespace Journeys;

/// <summary>The screen of a battle without the battle: a ground for dialogs.</summary>
public abstract class BattleUISheet : GameSheet
{
    /// <summary>
    /// Null until the first ShowGame, in spite of its type, and replaced by each later one.
    /// </summary>
    protected static BattleSceneUI Root { get; private set; } = null!;

    protected sealed override IEnumerator ShowGame()
    {
        var sky = new SceneObject("Sky").Add<Camera>();
        (sky.Clear, sky.ClearColour) = (CameraClear.Colour, Colour.Parse("5D5480"));
        Root = SceneObjectAllocator.ResAllocate("Prefab/HUD/BattleRootUI")!.Require<BattleSceneUI>();
        // Done before ShowPart, so that popups made through UIManager find this root in its list.
        UIManager.I.FormScenes.Add(Root);
        Root.UICamEnable(true);
        yield return ShowPart();
    }

    protected abstract IEnumerator ShowPart();
}

/// <summary>The layouts of the message box, side by side.</summary>
public sealed class MessagesSheet : BattleUISheet
{
    public override (int Width, int Height) Size => (1960, 1130);

    protected override IEnumerator ShowPart()
    {
        // Shared by five of the six boxes. LABEL_BUYHASICON gets an array of its own with five
        // values: two of these texts, a number, an item category and a flag.
        var texts = new object[] { "Your bag holds 64 things.\nSell some, or make room.", "Room for 12 more costs 30 bars.", "The price grows each time." };
        (E_LABELSTYLE, object[], E_BUTTONSTYLE)[] boxes =
        [
            (E_LABELSTYLE.LABEL_CAPTION, texts, E_BUTTONSTYLE.BUTTON_OKONLY), (E_LABELSTYLE.LABEL_POINT, texts, E_BUTTONSTYLE.BUTTON_START),
            (E_LABELSTYLE.LABEL_BAN, texts, E_BUTTONSTYLE.BUTTON_WITHDRAWAL), (E_LABELSTYLE.LABEL_BUYHASICON, [texts[0], texts[2], 30, ItemSubCategory.Goldbar, true], E_BUTTONSTYLE.BUTTON_BUYCANCEL),
            (E_LABELSTYLE.LABEL_ONLY, texts, E_BUTTONSTYLE.BUTTON_PRICE), (E_LABELSTYLE.LABEL_ONLY, texts, E_BUTTONSTYLE.BUTTON_QUEST),
        ];
        foreach (var (i, (style, values, buttons)) in boxes.Index())
        {
            // Each box starts with the OK button; SetButtonStyle then puts in the buttons of its
            // own row.
            var box = UIManager.I.CreateLabelOnlyPopup("Bag", "", Root.popupPanel, E_BUTTONSTYLE.BUTTON_OKONLY, style)!;
            box.SetLabeStyle(style, values);
            box.SetButtonStyle(buttons, null, null);
            box.SetPriceButtonString(ItemSubCategory.Goldbar, 1230, "", false);
            box.Child("Veil")!.Owner.IsActive = false;
            box.Transform.LocalScale = new(0.62f, 0.62f, 1);
            // Three columns 416 apart, in two rows: box 0 lands at (-416, 130), box 4 at (0,
            // -130).
            box.Transform.LocalPosition = new((i % 3 - 1) * 416, i < 3 ? 130 : -130);
        }
        yield return Wait.RealSeconds(0.5f);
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
