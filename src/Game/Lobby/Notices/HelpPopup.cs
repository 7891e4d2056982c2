namespace Game.Lobby;

/// <summary>The handbook: its subjects at the left, the chosen one at the right.</summary>
public class HelpPopup : BaseLeftListDialog
{
    private const int RowsInView = 9;

    /// <summary>In the order of the pages.</summary>
    private static readonly string[] Signs =
    [
        "mouse", "item_mount", "item_bow", "item_potion", "item_ore", "skill_fire", "trophy", "star_full", "gem", "medal", "Emoticon_Hello",
        "Emoticon_Laugh", "item_elixir", "crown", "item_book", "icon_raid", "chest", "item_ring", "item_helmet",
    ];

    public Sprite Sign;
    public ScrollView rightScrollView;
    public Label Subject, textLabel;

    private List<GuideMessage> msgList = [];

    public static HelpPopup? Instance => Live<HelpPopup>.Instance;
    public static bool IsAlive => Live<HelpPopup>.IsAlive;

    public override EPopUpType Type => EPopUpType.HelpPopup;

    public static HelpPopup? GoToHelpPopup(GuideCode code)
    {
        var help = Open<HelpPopup>(EPopUpType.HelpPopup);
        if (help == null) return null;
        help.SelectGuide(code);
        help.Initialize();
        return help;
    }

    public void SelectGuide(GuideCode code) => selectNum = (int)code - 1;

    public void Initialize() => RefreshScrollView();

    public override void Show()
    {
        base.Show();
        Live<HelpPopup>.Set(this);
    }

    public override void OnClose()
    {
        base.OnClose();
        Live<HelpPopup>.Set(null);
    }

    public override void RefreshScrollView()
    {
        msgList = GuideMessage.GetGuideMessageList();
        if (msgList.Count == 0) return;
        selectNum = Math.Clamp(selectNum, 0, msgList.Count - 1);
        scrollView.Fill<LeftListItem>(msgList.Count, (row, i) => row.SetItemInfo(this, msgList[i].GuideTitle, false));
        scrollView.StartSetPosition(Math.Max(0, Math.Min(selectNum, msgList.Count - RowsInView)));
        ShowPage();
    }

    public override void RefreshSelectItem(LeftListItem? item)
    {
        base.RefreshSelectItem(item);
        ShowPage();
    }

    private void ShowPage()
    {
        (Subject.Text, textLabel.Text) = (msgList[selectNum].GuideTitle, msgList[selectNum].Desc);
        Sign.Picture = Signs.ElementAtOrDefault(selectNum) ?? Signs[^1];
        rightScrollView.ResetPosition();
    }
}
