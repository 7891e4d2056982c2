namespace Game.Ui;

/// <summary>How a fight of a survival has ended, and what the player may make of it while the time for that runs.</summary>
public class SurvivalResultUserInfoTab : Component
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;

    public Label label_BattleTime, label_CountDown;
    /// <summary>The time to choose, with the button that ends it.</summary>
    public SceneObject obj_TimeInfo;
    public SceneObject obj_Buttons;
    /// <summary>Places of the first and the second of two cards, and of a single one.</summary>
    public Transform[] tran_Buttons;

    /// <summary>The first card first.</summary>
    private readonly List<SurvivalResultListItem> listResultItem = [];
    private SurvivalResultForm parentForm = null!;

    /// <summary>The card that was pressed last.</summary>
    private int iSelectButton;

    public static SurvivalResultUserInfoTab? MakeInfoTab(BattleSurvivalResult result, SurvivalResultForm form, SceneObject parent)
    {
        var made = SceneObjectAllocator.AllocatePool(TemplateOf(result.ResultType), Bundle, parent.Transform);
        var panel = made.OrNull()?.Get<SurvivalResultUserInfoTab>();
        panel.OrNull()?.InitSurvivalInfo(form, result);
        return panel;
    }

    public virtual void InitSurvivalInfo(SurvivalResultForm form, BattleSurvivalResult result)
    {
        parentForm = form;
        label_BattleTime.Text = SurvivalTime.Text(new(result.BattleDuration));
        var canChoose = result is { Rank: 0, ResultType: not ESurvivialResultType.Defeat };
        obj_Buttons.IsActive = obj_TimeInfo.IsActive = canChoose;
        if (!canChoose) return;
        MakeCards(result.ResultType);
        StartRoutine(CountDown(ServerClock.Now.AddSeconds(UIHelper.GetSystemVariable(SystemVariable.SurvivalChoiceCount))));
    }

    public void OnLeftButtonCompulsion() => Mark(0);

    /// <summary>The chosen card shows the piece that is to be taken.</summary>
    public void SetSelectItem(vt_PlayerItem item) => listResultItem.ElementAtOrDefault(iSelectButton).OrNull()?.SetSelectItem(item);

    public void SetButtonLock()
    {
        foreach (var card in listResultItem) card.SetButtonLock();
    }

    private static string TemplateOf(ESurvivialResultType outcome) => outcome switch
    {
        ESurvivialResultType.Defeat => "SurvivalPVPLose2",
        ESurvivialResultType.Win => "SurvivalPVPWin2",
        ESurvivialResultType.TimeOut => "SurvivalPVPTimeOut",
        ESurvivialResultType.Runaway => "SurvivalPVPMyEscapeSuccess",
        ESurvivialResultType.EnermyRunaway => "SurvivalPVPEnemyEscape",
        _ => "SurvivalPVPMatchTimeOut",
    };

    /// <summary>Who is held up by the end of the run has the choices of a beaten rider.</summary>
    private void MakeCards(ESurvivialResultType outcome)
    {
        var kind = outcome == ESurvivialResultType.MatchTimeout ? ESurvivialResultType.Defeat : outcome;
        if (l_SurvivalBattleResult.List.Find(row => row.BattleResultType == (int)kind) is not { } offer) return;
        if (offer is { Choice1: 1, Choice2: 1 })
        {
            Offer(offer, 1, 0);
            Offer(offer, 2, 1);
            return;
        }
        Offer(offer, 1, 2);
        Mark(0);
    }

    private void Offer(l_SurvivalBattleResult offer, int card, int place) => listResultItem.Add(
        SurvivalResultListItem.CreateSurvivalResultListItem(card, offer, tran_Buttons[place], changesItem => Choose(card, changesItem)));

    private void Choose(int card, bool changesItem)
    {
        if (parentForm.IsEndSceneStarting) return;
        Mark(iSelectButton = card - 1);
        parentForm.SetSelectButtonIndex(card, changesItem);
    }

    private void Mark(int chosen)
    {
        foreach (var (i, card) in listResultItem.Index()) card.SetButtonEnable(i == chosen);
    }

    private IEnumerator CountDown(DateTime choiceFinishTime)
    {
        while (true)
        {
            var left = Math.Max(0, (int)(choiceFinishTime - ServerClock.Now).TotalSeconds);
            label_CountDown.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBattleResultRestingTimeCount1, left);
            if (left < 1) break;
            yield return null;
        }
        parentForm.OnNextButton();
    }
}
