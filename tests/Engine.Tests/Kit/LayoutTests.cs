namespace Engine.Tests;

/// <summary>Styles, docks, rows and columns, as templates write them.</summary>
public class LayoutTests : KitTest
{
    private const string Styles = """
        <styles>
          <colours gold="FFD873"/> <short Note="Mark.Text"/> <Label LineSpacing="3"/>
          <Label style="Body" Size="0 0" FontSize="18" Colour="gold 0.5"/>
          <Label style="Big" Style="Body" FontSize="30"/>
        </styles>
        """;

    private SceneObject shown = null!;

    [Fact]
    public void A_style_gives_what_the_template_does_not_say_and_a_use_has_the_last_word()
    {
        Show("""<use template="ui:Piece"> <Widget name="A" Dock="left 5"/> <Label name="B" Style="Big"/> </use>""", """
            <Widget Size="200 100">
              <Label name="A" Bold="true" FontSize="11" Style="Big" Note="hello" Size="20 20" Dock="right"/> <Label name="B" FontSize="9"/>
            </Widget>
            """);
        var a = Get<Label>("A");
        Assert.Equal((11, 3f, Colour.Parse("FFD873").WithAlpha(0.5f), "hello"),
            (a.FontSize, a.LineSpacing, a.Colour, a.Require<Mark>().Text));
        Assert.Equal(new Rect(-95, -10, 20, 20), AreaOf("A"));
        Assert.Equal(30, Get<Label>("B").FontSize);
    }

    [Theory]
    [InlineData("fill 10 top 30", -90, -40, 180, 60)]
    [InlineData("right 5 bottom", 75, -50, 20, 10)]
    [InlineData("screen wide top 6", -640, 344, 1280, 10)]
    public void A_dock_keeps_to_the_edges_that_it_names(string dock, float x, float y, float width, float height)
    {
        Show($"""<Widget Size="200 100"> <Widget name="A" Size="20 10" Dock="{dock}"/> </Widget>""");
        Assert.Equal(new Rect(x, y, width, height), AreaOf("A"));
    }

    [Fact]
    public void Labels_of_a_row_shrink_together_and_grow_again()
    {
        Show("""
            <Row Gap="4">
              <EvenText/>
              <Widget Size="80 20"> <Label name="Word" Size="80 20" Text="Bow"/> <Label name="Count" Size="80 20" Text="7"/> </Widget>
              <Widget Size="80 20"> <Label name="Word" Size="80 20" Text="Seven long days"/> </Widget>
            </Row>
            """);
        var words = shown.AllBelow<Label>();
        float[] Sizes() => [.. words.Select(static word => word.Layout.FontSize)];
        Assert.True(Sizes() is [< 20, 20, var longest] && longest == Sizes()[0]);
        words[0].Text = "Bag";
        Assert.Equal("Bag", words[0].Layout.Marked.Plain);
        words[2].Text = "Arrow";
        Host.Run();
        Assert.Equal([20f, 20, 20], Sizes());
        words[2].Text = "Seven long days";
        Host.Run();
        shown.Require<EvenText>().IsOn = false;
        Assert.Equal(20, Sizes()[0]);
    }

    [Fact]
    public void A_row_shares_its_room_anew_when_a_child_is_hidden_and_rests_otherwise()
    {
        Show("""
            <Row Size="300 60" Padding="10" Gap="5">
              <Widget name="A" Size="50 20"/>
              <Widget name="Rest" Size="0 0" Flex="1"> <Widget name="Docked" Dock="fill 2"/> </Widget>
              <Widget Size="30 20"/>
            </Row>
            """);
        Assert.Equal((new Rect(-140, -10, 50, 20), new Rect(-85, -20, 190, 40)), (AreaOf("A"), AreaOf("Rest")));
        Get<Widget>("A").Owner.IsActive = false;
        Host.Run();
        Assert.Equal(new Rect(-138, -18, 241, 36), AreaOf("Docked"));
        var before = shown.Require<Row>().Arrangements;
        Host.Run(5);
        Assert.Equal(before, shown.Require<Row>().Arrangements);
    }

    [Fact]
    public void A_docked_column_grows_with_a_text_deep_inside_it()
    {
        Show("""
            <Widget Size="600 600">
              <Column name="Card" Size="200 0" Padding="10" Dock="bottom">
                <Row> <Label name="Key" Style="Body" Text="Key"/> <Label name="Text" Style="Body" Flex="1" Text="short"/> </Row>
                <Widget name="Foot" Size="0 20"/>
              </Column>
            </Widget>
            """);
        var before = AreaOf("Text");
        Get<Label>("Text").Text = "many more words than fit on a single line of this card";
        Host.Run();
        var text = AreaOf("Text");
        Assert.True(text.Height > before.Height * 2);
        Assert.Equal((AreaOf("Key").Right, 90f, -270f), (text.X, text.Right, text.Y));
        Assert.Equal((new Rect(-100, -300, 200, text.Height + 40), new Rect(-90, -290, 180, 20)), (AreaOf("Card"), AreaOf("Foot")));
    }

    [Fact]
    public void Attributes_of_a_use_reach_the_first_that_has_them_or_the_one_that_they_name()
    {
        Show("""<use template="ui:Piece" Size="90 40" FontSize="7" Style="Big" Note="first" B.Text="second"/>""", """
            <Label Size="10 10" name="A"> <Label name="B"/> </Label>
            """);
        var a = Get<Label>("A");
        Assert.Equal((new Vec2(90, 40), 7, "first", "", "second"),
            (a.Size, a.FontSize, a.Require<Mark>().Text, a.Text, Get<Label>("B").Text));
    }

    [Theory]
    [InlineData("""<Label Style="Bigg"/>""", "no style 'Bigg'; there are Body, Big")]
    [InlineData("""<Label Colour="glod"/>""", "'glod' is no colour")]
    [InlineData("""<Label Dock="middle 3"/>""", "'middle' is none of")]
    [InlineData("""<use template="ui:Piece" Titel.Text="a"/>""", "no object 'Titel'")]
    [InlineData("""<use template="ui:Piece" FontSize="3"/>""", "nothing in the template has a field 'FontSize'")]
    [InlineData("""<use template="ui:Piece"> <object name="Bdoy" Gap="3"/> </use>""", "has an object 'Bdoy'")]
    [InlineData("""<use template="ui:Piece"> <object name="Body"> <Label/> </object> </use>""", "would lie on a row or column")]
    public void A_slip_of_the_pen_is_told(string xml, string told) =>
        Assert.Contains(told, Assert.Throws<EngineException>(() => Show(xml, """<Widget> <Row name="Body"/> </Widget>""")).Message);

    [Fact]
    public void Tabs_are_a_group_with_their_siblings_only()
    {
        const string Tabs = """<Row> <Widget> <Toggle Group="-1" Value="true"/> </Widget> <Widget> <Toggle Group="-1"/> </Widget> </Row>""";
        Show($"<Column> {Tabs} {Tabs} </Column>");
        var tabs = shown.AllBelow<Toggle>();
        tabs[1].OnClick();
        Assert.Equal([false, true, true, false], tabs.Select(tab => tab.Value));
    }

    [Fact]
    public void Labels_without_a_font_follow_the_defaults_even_while_hidden()
    {
        Show("""<Row> <Label Text="a ئۇ"/> <Label Text="a ئۇ" active="false"/> </Row>""");
        var labels = shown.AllBelow<Label>(true);
        Assert.Equal([false, false], labels.Select(label => label.Layout.Lines[0].Text.RightToLeft));
        Label.SetDefaults(null, true);
        Assert.Equal([true, true], labels.Select(label => label.Layout.Lines[0].Text.RightToLeft));
        labels[0].Text = "10:30";
        Assert.False(labels[0].Layout.Lines[0].Text.RightToLeft);
    }

    [Fact]
    public void A_text_of_several_lines_begins_where_the_language_does()
    {
        Show("""
            <Row>
              <Label Size="100 0" Text="ئۇ"/> <Label Size="100 0" Text="ئۇ ئۇ ئۇ ئۇ ئۇ ئۇ ئۇ ئۇ ئۇ ئۇ ئۇ"/>
              <Label Size="100 0" Text="Draw the bow, and let go"/>
            </Row>
            """);
        Label.SetDefaults(null, true);
        Assert.Equal([true, false, true], shown.AllBelow<Label>().Select(label => label.LineAreas.First().X - label.Area.X < 1));
    }

    private void Show(string main, string piece = "<object/>")
    {
        World.Current.Content.Add(TextBundle.Open("builtin", ("Styles.xml", Styles)), true);
        shown = TextBundle.Open("ui", ("Main.xml", main), ("Piece.xml", piece)).Load<Template>("Main")!.Copy(Root.Transform);
        Host.Run();
    }

    private T Get<T>(string name) where T : Component => shown.AllBelow<T>().First(c => c.Owner.Name == name);

    private Rect AreaOf(string name) =>
        Get<Widget>(name).Corners is var c ? new Rect(c[0].X, c[0].Y, c[2].X - c[0].X, c[2].Y - c[0].Y) : default;
}
