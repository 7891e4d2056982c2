/*
 * Fills screens made of ready templates with sample data. Each sheet gives its markup in Template;
 * FrameSheet packs and copies it, then calls Fill, which looks up parts by name and sets their
 * content. Lists take a row count and a callback that fills the row for an index. The names in the
 * markup and those in Fill must therefore agree, or the lookup fails.
 */
using Game.Tests.Balance;

namespace Journeys;

/// <summary>The example that content/templates/README.md teaches with, far down a long list.</summary>
public sealed class FrameExampleSheet : FrameSheet
{
    private static readonly string[] Names = ["Ilse", "Corvin", "Maren", "Tova", "Joris"];

    /// <summary>
    /// Splitting at the fences leaves the first code block at index 1, still headed by its
    /// language, which the range cuts off: "text```xml&lt;a/&gt;```" gives "&lt;a/&gt;". The first
    /// fenced block of the README must therefore stay the xml example.
    /// </summary>
    protected override string Template =>
        File.ReadAllText(Path.Combine(ContentTables.Content, "templates/README.md")).Split("```")[1]["xml".Length..];

    protected override void Fill()
    {
        var list = Screen.Require<RidersForm>().Riders!;
        list.Fill<Widget>(10_000, (row, i) =>
        {
            Part<Label>(row, "Title").Text = $"{i + 1}. {Names[i % Names.Length]}";
            // One level less for every 200 rows: row 0 shows 60, row 4000 shows 40, and the last,
            // 9999, shows 60 - 49 = 11.
            Part<Label>(row, "Detail").Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, 60 - i / 200);
            // The value stays positive to the end: row 9999 has 98450 - 69993 = 28,457.
            Part<Label>(row, "Value").Text = $"{98450 - i * 7:N0}";
            // Both pictures are set outright, so a row object that is filled again for another
            // index does not keep the highlight.
            row.Require<Sprite>().Picture = i == 4002 ? "row_on" : "row";
        });
        // Starts two rows before the highlighted one at index 4002, so that it comes into view.
        list.StartSetPosition(4000);
        // The search is narrowed to "Level" first, since the rows of the list have a part called
        // "Value" too.
        Part<Label>(Part<Widget>("Level"), "Value").Text = "3,276";
    }
}

/// <summary>Tabs at the side, rewards in a list, and a card with a price.</summary>
public class FramesSheet : FrameSheet
{
    /// <summary>
    /// Fill finds the list, the two prices and the countdown by name, so "Riders", "Dear" and "Buy"
    /// cannot be renamed here alone. RidersForm must be in the tree for the Clicked binding to have
    /// its target.
    /// </summary>
    protected override string Template => """
        <use template="commonui:TitledScreen" Title.TextId="TopBar_Shop">
          <RidersForm/>
          <Widget name="Bar"> <use template="commonui:Currency" Text="12,450"/> </Widget>
          <Widget name="Body">
            <use template="commonui:SideTabs">
              <Widget name="Tabs">
                <use template="commonui:SideTab" TextId="TopBar_PveChapter" Icon.Picture="icon_campaign" Value="true"/>
                <use template="commonui:SideTab" TextId="TopBar_Arena" Icon.Picture="icon_arena"> <object name="New" active="true"/> </use>
                <use template="commonui:SideTab" TextId="TopBar_Raid" Icon.Picture="icon_raid"/>
              </Widget>
              <Widget name="Page">
                <use template="commonui:SectionHead" TextId="ResultNext"> <use template="commonui:TimeLeft"/> </use>
                <use template="commonui:List" name="Riders" TemplatePrefab="commonui:RewardRow"/>
              </Widget>
            </use>
            <Column Style="Card" Size="300 0">
              <use template="commonui:SectionHead" TextId="BattlePass"/>
              <Label Style="Body" Colour="soft" TextId="AdviceHead"/>
              <Column Style="Inset">
                <use template="commonui:KeyValue" Key.TextId="ResultVictory" Value.Text="+400"/>
                <use template="commonui:KeyValue" Key.TextId="ResultSpoils" Value.Text="+3" Value.Colour="gold"/>
              </Column>
              <Row Flex="1" Justify="Centre"> <use template="commonui:Price" name="Dear"/> </Row>
              <use template="commonui:ButtonPrice" name="Buy" Size="0 76" Clicked="RidersForm.OnFight"/>
            </Column>
          </Widget>
        </use>
        """;

    protected override void Fill()
    {
        var stages = l_Stage.List.FindAll(stage => stage.ChapterId == 1);
        // One item for each asset name, so no two slots show the same picture. Rows take every
        // ninth, so the list must hold more than 9 * (stages - 1) entries: ten stages reach index
        // 81.
        var gifts = l_Item.List.DistinctBy(item => item.AssetName).ToList();
        Part<UIDraggablePanel2>("Riders").Fill<Widget>(stages.Count, (row, i) =>
        {
            // Gives 3, 3, 2, 1 and then 0 for the rows from the top, so that full, partial and
            // empty bars all appear.
            var done = Math.Clamp(4 - i, 0, 3);
            Part<CardSlot>(row, "Slot").Show(gifts[i * 9].Id, 1);
            Part<Label>(row, "Title").Text = LocalSwitch.GetLocalStageMessage(stages[i].Id).Name;
            Part<Label>(row, "Detail").Text = LocalSwitch.GetLocalMonsterName(stages[i].MonsterId).Name;
            (Part<Slider>(row, "Bar").Value, Part<Label>(row, "Count").Text) = (done / 3f, $"{done} / 3");
            // Row 0 is already claimed and hides its button; row 1 is complete and can be claimed;
            // from row 2 on the button shows but is off.
            var claim = Part<Button>(row, "Claim");
            (claim.Owner.IsActive, claim.IsOn, Part<Row>(row, "Claimed").Owner.IsActive) = (i > 0, done == 3, i == 0);
            // Does nothing when pressed, but keeps the button from being without a handler.
            claim.Clicked.Set(() => { });
        });
        // 27.4 hours is one day, 3 hours and 24 minutes, so the countdown starts with more than a
        // day left.
        Part<Countdown>("Time").Run(TimeSpan.FromHours(27.4));
        Part<PriceView>("Buy").Show(ItemSubCategory.Goldbar, 120, 150);
        Part<PriceView>("Dear").Show(ItemSubCategory.Gold, 2_500_000);
    }
}

/// <summary>Tabs on top, and as many cards in a line as the window has room for; the lobby's bar is left out.</summary>
public class FrameGridSheet : FrameSheet
{
    /// <summary>
    /// The row template is not a ready one here: "Cell" is declared inside the list itself and
    /// named by TemplatePrefab. It is inactive, so the pattern does not show as a card of its own.
    /// </summary>
    protected override string Template => """
        <use template="commonui:Screen">
          <Widget name="Body">
            <use template="commonui:TopTabs">
              <Widget name="Tabs">
                <use template="commonui:Tab" TextId="ButtonInven" Value="true"/>
                <use template="commonui:Tab" TextId="TopBar_Shop"> <object name="New" active="true"/> </use>
                <use template="commonui:Tab" TextId="Exchange"/>
              </Widget>
              <Widget name="Page">
                <use template="commonui:List" name="Things" AsManyAsFit="true" TemplatePrefab="Cell">
                  <object name="List">
                    <Widget name="Cell" Size="110 110" active="false"> <UIScrollListBase/> <CardSlot/> </Widget>
                  </object>
                </use>
              </Widget>
            </use>
            <Column Style="Card" Size="360 0"> <use template="commonui:NeedsServer"/> </Column>
          </Widget>
        </use>
        """;

    /// <summary>
    /// A subclass may lower this, as the empty sheet does with 0, but not raise it: the row
    /// callback uses the index directly on l_Item.List.
    /// </summary>
    protected virtual int Count => l_Item.List.Count;

    protected override void Fill() => Part<UIDraggablePanel2>("Things").Fill<CardSlot>(Count, (slot, i) => slot.Show(l_Item.List[i].Id, 1));
}

public sealed class FrameEmptySheet : FrameGridSheet
{
    protected override int Count => 0;
}

/// <summary>A bag of 500 things with their marks, as broad as the window.</summary>
public sealed class FrameBagSheet : FrameSheet
{
    private UIDraggablePanel2 Bag => Part<UIDraggablePanel2>("Things");

    protected override string Template => """
        <use template="commonui:TitledScreen" Title.TextId="ButtonInven">
          <Widget name="Body">
            <Column Style="Card" Flex="1">
              <use template="commonui:List" name="Things" AsManyAsFit="true" TemplatePrefab="commonui:ItemCardSmall"/>
            </Column>
          </Widget>
        </use>
        """;

    protected override void Fill()
    {
        // Steps of seven spread the things over the item table, and the remainder wraps them
        // round: with 300 items, thing 50 takes index 350 % 300 = 50. ToList makes them once, so a
        // card filled again gets the same item.
        var things = Enumerable.Range(0, 500)
            .Select(i => vt_PlayerItem.CreateItem(0, l_Item.List[i * 7 % l_Item.List.Count].Id, 1 + i % 3, isFirst: true)!).ToList();
        Bag.Fill<ItemCard>(things.Count, (card, i) =>
        {
            card.UpdateItem(ItemCard.ItemCardSize.Small, things[i]);
            // Each mark is set for both outcomes, so a reused card loses the marks of its former
            // item; -1 stands for no preset. Thing 0 has all three marks, and the next to do so is
            // 7 * 5 * 11 = 385.
            card.NewActive(i % 7 == 0);
            card.LockActive(i % 5 == 0);
            card.PresetActive(i % 11 == 0 ? 0 : -1);
        });
    }
}

/// <summary>A dialog that is as high as its content.</summary>
public sealed class FramePopupSheet : FrameSheet
{
    protected override string Template => """
        <use template="commonui:Popup" Title.TextId="TopBar_Shop" Close.Clicked="RidersForm.OnFight">
          <RidersForm/>
          <Widget name="Body">
            <Label Style="Message" Align="Centre" TextId="AdviceHead"/>
            <Column Style="Inset">
              <use template="commonui:KeyValue" Key.TextId="ResultVictory" Value.Text="+400"/>
              <use template="commonui:KeyValue" Key.TextId="ResultSpoils" Value.Text="+3"/>
            </Column>
          </Widget>
          <Widget name="Buttons">
            <use template="commonui:ButtonQuiet" Size="220 76" TextId="170" Clicked="RidersForm.OnFight"/>
            <use template="commonui:ButtonPrice" name="Buy" Clicked="RidersForm.OnFight"/>
          </Widget>
        </use>
        """;

    protected override void Fill() => Part<PriceView>("Buy").Show(ItemSubCategory.Gold, 9_000_000);
}

/// <summary>A dialog with choices at its left, and a long page.</summary>
public sealed class FrameChoicesSheet : FrameSheet
{
    /// <summary>
    /// The list bears the name of the dialog's scrollView field, through which Fill reaches it, and
    /// ChoicesDialog is the component that Fill requires on the screen.
    /// </summary>
    protected override string Template => """
        <use template="commonui:Popup" Title.TextId="TopBar_PveChapter" Frame.Size="960 580">
          <ChoicesDialog/>
          <Widget name="Body">
            <Row Flex="1" Gap="8">
              <use template="commonui:List" name="scrollView" Flex="0" Size="300 0" TemplatePrefab="commonui:LeftListRow"/>
              <Column Style="Inset" Flex="1" Padding="24 20 14 20">
                <use template="commonui:ScrollList" name="Page">
                  <Widget name="Content"> <Label name="Story" Style="Message"/> </Widget>
                </use>
              </Column>
            </Row>
          </Widget>
        </use>
        """;

    protected override void Fill()
    {
        var dialog = Screen.Require<ChoicesDialog>();
        dialog.scrollView.Fill<LeftListItem>(10, (row, i) => row.SetItemInfo(dialog, LocalSwitch.GetLocalStageMessage(i + 1).Name, i < 2));
        // Rows are read after Fill has made them; the clicks below need at least three.
        var rows = dialog.scrollView.Rows<LeftListItem>().ToArray();
        rows[0].ClickItem();
        // The second click moves the choice from the first row to the third, so the picture also
        // shows that the first has let go.
        rows[2].ClickItem();
        dialog.StartRoutine(rows[2].PlayAni());
        // The second argument of Range is a count, so this joins the scenarios of stages 3 to 10,
        // enough text to need scrolling.
        Part<Label>("Story").Text = string.Join("\n\n", Enumerable.Range(3, 8).Select(id => LocalSwitch.GetLocalStageMessage(id).Scenario));
        // Comes after the text, whose length decides how far the page can scroll.
        Part<ScrollView>("Page").ResetPosition();
    }
}

/// <summary>
/// Adds nothing to its base; it gives the markup a concrete type to name.
/// </summary>
public sealed class ChoicesDialog : BaseLeftListDialog;
