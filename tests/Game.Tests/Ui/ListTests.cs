/*
 * Exercises lists that show many entries with few rows, chiefly UIDraggablePanel2. Show builds a
 * list whose callback notes in filledWith which entry each row was last given; a test then
 * scrolls, jumps or refills, and AssertViewIsFilled compares those notes with the places of the
 * rows. Expected numbers follow from cells of 100 units and the size of the view. Host.Run lets
 * movement settle before places are read. The last tests apply the same idea to a left list, a
 * plain grid and a plain column.
 */
namespace Game.Tests.Ui;

public sealed class ListTests : PieceTest
{
    /// <summary>
    /// Keyed by row widget, so reuse overwrites the entry, and the count tells how many different
    /// rows were ever filled.
    /// </summary>
    private readonly Dictionary<Widget, int> filledWith = [];
    private UIDraggablePanel2 list = null!;

    /// <summary>
    /// Needs at least one row, since an empty list has no head or tail.
    /// </summary>
    private (int, int) Entries => (list.Head!.Index, list.Tail!.Index);

    [Fact]
    public void AGridHasOneLineMoreThanItShowsAndTellsOfItsEnds()
    {
        Show("""Size="318 400" LineCount="3" """, 0);
        var told = new List<string>();
        list.Init(100, (_, _) => { }, head => told.Add($"head {head}"), tail => told.Add($"tail {tail}"));
        // Three columns and four visible lines plus one spare make 15 entries, 0 to 14.
        Assert.Equal((0, 14), Entries);
        list.MoveRelative(new(0, 250));
        // 250 units hide two whole lines, so the head is 2 × 3 = 6. Going back by 100 leaves one
        // line hidden and the head at 3.
        Assert.Equal((6, 20), Entries);
        list.MoveRelative(new(0, -100));
        // The tail is told on the way down and the head on the way up; the first filling tells
        // neither.
        Assert.Equal(["tail 20", "head 3"], told);
    }

    [Theory]
    [InlineData(5, 4, 5)]
    [InlineData(0, 0, 0)]
    [InlineData(-3, 0, 0)]
    [InlineData(50, 0, 0)]
    [InlineData(49, 44, 45)]
    public void AJumpPutsItsLineOnTopWithoutAGapAtTheEnd(int line, int head, int top)
    {
        Show("""Size="318 500" """, 50);
        list.StartSetPosition(line);
        Host.Run(30);
        Assert.Equal(((head, head + 5), top), (Entries, list.OffsetToIndex()));
    }

    [Fact]
    public void TenThousandEntriesScrollByWheelDragAndBarInTheSameSixRows()
    {
        Show("""Size="318 500" """, 10_000);
        Host.Run();
        var reached = 0;
        // Each action is run in turn, so the row to drag is worked out from the head of that
        // moment and is in view.
        Action[] moves =
        [
            () => Host.Roll("List/item index:2", -5),
            () => Host.Drag($"List/item index:{list.Head!.Index + 3}/Buy", new(0, 200)),
            () => Host.Drag("Frame/ScrollBar", new(0, -60)),
            () => Host.Drag("Frame/ScrollBar", new(0, -300)),
        ];
        foreach (var move in moves)
        {
            move();
            Host.Run(90);
            Assert.True(list.Head!.Index > reached);
            reached = list.Head.Index;
            AssertViewIsFilled();
        }
        // The last pull of the bar reaches the end, and six widgets in all have served 10,000
        // entries.
        Assert.Equal((9_999, 6, 6), (list.Tail!.Index, list.AllBelow<UIScrollListBase>().Length, filledWith.Count));
    }

    [Theory]
    [InlineData("""Size="318 450" LineCount="3" """)]
    [InlineData("""Size="468 200" LineCount="2" Arrangement="Horizontal" """)]
    public void WhereverTheBarLeapsEveryCellInViewHasItsRow(string how)
    {
        // 101 divides by neither 3 nor 2, so the last line is only partly filled.
        Show(how, 101);
        foreach (var share in new[] { 1, 0.97f, 0.02f, 0.5f, 0.49f, 1, 0 })
        {
            // The share is given for both axes, which lets one loop serve vertical and horizontal
            // lists.
            list.SetDragAmount(share, share);
            AssertViewIsFilled();
        }
    }

    [Fact]
    public void RefillingKeepsThePlaceAndAShorterListComesBackIntoView()
    {
        Show("""Size="318 500" """, 50);
        list.StartSetPosition(30);
        // Without a count the list is filled again in place.
        list.Refill();
        Assert.Equal(30, list.OffsetToIndex());
        // The count is lowered before the row is removed, so that the remaining rows are filled
        // for 49 entries.
        list.ItemCount--;
        list.RemoveItem(list.ItemList[2]);
        AssertViewIsFilled();
        list.Refill(3);
        Host.Run(60);
        // Three rows fit into the view: the place returns to 0 and the bar is hidden, but the sign
        // for an empty list appears only at zero entries.
        Assert.Equal(((0, 2), 0, false, false), (Entries, list.OffsetToIndex(), list.Empty!.IsActive, list.Bar!.Owner.IsActive));
        list.Refill(0);
        Assert.Equal((0, true), (list.ItemList.Count, list.Empty.IsActive));
    }

    [Theory]
    [InlineData(100, 10, 10)]
    [InlineData(36, 10, 7)]
    [InlineData(2, 10, 0)]
    public void ARememberedLineIsFoundAgainAsFarAsTheListReaches(int count, int line, int top)
    {
        Show("""Size="318 500" LineCount="3" """, count);
        list.RelocateWithStep(line, count);
        Host.Run(30);
        Assert.Equal(top, list.OffsetToIndex());
        AssertViewIsFilled();
        list.RelocateWithSeq(14);
        Assert.Equal(Math.Min(top, 4), list.OffsetToIndex());
        AssertViewIsFilled();
    }

    [Fact]
    public void ArrowsTurnThePagesAndStopAtBothEnds()
    {
        Show("""Size="118 100" Arrangement="Horizontal" """, 4);
        var centre = list.Owner.Add<CentreOnChild>();
        // Select is lazy, so the arrows are pressed one after another while ToList reads the
        // results.
        var seen = "<>>>><".Select(arrow =>
        {
            if (arrow == '<') list.MoveItemLeft();
            else list.MoveItemRight();
            centre.Centre();
            Host.Run(30);
            return filledWith[centre.Centred!.Require<Widget>()];
        });
        // The view is one cell wide. The first left arrow stays at 0 and the fourth right arrow
        // stays at 3.
        Assert.Equal([0, 1, 2, 3, 3, 2], seen.ToList());
    }

    [Fact]
    public void ACentredListStaysCentredWhileItIsShort()
    {
        Show("""Size="518 100" Arrangement="Horizontal" """, 2);
        var told = 0;
        list.CenterSetting(() => told++);
        foreach (var (count, room) in new[] { (2, 150), (3, 100), (9, 0) })
        {
            // The first round keeps the two entries already shown, so it checks the centring done
            // by CenterSetting itself.
            if (count != list.ItemCount) list.Refill(count);
            Host.Run(30);
            // Room is the gap left of the first cell, taken from its centre less half a cell. Two
            // cells in 500 units leave 300, or 150 on each side; nine overfill the view and leave
            // none.
            Assert.Equal(room, list.Head!.Target.Transform.LocalPosition.X - 50 - list.Panel.Clip!.Value.X - list.Panel.ClipOffset.X, 0.5);
        }
        Assert.Equal(1, told);
    }

    [Fact]
    public void OneTallRowScrollsAsFarAsItsWidgetsReachAndGivesWayToTheNext()
    {
        Show("""Size="318 400" """, 20);
        foreach (var height in new[] { 1000, 700 })
        {
            var page = new SceneObject("Page").Add<Widget>();
            page.Owner.Add<UIScrollListBase>();
            (list.CellHeight, list.BoundFlag) = (600, true);
            // The page gets its height only while being filled, and it differs from CellHeight.
            list.InitDynamicTemplatePrefab(page.Owner, (_, _) => page.Size = new(300, height));
            list.ResetPosition();
            Host.Run(30);
            var top = list.Panel.ClipOffset.Y;
            list.SetDragAmount(1, 1);
            // The way to the end is the page's height less the 400 in view: 600, then 300. Going
            // by the cell height of 600 would give 200.
            Assert.Equal(height - 400, top - list.Panel.ClipOffset.Y, 0.5);
            Assert.Same(page.Owner, Assert.Single(list.AllBelow<UIScrollListBase>()).Owner);
        }
    }

    [Fact]
    public void AListThatIsFilledWhileHiddenKnowsItsSizeAndFollowsTheWindow()
    {
        Show("""Dock="screen fill" AsManyAsFit="true" active="false" """, 500);
        Assert.Equal(12 * 9, list.ItemList.Count);
        list.Transform.Parent!.Owner.IsActive = true;
        Window.Resize(1600, 720, false);
        Host.Run(3);
        // 1600 less 18 for the bar holds 15 columns. A height of 720 touches eight lines, and one
        // spare makes nine.
        Assert.Equal(15 * 9, list.ItemList.Count);
    }

    [Fact]
    public void AnEntryThatCannotBeShownCostsNoOther()
    {
        Show("""Size="318 500" """, 0);
        // Announces the failure before the filling that causes it.
        Host.Expect("no such item");
        // The throw comes before the assignment, so entry 2 is never noted and its row stays
        // hidden.
        list.Fill<Widget>(50, (row, i) => filledWith[row] = i != 2 ? i : throw new InvalidOperationException("no such item"));
        var shown = list.ItemList.Where(row => row.Target.IsActive);
        Assert.Equal([0, 1, 3, 4, 5], shown.Select(row => filledWith[row.Target.Require<Widget>()]));
        list.StartSetPosition(10);
        AssertViewIsFilled();
        // The row that failed is used for another entry after the jump and must be visible again.
        Assert.All(list.ItemList, row => Assert.True(row.Target.IsActive));
    }

    [Fact]
    public void RowsThatAppearOneByOneTakeTouchesAfterTheLast()
    {
        Show("""Size="318 500" IntervalDisplayItems="0.2" """, 3);
        Host.Run(8);
        Assert.Equal([true, true, false], list.ItemList.Select(row => row.Target.IsActive));
        // No row takes touches while others are still to appear.
        Assert.DoesNotContain(list.ItemList, row => row.ScrollList!.ScrollBoxCollider!.IsOn);
        Host.Run(12);
        Assert.All(list.ItemList, row => Assert.True(row.Target.IsActive && row.ScrollList!.ScrollBoxCollider!.IsOn));
    }

    [Fact]
    public void TheChoiceOfALeftListStaysWithItsEntryWhileRowsAreUsedAgain()
    {
        var dialog = Make<PlainChoices>("""
            <object>
              <PlainChoices/> <use template="commonui:List" name="scrollView" Size="300 200" TemplatePrefab="commonui:LeftListRow"/>
            </object>
            """);
        list = dialog.scrollView;
        list.Fill<LeftListItem>(40, (row, i) => row.SetItemInfo(dialog, $"{i}", false));
        Host.Run();
        Host.Press("List/item index:1");
        list.StartSetPosition(21);
        // The row that was pressed now shows another entry and must lose its mark. Back at the
        // top, entry 1 has it again, so the choice belongs to the entry.
        Assert.Empty(Chosen());
        list.ResetPosition();
        Assert.Equal(["1"], Chosen());
        Host.Run();
        Host.Press("List/item index:2");
        Assert.Equal(["2"], Chosen());

        IEnumerable<string> Chosen() => list.Rows<LeftListItem>().Where(row => row.SelectSprite.Owner.IsActive).Select(row => row.title);
    }

    [Fact]
    public void PlacesOfAPlainGridTakeTheObjectsAboutTheView()
    {
        var grid = Make<InfinityScView>("""
            <object>
              <Panel Clip="-200 -150 400 300"/> <ScrollView/> <InfinityScView name="Grid"/> <Widget name="Entry" active="false"/>
            </object>
            """);
        var entries = Enumerable.Range(0, 20).Select(_ => Host.Find("Piece/Entry").Copy()).ToList();
        // The template is inactive, so the copies are switched on for the grid to show.
        entries.ForEach(entry => entry.IsActive = true);
        grid.ItemUpdate(entries);
        // The view is 300 high about 0, so the first centre is at 150 - 50 = 100. Six places cover
        // the three in view and three more.
        Assert.Equal([100, 0, -100, -200, -300, -400], grid.Transform.Children.Select(place => place.LocalPosition.Y));
        grid.Above<ScrollView>()!.MoveRelative(new(0, 1000));
        // Moving by ten places puts entry 10 on top, with two entries kept above the view and one
        // below it.
        Assert.Equal([8, 9, 10, 11, 12, 13], Enumerable.Range(0, 20).Where(i => entries[i].InScene));
        Assert.Equal(new Vec3(0, 100), entries[10].Transform.Position - Root.popupPanel.Position);
    }

    [Fact]
    public void APlainColumnKeepsItsEndsAndUsesTheRowsBetweenThemAgain()
    {
        var column = Make<AdvenceListContent>("""
            <object>
              <Panel Clip="0 0 400 450"/> <ScrollView/>
              <AdvenceListContent name="Column"> <Widget name="item" active="false"> <BaseListItem/> </Widget> </AdvenceListContent>
            </object>
            """);
        column.setData([.. Enumerable.Range(0, 30).Cast<object>()]);
        // Ten rows from the start and the last one. After the jump nine rows hold 13 to 21, while
        // 0 and 29 keep theirs.
        Assert.Equal([.. Enumerable.Range(0, 10), 29], column.getItemList().Select(row => row.itemIndex));
        column.index = 15;
        Host.Run(2);
        // Sorted, because reused rows no longer stand in the order of their entries.
        Assert.Equal([0, .. Enumerable.Range(13, 9), 29], column.getItemList().Select(row => row.itemIndex).Order());
    }

    /// <summary>Cells of 100 × 100; the frame's bar takes 18 of its width.</summary>
    private void Show(string how, int count)
    {
        // The markup sets gap and softness to zero, which keeps each cell at an exact multiple of
        // 100. The added attributes decide the size, direction and number of lines.
        list = Make<UIDraggablePanel2>($"""
            <use template="commonui:List" name="Frame" {how} Gap="0" Softness="0 0" TemplatePrefab="Cell">
              <Panel name="List" Dock="fill right 18">
                <Widget name="Cell" active="false">
                  <UIScrollListBase/> <BoxCollider/> <Widget name="Buy" pos="35 0" Size="20 20"> <BoxCollider/> <Button/> </Widget>
                </Widget>
              </Panel>
            </use>
            """);
        list.Fill<Widget>(count, (row, i) => filledWith[row] = i);
    }

    /// <summary>
    /// Needs a list that is not empty, with cells of 100 and the rows filled through filledWith.
    /// </summary>
    private void AssertViewIsFilled()
    {
        var (clip, offset) = (list.Panel.Clip!.Value, list.Panel.ClipOffset);
        var isVertical = list.Arrangement == UIDraggablePanel2.EArrangement.Vertical;
        // Scrolling down makes the vertical offset negative, so its sign is turned to measure from
        // the start in both directions.
        var (from, length) = isVertical ? (-offset.Y, clip.Height) : (offset.X, clip.Width);
        Assert.InRange(list.Head!.Index, 0, (int)((from + 0.5f) / 100) * list.LineCount);
        var needed = ((int)((from + length - 0.5f) / 100) + 1) * list.LineCount;
        Assert.InRange(list.Tail!.Index + 1, Math.Min(list.ItemCount, needed), list.ItemCount);
        foreach (var row in list.ItemList)
        {
            var place = row.Target.Transform.LocalPosition;
            Assert.Equal(row.Index, filledWith[row.Target.Require<Widget>()]);
            Assert.Equal(row.Index / list.LineCount * 100 + 50, isVertical ? clip.Top - place.Y : place.X - clip.X);
        }
    }
}

/// <summary>
/// Adds nothing to its base; the markup of the left list test names it, so the two names must
/// agree.
/// </summary>
public sealed class PlainChoices : BaseLeftListDialog;
