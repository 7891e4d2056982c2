/*
 * Checks how templates and scenes written as XML become objects with filled fields. The components
 * declared first are what the XML names, each field standing for one kind of value or reference.
 * Most tests pass their text to Load, which opens it as a bundle named "ui" and returns the
 * template Main. Faults and empty fields go to one collector, set in the constructor before
 * anything is loaded, so a test can check both the result and the complaints.
 */
using ContentBuild;

namespace Engine.Tests;

public enum Rank { Common, Hero }

/// <summary>
/// Marks a plain class whose fields may be written in XML, as Limits in Shelf is.
/// </summary>
[Filled]
public class Span
{
    public int Min, Max;
}

public class Shelf : Component
{
    public int MaxCount;
    public Rank Rank;
    public Colour Tint;
    public SceneObject? RowTemplate;
    public List<Mark> PriceMarks;
    public Span Limits;
    public Curve OpenCurve;
    public Mark CountMark;
    /// <summary>
    /// Collects the children named Star0, Star1 and so on, without being mentioned in the XML.
    /// </summary>
    public List<Mark> Star = [];
    public string Title;
    /// <summary>
    /// Has no match in the first test's XML, and so is the field reported as empty there.
    /// </summary>
    public Transform Gone;
    /// <summary>
    /// Private, so it is filled only because of the attribute; the object it finds is named
    /// "Hidden", without the underscore and with a capital.
    /// </summary>
    [Filled] private Mark? _hidden;
    public Mark? Hidden => _hidden;

    /// <summary>
    /// Keeps the argument of each call in order, so a test sees which handlers ran and on which
    /// copy.
    /// </summary>
    public readonly List<bool> Sold = [];
    public void OnSell(bool all) => Sold.Add(all);
}

public class Mark : Component
{
    public string Text = "?";
    public Vec2 Size;
}

public class Press : Component
{
    public readonly Handlers Clicked = new();
}

/// <summary>Templates as text, through a real bundle.</summary>
public class TemplateTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Collected collected = new();

    /// <summary>
    /// The field initializers run first, so the host has already set up the world whose collector
    /// is replaced here.
    /// </summary>
    public TemplateTests() => World.Current.Content.Events = collected;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Fields_take_values_references_and_children_of_their_name()
    {
        var shelf = Load("""
            <object name="Shop">
              <Shelf MaxCount="99" Rank="Hero" Tint="FF000080" RowTemplate="ui:Row">
                <PriceMarks> <v>Row1/Price</v> <v>Row2/Price</v> </PriceMarks>
                <Limits Min="1" Max="20"/>
                <OpenCurve keys="0 0; 0.5 2"/>
              </Shelf>
              <object name="Row1" pos="0 40"> <Mark name="Price" Text="one"/> </object>
              <object name="Row2"> <object name="Price"> <Mark Text="two" Size="300 40"/> </object> </object>
              <object name="Deep"> <Mark name="countMark"/> <Mark name="Hidden"/> </object>
              <Mark name="Star0"/> <Mark name="Star1"/>
            </object>
            """, ("Row.xml", """<Mark name="Row" Text="row"/>""")).Copy().Require<Shelf>();

        Assert.Empty(collected.Faults);
        // The last two digits of FF000080 are the opacity: 0x80 is 128, and 128 / 255 rounds to
        // 0.5.
        Assert.Equal((99, Rank.Hero, 1f, 0.5f), (shelf.MaxCount, shelf.Rank, shelf.Tint.R, MathF.Round(shelf.Tint.A, 2)));
        Assert.Equal(["one", "two"], shelf.PriceMarks.Select(m => m.Text));
        Assert.Equal(new Vec2(300, 40), shelf.PriceMarks[1].Size);
        Assert.Equal("row", shelf.RowTemplate!.Require<Mark>().Text);
        // The curve rises from 0 at time 0 to 2 at time 0.5, so halfway, at 0.25, it gives 1.
        Assert.Equal((1, 20, 1f), (shelf.Limits.Min, shelf.Limits.Max, shelf.OpenCurve.At(0.25f)));
        // CountMark and Hidden are found deeper down and whatever the case of their first letter.
        // A text that is not given becomes empty, not null.
        Assert.Equal(("countMark", "Hidden", 2, ""), (shelf.CountMark.Owner.Name, shelf.Hidden!.Owner.Name, shelf.Star.Count, shelf.Title));
        Assert.Null(shelf.Gone);
        // Title was not given either, but a missing text is not reported; only the missing
        // reference is.
        Assert.Equal(["Gone"], collected.EmptyFields);
        Assert.Equal(40, shelf.Child("Row1")!.LocalPosition.Y);
    }

    [Fact]
    public void A_used_template_is_changed_by_class_and_name_and_keeps_its_own_text()
    {
        var used = ("Card.xml", """
            <object name="Card">
              <Shelf MaxCount="3" Rank="Hero"/>
              <object name="Frame"> <Mark name="CountMark" Text="old" Size="1 2"/> </object>
            </object>
            """);
        // Inside a use, a component that matches by class and name is changed, and one without a
        // match is added as a new child. The second use has no name of its own and keeps "Card".
        var root = Load("""
            <object name="Page">
              <use template="ui:Card" name="First" pos="5 0">
                <Shelf MaxCount="7"/> <Mark name="CountMark" Text="new"/> <Mark name="More"/>
              </use>
              <use template="Card"/>
            </object>
            """, used);
        Assert.Empty(collected.Faults);
        var (first, second) = (root.Child("First")!, root.Child("Card")!);
        Assert.Equal((7, Rank.Hero), (first.Get<Shelf>()!.MaxCount, first.Get<Shelf>()!.Rank));
        Assert.Equal((3, 1), (second.Get<Shelf>()!.MaxCount, second.ChildCount));
        // Only Text was overridden, so Size still comes from the used template.
        Assert.Equal(("new", 2f), (first.Get<Shelf>()!.CountMark.Text, first.Get<Shelf>()!.CountMark.Size.Y));
        Assert.Equal("old", second.Get<Shelf>()!.CountMark.Text);
        // Frame came with Card, and More was added.
        Assert.Equal(2, first.ChildCount);
    }

    [Fact]
    public void One_file_may_hold_several_templates_that_use_each_other()
    {
        // Here the names come from the elements, so one file gives two templates. Big starts as
        // Small and changes only the size.
        var bundle = TextBundle.Open("ui", ("Marks.templates", """
            <templates>
              <Mark name="Small" Text="hit" Size="1 1"/>
              <use template="Small" name="Big"> <Mark Size="9 9"/> </use>
            </templates>
            """));
        var big = bundle.Load<Template>("Big")!;
        Assert.Equal(("Big", "hit", 9f), (big.Name, big.Require<Mark>().Text, big.Require<Mark>().Size.X));
        // Small must keep its own size although Big was made from it.
        Assert.Equal(1, bundle.Load<Template>("Small")!.Require<Mark>().Size.X);
        Assert.Empty(collected.Faults);
    }

    [Fact]
    public void A_control_calls_the_bound_method_with_its_constant_in_every_copy()
    {
        var template = Load(
            """<object name="Shop"> <Shelf/> <Press name="Ok" Clicked="Shelf.OnSell(true); Shelf.OnSell(false)"/> </object>""");
        var (one, two) = (template.Copy(), template.Copy());
        one.Child("Ok")!.Get<Press>()!.Clicked.Call();
        // Both calls written in the attribute run, in their order.
        Assert.Equal([true, false], one.Require<Shelf>().Sold);
        // Each copy is bound to its own Shelf, so the button of one leaves the other alone.
        Assert.Empty(two.Require<Shelf>().Sold);

        var clicked = one.Child("Ok")!.Get<Press>()!.Clicked;
        clicked.Set(() => one.Name = "set");
        clicked.Call();
        // Set replaced the bound calls, so Sold stays at 2. A handler set in code is not copied
        // either, so the new copy has none.
        Assert.Equal((2, "set", 0), (one.Require<Shelf>().Sold.Count, one.Name, one.Copy().Child("Ok")!.Get<Press>()!.Clicked.Count));
    }

    /// <summary>
    /// Each case has one mistake, with the line where it stands and a part of the message. Some sit
    /// just past a limit, such as layer 32 where 31 is the last.
    /// </summary>
    [Theory]
    [InlineData("""<object name="A"><Shelf Maximum="1"/></object>""", 1, "Shelf has no field 'Maximum'")]
    [InlineData("""<object name="A"><Shelf MaxCount="many"/></object>""", 1, "'many' is no whole number")]
    [InlineData("""<object name="A"><Shelf Rank="King"/></object>""", 1, "'King' is no Rank; there are Common, Hero")]
    [InlineData("""<object name="A"><Shelv/></object>""", 1, "there is no component 'Shelv'")]
    [InlineData("<object name=\"A\">\n<Shelf>\n<PriceMarks><v>Row9</v></PriceMarks></Shelf></object>", 3, "there is no object 'Row9'")]
    [InlineData("<object name=\"A\">\n<Press Clicked=\"Shelf.OnBuy\"/></object>", 2, "Shelf has no public method 'OnBuy'")]
    [InlineData("""<object name="A"><Press Clicked="Shelf.OnSell('yes')"/></object>""", 1, "Shelf.OnSell does not take 'yes'")]
    [InlineData("""<object name="A"><Press Clicked="Shelf.DestroyNow"/></object>""", 1, "no public method 'DestroyNow'")]
    [InlineData("""<object name="A" layer="32"/>""", 1, "layers run from 0 to 31")]
    [InlineData("""<object name="A" size="3"/>""", 1, "an object has no 'size'")]
    [InlineData("<object name=\"A\">\n<Shelf></object>", 2, "Shelf")]
    [InlineData("""<use name="A" template="Main"/>""", 1, "puts itself in")]
    public void Faults_name_file_line_and_reason(string xml, int line, string what)
    {
        // Must return without throwing: a mistake in content is reported to the collector, once
        // and not once for each step that meets it.
        Load(xml);
        var fault = Assert.Single(collected.Faults);
        Assert.Equal(("ui/Main.xml", line), (fault.File, fault.Line));
        Assert.Contains(what, fault.What);
    }

    [Fact]
    public void A_first_layout_fills_the_fields_of_its_class()
    {
        // The generated layout is loaded like written text, and it must leave no field of Shelf
        // empty, not even Gone. For a list it writes three numbered children.
        var shelf = Load(FirstLayout.For(typeof(Shelf)).ToString()).Require<Shelf>();
        Assert.Empty(collected.Faults);
        Assert.Empty(collected.EmptyFields);
        Assert.Equal(("CountMark", 3), (shelf.CountMark.Owner.Name, shelf.Star.Count));
    }

    [Fact]
    public void Templates_may_name_each_other_in_a_circle()
    {
        var a = Load("""<object name="Main"><Shelf RowTemplate="ui:Other"/></object>""",
            ("Other.xml", """<object name="Other"><Shelf RowTemplate="ui:Main"/></object>"""));
        Assert.Empty(collected.Faults);
        // Following the circle leads back to the very same template, so loading neither runs on
        // for ever nor makes a second Main.
        Assert.Same(a, a.Require<Shelf>().RowTemplate!.Require<Shelf>().RowTemplate);
    }

    [Fact]
    public void A_scene_is_loaded_by_name_with_its_objects_and_air()
    {
        // The slash in "/Sun" starts the search at the top of the scene, since Sun stands beside
        // Manager and not below it. The fog gives a colour, a start and an end.
        TextBundle.Open("ui", ("Hall.xml", """
            <scene ambient="FF0000" fog="00FF00 10 20">
              <object name="Manager"> <Shelf Gone="/Sun"/> </object>
              <object name="Sun" pos="1 2 3"/>
              <object name="Off" active="false"/>
            </scene>
            """));
        var load = Scenes.Load("hall");
        // Loading takes frames, so the host runs until it is done.
        host.Until(() => load.IsDone, "scene");
        Assert.Equal(3, Scenes.First<Shelf>()!.Gone.Position.Z);
        Assert.Equal((1f, 20f), (Scenes.Active.Surroundings.Ambient.R, Scenes.Active.Surroundings.FogEnd));
        // The object is in the scene but switched off, and Find passes over it.
        Assert.Null(Scenes.Find("Off"));
    }

    /// <summary>
    /// Main is the name of the file; the root object may have another, as "Shop" in the first test.
    /// The other texts join the same bundle, so they can be named with "ui:".
    /// </summary>
    private Template Load(string xml, params (string Name, string Xml)[] others) =>
        TextBundle.Open("ui", [("Main.xml", xml), .. others]).Load<Template>("Main")!;

    /// <summary>
    /// Takes the place of the engine's own handling of content events and keeps them in the order
    /// they come, so a test can demand none or exactly one.
    /// </summary>
    private sealed class Collected : ContentEvents
    {
        public readonly List<ContentFault> Faults = [];
        public readonly List<string> EmptyFields = [];
        public override void Fault(string bundle, ContentFault fault) => Faults.Add(fault);
        public override void Empty(Type component, FilledField field, TextPlace place) => EmptyFields.Add(field.Name);
    }
}
