/*
 * Builds a small content folder with the real builder and checks the bundles, the fault list and
 * the list of missing things, partly by running the result in a headless host. The constructor
 * writes sources that have no faults, and each test adds or spoils files before it calls Build.
 * Sources lie under "content" and results under "out" of one temporary folder. Because "out" stays
 * between calls, a second Build in the same test continues from the first unless the test deletes
 * it.
 */
using System.Reflection;
using System.Reflection.Emit;
using ContentBuild;

namespace Engine.Tests;

/// <summary>A small content folder, built for real.</summary>
public sealed class ContentBuildTests : IDisposable
{
    private const string Square = """
        <svg xmlns="http://www.w3.org/2000/svg" width="20" height="10" data-slice="2 2 2 2">
          <rect width="20" height="10" fill="#FF0000"/>
        </svg>
        """;

    /// <summary>
    /// Belongs to one test instance, since the test framework creates the class anew for each test;
    /// Dispose deletes it with all that was built.
    /// </summary>
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("content-");

    public ContentBuildTests()
    {
        Write("pictures/image/Icon_Bow.svg", Square);
        Write("pictures/atlas/common/btn.svg", Square);
        Write("pictures/atlas/common/bar.svg", Square);
        // This reference across folders is what makes the newui bundle depend on commonui.
        Write("templates/newui/sub/Shop.xml", """<object name="Shop"><Shelf RowTemplate="commonui:Row"/></object>""");
        Write("templates/commonui/Row.xml", """<object name="Row"/>""");
        // Starts with a byte order mark, which must be gone when the game reads the text.
        Write("files/builtin/UIMessage/KO/UiMessage_KO.txt", "\uFEFFone\ntwo");
        Write("scenes/CI.xml", "<scene/>");
        Write("sounds/Battle.sound", """
            # all of them
            bank UI type LOBBY
            event Click 0.1
              tone sine 880
            bank State type BATTLE
            event Win 0.1
              tone sine 440
            """);
        // Continues the bank State of the other file, and its event plays one that is declared
        // there.
        Write("sounds/Battle.More.sound", "bank State\nevent Cheer 1\n  play Win");
        Write("scenes/maps/Arena00.xml", "<scene/>");
    }

    public void Dispose() => folder.Delete(true);

    [Fact]
    public void The_game_finds_what_was_built()
    {
        // An empty answer means that the build found no fault.
        Assert.Equal("", Build(out var files));
        using var host = new HeadlessHost(Path.Combine(folder.FullName, "out/content"), "ci");
        Assert.Equal("one\ntwo", BuiltIn.Load<TextFile>(@"UIMessage\KO\UiMessage_KO")!.Text);
        var atlas = BuiltIn.Load<Atlas>("common")!;
        // The picture was written as "btn", so names in an atlas are found whatever their case.
        Assert.Equal(new Vec2(20, 10), atlas.SizeOf("BTN"));

        var image = ContentBundle.Open(files["image.assetbundle"])!;
        // The case and the ending of the asked name do not matter. The texture is 40 wide though
        // the drawing says 20, while the atlas above still tells the drawn size.
        Assert.Equal(("Icon_Bow", 40), (image.Load<Texture>("icon_bow.prefab")!.Name, image.Load<Texture>("Icon_Bow")!.Width));
        Assert.NotNull(image.Load<Texture>("Icon_Bow_a"));
        // A name counts only together with its type: the picture is there, but no text of that
        // name.
        Assert.Null(image.Load<TextFile>("Icon_Bow"));

        Assert.NotEqual(0, Mixer.LoadBank(files["State.bank"]));
        Assert.All(["Win", "Cheer"], sound => Assert.NotEqual(0, Mixer.FindEvent($"event:/State/{sound}")));
        // The builder adds the two master entries itself; the sources declare only State and UI.
        Assert.Equal("Master_bank\nMaster_bank.strings\nState\nUI", BuiltIn.Load<TextFile>("SoundBankList")!.Text);

        // A bundle that another one needs is found beside it, and is the same when it is opened later.
        var shop = ContentBundle.Open(files["newui.assetbundle"])!.Load<Template>("Shop")!;
        Assert.Same(ContentBundle.Open(files["commonui.assetbundle"])!.Load<Template>("Row"), shop.Require<Shelf>().RowTemplate);

        var manifest = ContentBundle.Open(files["Android"])!.Load<BundleManifest>(BundleManifest.AssetName)!;
        Assert.Equal(["commonui.assetbundle"], manifest.DependenciesOf("newui.assetbundle"));
        Assert.Contains("arena00.assetbundle", manifest.AllBundles);
        // A hash must survive being written as text and parsed again.
        Assert.Equal(manifest.HashOf("image.assetbundle"), ContentHash.Parse(manifest.HashOf("image.assetbundle").ToString()));
        Assert.Contains("not be opened", ContentBundle.OpenAsync([1, 2, 3]).Error);
    }

    [Fact]
    public void The_same_sources_give_the_same_bytes_and_a_change_reaches_one_bundle()
    {
        Build(out var files);
        var before = Hashes(files);
        // Without the old output the second run has to make everything again, so equal bytes
        // cannot come from files left in place.
        Directory.Delete(Path.Combine(folder.FullName, "out"), true);
        Build(out files);
        Assert.Equal(before, Hashes(files));

        // The file keeps its name and only the object inside is renamed, so newui's reference to
        // it stays valid and newui's bytes stay the same.
        Write("templates/commonui/Row.xml", """<object name="Raw"/>""");
        Build(out files);
        // Except compares name and hash together, which leaves the files whose bytes differ.
        // "Android" is among them because it holds the manifest with the hashes of the bundles.
        Assert.Equal(["Android", "commonui.assetbundle"], Hashes(files).Except(before).Select(h => h.Key).Order());
    }

    /// <summary>The second run reads only what may have changed.</summary>
    [Fact]
    public void What_another_bundle_loses_is_missed_by_those_that_did_not_change()
    {
        Write("templates/commonui/Door.xml", "<object name='Door'/>");
        Build(out _);
        // Row exists at this point, so the reference from newui is satisfied.
        Assert.DoesNotContain(Missing(), line => line.Contains("commonui:"));
        // Changes commonui but not newui. The manifest must still list what newui depends on,
        // although nothing in newui gave a reason to read it again.
        Write("templates/commonui/Door.xml", "<object name='Gate'/>");
        Build(out var files);
        using (new HeadlessHost())
            Assert.Equal(["commonui.assetbundle"],
                ContentBundle.Open(files["Android"])!.Load<BundleManifest>(BundleManifest.AssetName)!.DependenciesOf("newui.assetbundle"));

        // Now the target of newui's reference is gone while newui itself is untouched, and the gap
        // must still be reported under newui.
        File.Delete(Path.Combine(folder.FullName, "content/templates/commonui/Row.xml"));
        Build(out _);
        Assert.Contains("newui: Template 'commonui:Row'", Missing());

        string[] Missing() => File.ReadAllLines(Path.Combine(folder.FullName, "out/missing.txt"));
    }

    /// <summary>Nothing is read again for a change inside a method.</summary>
    [Fact]
    public void Another_field_of_a_component_changes_what_content_can_tell_of_a_program()
    {
        var shelf = Shape();
        // An unrelated class may change its name without changing the hash.
        Assert.Equal(shelf, Shape(helper: "OtherHelper"));
        Assert.NotEqual(shelf, Shape(field: "Line"));
        Assert.NotEqual(shelf, Shape(type: typeof(int)));
        // A plain class may be filled through a component's field, and one of the engine's names takes that one's place.
        Assert.NotEqual(shelf, Shape(board: "Width"));
        Assert.NotEqual(shelf, Shape(helper: nameof(Particles)));

        // The defaults describe one small program, and each call changes a single part of it, so a
        // different hash can be traced to that part.
        static string Shape(string field = "Row", Type? type = null, string board = "Length", string helper = "Helper")
        {
            // Made in memory under the same name each time, so the name of the assembly cannot
            // cause a difference.
            var program = AssemblyBuilder.DefineDynamicAssembly(new("Program"), AssemblyBuilderAccess.Run);
            var module = program.DefineDynamicModule("Program");
            var plain = module.DefineType("Board", TypeAttributes.Public);
            plain.DefineField(board, typeof(int), FieldAttributes.Public);
            var component = module.DefineType("Shelf", TypeAttributes.Public, typeof(Component));
            component.DefineField(field, type ?? typeof(string), FieldAttributes.Public);
            // Board is no component; it is reached only through this array field, which is why its
            // own fields have to count.
            component.DefineField("Boards", plain.CreateType().MakeArrayType(), FieldAttributes.Public);
            module.DefineType(helper).CreateType();
            // Goes through the finished type to get the assembly, after all three types have been
            // created.
            return GameShape.HashOf(component.CreateType().Assembly);
        }
    }

    [Fact]
    public void All_faults_of_a_run_stand_in_one_list()
    {
        Write("templates/newui/shop.xml", "<object/>");
        Write("templates/newui/Broken.xml", "<object name='A'>\n<Shelf Colour='1'/></object>");
        Write("templates/newui/Cut.xml", "<object>");
        Write("pictures/image/Big.svg", Square.Replace("width=\"20\"", "width=\"wide\""));
        Write("files/builtin/film.mov", "");
        Write("models/things/Things.model", "model A\nbox size 1\nball \"radius 1");
        Write("models/things/A.model", "model B\nball radius 1");
        Write("sounds/Broken.sound", "bank B\nevent Ring 1\nplay Bell\nevent \"Cut");
        var list = Build(out _).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // Collection demands this exact number and order: by path, then by line, with the total at
        // the end. Ten faults and the total make eleven checks.
        Assert.Collection(list,
            l => Assert.StartsWith("files/builtin/film.mov(0): nothing reads", l),
            l => Assert.StartsWith("models/things/Things.model(0): has the same name as models/things/A.model", l),
            l => Assert.StartsWith("models/things/Things.model(2): size is missing", l),
            l => Assert.StartsWith("models/things/Things.model(3): a text has no closing quote", l),
            l => Assert.StartsWith("pictures/image/Big.svg(1): the width", l),
            l => Assert.StartsWith("sounds/Broken.sound(3): neither this bank nor a master bank has the event 'Bell'", l),
            l => Assert.StartsWith("sounds/Broken.sound(4): a text has no closing quote", l),
            l => Assert.StartsWith("templates/newui/Broken.xml(2): Shelf has no field 'Colour'", l),
            l => Assert.StartsWith("templates/newui/Cut.xml(1): ", l),
            l => Assert.StartsWith("templates/newui/sub/Shop.xml(0): has the same name as templates/newui/shop.xml", l),
            l => Assert.Equal("10 faults in the content", l));
    }

    [Fact]
    public void A_broken_picture_of_an_atlas_stops_the_next_run_too()
    {
        Write("pictures/atlas/common/cut.svg", "<svg>\n<g></svg>");
        Assert.StartsWith("pictures/atlas/common/cut.svg(2): ", Build(out _));
        // Nothing was changed since the first run, so the failed atlas must not be taken for
        // finished and skipped.
        Assert.StartsWith("pictures/atlas/common/cut.svg(2): ", Build(out _));
    }

    [Fact]
    public void What_is_not_made_yet_is_listed_and_has_a_stand_in_and_one_log_line()
    {
        // The font file holds just the name of a family, here one that does not exist.
        Write("files/builtin/Fancy.font", "No Such Family");
        Write("templates/builtin/Card.xml", """
            <Panel name="Card">
              <Sprite name="Frame" Atlas="common" Picture="frame"/> <Picture name="Face" Texture="Face"/>
              <Label name="Name" Font="Fancy" Text="Ilse"/>
            </Panel>
            """);
        // Missing things are no faults: Build drops their "not made yet" lines, so the answer is
        // empty although several are missing.
        Assert.Equal("", Build(out _));
        Assert.Contains("builtin: Texture 'common/frame'", File.ReadAllLines(Path.Combine(folder.FullName, "out/missing.txt")));

        using var host = new HeadlessHost(Path.Combine(folder.FullName, "out/content"));
        var said = new List<string>();
        EngineLog.Written += (text, _, _) => said.Add(text);
        // The second round meets the same gaps again; the list of messages below must not grow
        // from it.
        for (var i = 0; i < 2; i++)
        {
            var card = BuiltIn.Load<Template>("Card")!.Copy();
            host.Run();
            Panel.DrawOf(card.Below<Sprite>()!);
            // A widget whose picture or font is missing must still draw something, so none may
            // have 0 quads.
            Assert.All(card.AllBelow<Widget>(), widget => Assert.NotEqual(0, widget.QuadCount));
            Mixer.Start(Mixer.Create(Mixer.FindEvent("event:/UI/Chime")));
        }
        // Takes what stands between the first two quotes of each message. The order is that in
        // which the gaps were first met, each named once in spite of two rounds.
        Assert.Equal(["common/frame", "Face", "No Such Family", "event:/UI/Chime"], said.Select(text => text.Split('\'')[1]));
    }

    /// <summary>
    /// A whole small game: it walks at random, drops what it carries when its button is pressed, and goes on to another scene.
    /// </summary>
    public sealed class Walker : Component
    {
        /// <summary>
        /// Filled by the build with the child object named "Load", as the field has the same name.
        /// </summary>
        public Transform Load;
        public float Pace;

        /// <summary>
        /// Called by the button through the text in the scene file, which also supplies the scene's
        /// name as a constant.
        /// </summary>
        public void Drop(string scene)
        {
            Load.Owner.Destroy();
            Scenes.Load(scene);
        }

        protected override void OnStarted() => StartRoutine(Walk());

        /// <summary>
        /// Draws both the step and the pause from the engine's random numbers, so the seed decides
        /// where the walker goes and when. The loop has no end of its own and lasts as long as the
        /// routine is run.
        /// </summary>
        private System.Collections.IEnumerator Walk()
        {
            while (true)
            {
                Transform.Position += EngineRandom.InBall * Pace;
                yield return Wait.Seconds(EngineRandom.Range(0, 0.1f));
            }
        }
    }

    [Fact]
    public void A_written_scene_runs_and_one_seed_gives_the_same_frames()
    {
        // The class is nested, so the scene names it with its outer class and a dot. "survives"
        // keeps the walker when the next scene is loaded, while Tree has no such mark.
        Write("scenes/Yard.xml", """
            <scene>
              <ContentBuildTests.Walker name="Walker" Pace="2" survives="true">
                <object name="Load"/> <Press name="Button" Clicked="ContentBuildTests.Walker.Drop('CI')"/>
              </ContentBuildTests.Walker>
              <object name="Tree"/>
            </scene>
            """);
        Assert.Equal("", Build(out _));
        // Compares all 40 places, so one differing step in any frame fails.
        Assert.Equal(Frames(7), Frames(7));
        Assert.NotEqual(Frames(7), Frames(8));

        List<Vec3> Frames(int seed)
        {
            // Each call starts a host of its own with the seed, so no random state is carried over
            // from the run before.
            using var host = new HeadlessHost(Path.Combine(folder.FullName, "out/content"), "Yard", seed);
            var places = new List<Vec3>();
            for (var frame = 0; frame < 40; frame++)
            {
                // Pressed before the frame is run: 20 frames pass in Yard, and the change to CI
                // begins with the 21st.
                if (frame == 20) host.Find("Button").Require<Press>().Clicked.Call();
                host.Run();
                places.Add(host.Find("Walker").Transform.Position);
            }
            // Load was destroyed by Drop and Tree went with its scene; the walker itself is still
            // found in every frame above.
            Assert.Equal(("CI", null, null), (Scenes.Active.Name, Scenes.Find("Load"), Scenes.Find("Tree")));
            // Place 25 and the last one, 39, both come after the button, so the walk must go on in
            // the new scene.
            Assert.NotEqual(places[25], places[^1]);
            return places;
        }
    }

    /// <summary>
    /// Creates the folders on the way and replaces a file that is already there, which is how tests
    /// change a source between two builds.
    /// </summary>
    private void Write(string path, string text)
    {
        var file = Path.Combine(folder.FullName, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <returns>The faults.</returns>
    private string Build(out Dictionary<string, string> bundles)
    {
        // Leaves an existing folder and its files as they are, so a later call builds on the
        // earlier result.
        var output = Directory.CreateDirectory(Path.Combine(folder.FullName, "out")).FullName;
        var log = new StringWriter();
        // The test assembly is passed as the game's program, so content can name the components
        // declared in these tests.
        ContentBuilder.Run(Path.Combine(folder.FullName, "content"), output, typeof(ContentBuildTests).Assembly, log);
        var built = Path.Combine(output, "content/server/patch/bundle");
        // The folder can be absent, and then there are no bundles. Otherwise they are keyed by
        // file name without the path, so two equal names in different subfolders would throw.
        bundles = Directory.Exists(built)
            ? Directory.GetFiles(built, "*", SearchOption.AllDirectories).ToDictionary(f => Path.GetFileName(f))
            : [];
        // Removes the "not made yet" lines and the outer blanks, so a log with nothing else
        // becomes an empty text, which the tests read as success.
        return string.Concat(log.ToString().Split('\n').Where(l => !l.Contains("not made yet")).Select(l => l + "\n")).Trim();
    }

    /// <summary>
    /// Reduces each file to a hash of its bytes, so two builds can be compared as dictionaries.
    /// </summary>
    private static Dictionary<string, string> Hashes(Dictionary<string, string> files) =>
        files.ToDictionary(f => f.Key, f => Convert.ToHexString(System.Security.Cryptography.MD5.HashData(File.ReadAllBytes(f.Value))));
}
