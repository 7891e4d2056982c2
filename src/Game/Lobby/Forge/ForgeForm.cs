namespace Game.Lobby;

/// <summary>
/// What strengthening and evolving share: a piece on the anvil, a list of spare ones from which the player chooses what is to be used up,
/// and the picker that puts another piece on the anvil.
/// </summary>
public abstract partial class ForgeForm : BaseForm
{
    private static long lastTarget;

    public TutorialUIBase TutorialUI;
    public Anvil Anvil;
    public Label PieceName;
    public PieceFigures Figures;

    /// <summary>Set by the opener, right after the opening.</summary>
    public vt_PlayerItem Target { get; private set; } = null!;

    /// <summary>From the sending of a request until its outcome is shown. Meanwhile only Back is heard.</summary>
    public bool IsBusy { get; private set; }

    private static EquipSelectLeft Picker => EquipSelectLeft.Instance!;

    /// <summary>Whether there is anything left to do for this piece here.</summary>
    public abstract bool Takes(vt_PlayerItem piece);

    /// <summary>Shows everything anew, as the cache has it now.</summary>
    public void RefreshInfo()
    {
        Target = Cache.Me.ListPlayerItem.Find(item => item.ItemUiid == Target.ItemUiid) ?? Target;
        Anvil.Show(Target).SetClick((_, _) => OnClickItem());
        PieceName.Text = ItemMessage.GetItemMessage(Target.ItemId).Name;
        RefreshScrollView();
        RefreshMaterial(isChoice: false);
    }

    public void OnClickItem()
    {
        if (IsBusy) return;
        // The guide has led him here.
        QuestHelper.HideIndicator();
        Picker.SetChatUIActive();
    }

    public override void OnClose()
    {
        if (EquipSelectLeft.IsAlive && !Picker.IsSwitch) Picker.OnClose();
        base.OnClose();
    }

    /// <summary>What was chosen for the piece before is let go.</summary>
    public void Take(vt_PlayerItem? piece)
    {
        if (piece is null) return;
        (Target, lastTarget) = (piece, piece.ItemUiid);
        UpdateEquipState();
        UIManager.I.SetLastInvenTab(piece.Item.MainCategory);
        RefreshInfo();
        if (!EquipSelectLeft.IsAlive) EquipHelper.GetEquipSelectLeft().Show();
        Picker.Attach(this);
        Picker.Init();
        TutorialUI.PlayIfDue();
    }

    /// <summary>The way back, as from the materials or the shop, brings no piece. The last one may have been sold meanwhile.</summary>
    protected override void OnStarted()
    {
        var bag = Cache.Me.ListPlayerItem;
        if (Target is null) Take(bag.Find(item => item.ItemUiid == lastTarget) ?? bag.Find(ItemGrowth.Grows));
        if (Target is null) Root!.GotoLobbyMainForm(null);
    }

    /// <summary>What the piece would become, and the price.</summary>
    /// <param name="isChoice">The player has just changed what is to be used up.</param>
    protected abstract void ShowPreview(bool isChoice);

    /// <summary>Runs a piece of work to its end, or to the screen's; one at a time.</summary>
    protected void Work(IEnumerator steps)
    {
        if (!IsBusy) StartRoutine(Busily());

        IEnumerator Busily()
        {
            IsBusy = true;
            yield return steps;
            IsBusy = false;
        }
    }

    /// <summary>Shows the piece as it has become, and the purse.</summary>
    protected void ShowOutcome()
    {
        Take(Target);
        Root!.topHud.OrNull()?.MoneyInfoUpdate(Cache.Me.SelectedPlayer!.Gold, Cache.Me.TotalCash);
    }

    protected static string Text(UI_MESSAGE id, params object[] args) => UIHelper.GetLocalSwitchUI(id, args);

    protected static Popup_LabelOnlyPopup? Tell(string text, E_BUTTONSTYLE buttons = E_BUTTONSTYLE.BUTTON_SYSTEM, Action? agreed = null) =>
        UIManager.I.Ask(text, buttons, agreed);
}
