using Game.Tests.Balance;

namespace Game.Tests.Ui;

/// <summary>A plain scene root with the game's own dialogs, and a few screens that only say what they are.</summary>
public abstract class ScreenTest : GameTest
{
    internal static readonly Lazy<string> Content = new(Build);

    protected ScreenTest() : base(Content.Value) => Root = OpenRoot();

    protected BaseFormScene Root { get; }

    protected EFormType? Current => Root.currentForm is var form && form ? form.Type : null;

    internal static BaseFormScene OpenRoot()
    {
        Directory.CreateSymbolicLink(Path.Combine(Files.Data, "Patch"), Path.Combine(Content.Value, "server/patch/bundle/Android/1.95.5"));
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        var root = SceneObjectAllocator.ResAllocate("PlainRoot")!.Require<PlainRoot>();
        UIManager.I.FormScenes.Add(root);
        return root;
    }

    private static string Build()
    {
        ContentTypes.Register(typeof(ScreenTest).Assembly, typeof(ScreenTest).Namespace!);
        var templates = Path.Combine(ContentTables.Content, "templates");
        string[] needed = ["builtin/*", "commonui/*", "scenebattle/SpecialBuff.*", "scenebattle/Damage*", "scenebattle/Numbers.anim"];
        var own = needed.SelectMany(files => Directory.GetFiles(templates, files, SearchOption.AllDirectories))
            .Select(file => (Path.GetRelativePath(ContentTables.Content, file), File.ReadAllText(file)));
        return BuiltContent.Build(
        [
            .. own,
            ("templates/builtin/PlainRoot.xml", """
                <object>
                  <InterfaceRoot/> <PlainRoot anchors="Screens" popupPanel="Popups">
                    <m_popupPrefabPaths>
                      <v>Prefab/UI/Popup_LabelOnlyPopup</v> <v>Prefab/UI/LoadingView</v> <v/><v/><v/><v/><v/> <v>Prefab/UI/FadeView</v>
                    </m_popupPrefabPaths>
                  </PlainRoot>
                  <object name="Camera"> <Camera Orthographic="true"/> <EventCamera/> </object>
                  <object name="Screens"/> <object name="Popups"/>
                </object>
                """),
            ("templates/commonui/PictureFont.xml", "<object> <BitmapFont/> </object>"),
            ("templates/newui/Screens.templates", """
                <templates>
                  <object name="LobbyMainForm2"> <PlainScreen Kind="LobbyMainForm2" How="LOBBY"/> </object>
                  <object name="SkillForm"> <PlainScreen Kind="SkillForm"/> </object>
                  <object name="InventoryForm"> <PlainScreen Kind="InventoryForm"/> </object>
                  <object name="AdventureForm"> <PlainScreen Kind="AdventureForm"/> </object>
                  <object name="PVEChapterForm"> <PlainScreen Kind="PVEChapterForm"/> </object>
                  <object name="IntroForm"> <PlainScreen Kind="IntroForm" makehistory="false"/> </object>
                  <object name="QuestPopup"> <PlainPopup Kind="QuestPopup"/> <AlphaTween PlayOnShow="false"/> <Widget/> </object>
                  <use template="commonui:PopupScreen" name="RewardReceivePopup"> <PlainPopup Kind="RewardReceivePopup"/> </use>
                  <object name="ForgeForm"> <PlainTabs TabPrefabs="Page; Page" TabRoot="."/> </object>
                  <object name="ShopForm"> <SlowTabs TabPrefabs="Page; Page" TabRoot="."/> </object>
                  <object name="Page"> <PlainPage/> </object>
                  <object name="HelpPopup"> <PlainDialog Kind="HelpPopup"/> </object>
                  <object name="AttendancePopup_Month"> <PlainDialog Kind="AttendancePopup_Month"/> </object>
                  <object name="AttendancePopup_Continue"> <PlainDialog Kind="AttendancePopup_Continue"/> </object>
                  <object name="CreditPopup"> <PlainDialog Kind="CreditPopup"/> </object>
                </templates>
                """),
        ]);
    }
}

public sealed class PlainRoot : BaseFormScene
{
    public override void Initialize() => IsOpen = true;
}

public sealed class PlainScreen : BaseForm
{
    public EFormType Kind;
    public E_STYLE How;

    public override EFormType Type => Kind;
    public override E_STYLE Style => How;
}

public sealed class PlainPopup : BasePopupForm
{
    public EFormType Kind;

    public override EFormType Type => Kind;
}

public sealed class PlainDialog : BaseDialog
{
    public EPopUpType Kind;

    public override EPopUpType Type => Kind;
}

public sealed class PlainTabs : BaseTabForm;
public sealed class SlowTabs : AsyncBaseTabForm;
public sealed class PlainPage : BaseTab;
