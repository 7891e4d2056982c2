namespace Journeys;

public abstract class BoxSheet : ScreenSheet<ShopGatchyaPopup>
{
    /// <summary>The cards lie in its middle, and take a press as it does.</summary>
    public override string[] Meant => ["Veil: the button is covered"];

    public static List<vt_PlayerItem> Things(string text) =>
        RewardText.List(text).ConvertAll(entry => vt_PlayerItem.CreateItem(0, entry.Item.Id, entry.Count, isFirst: true)!);
}

/// <summary>A box from its fall to all that it held; the pictures on the way are its film.</summary>
public sealed class BoxOpeningSheet : BoxSheet
{
    public override IEnumerator Open()
    {
        ShopGatchyaPopup.Reveal(Things("2#1000;21021#1;502#2"), 14003, null);
        yield return Film(0.35f, 0.7f, 0.45f, 0.15f, 0.4f, 0.9f);
        Shown.ClickBg();
        yield return Film(0.6f, 1.2f);
        Shown.OnSkip();
    }

    private IEnumerator Film(params float[] pauses)
    {
        foreach (var pause in pauses)
        {
            yield return Unseen(Wait.Seconds(pause));
            yield return Wait.FrameEnd;
            Snap();
        }
    }
}

public sealed class BoxOfManySheet : BoxSheet
{
    public override IEnumerator Open()
    {
        var things = Things("21000#1;1001#1;21020#1;1302#1;1004#1;2201#1;21057#1;1006#1;1063#1;531#5;2#800");
        ShopGatchyaPopup.Reveal(things, 15001, null, l_Product.Find(101));
        Shown.OnSkip();
        yield break;
    }
}

public sealed class BoxAtAGlanceSheet : DialogSheet<ShopResultManyPopup>
{
    protected override void Ask()
    {
        Made().SetItemData(BoxSheet.Things("2#1000;21021#1;502#2;20007#3"));
    }
}
