namespace Game.Ui;

/// <summary>One thing that the player may do between two fights: rest, follow the other, or take a piece of his gear.</summary>
public sealed class SurvivalResultListItem : Component
{
    private const int IsSet = 1;

    /// <summary>The titles of a chase and of all other choices.</summary>
    public SceneObject obj_TitleA, obj_TitleB;
    public Label label_TitleA, label_TitleB, label_TitleBSub;

    /// <summary>A piece of gear, or what becomes of health and shield.</summary>
    public SceneObject obj_InfoA, obj_InfoB;
    public CardSlot tran_InfoAItemCard;
    public SceneObject obj_Health, obj_Shield;
    /// <summary>What is won, and what is lost.</summary>
    public Label label_InfoB1HP, label_InfoB1Shield, label_InfoB2HP, label_InfoB2Shield;

    public SceneObject obj_BGOn;

    private Action<bool>? buttonCallback;
    private bool bChangeItem, bButtonLock;

    /// <param name="index">1 for the first choice of the row, else the second.</param>
    /// <param name="onPress">Hears whether the choice is about gear.</param>
    public static SurvivalResultListItem CreateSurvivalResultListItem(
        int index, l_SurvivalBattleResult row, Transform parent, Action<bool> onPress)
    {
        var made = SceneObjectAllocator.AllocatePool(nameof(SurvivalResultListItem), SystemResourcePath.NewUIAssetBundle, parent)!
            .Require<SurvivalResultListItem>();
        made.buttonCallback = onPress;
        if (index == 1)
            made.Init(row.LocalId1, row.Chase1, row.ChangeWepon1, (row.RestoreHP1, row.RestoreHP1Increase),
                (row.RestoreShield1, row.RestoreShield1Increse));
        else
            made.Init(row.LocalId2, row.Chase2, row.ChangeWepon2, (row.RestoreHP2, row.RestoreHP2Increase),
                (row.RestoreShield2, row.RestoreShield2Increase));
        return made;
    }

    public void SetButtonEnable(bool isChosen) => obj_BGOn.IsActive = isChosen;

    public void SetButtonLock() => bButtonLock = true;

    public void SetSelectItem(vt_PlayerItem item) => tran_InfoAItemCard.Show(item);

    public void OnClick()
    {
        if (bButtonLock) return;
        SetButtonEnable(true);
        buttonCallback?.Invoke(bChangeItem);
    }

    private void Init(int title, int chase, int changeWeapon, (int Amount, int IsGain) health, (int Amount, int IsGain) shield)
    {
        var isChase = chase == IsSet;
        bChangeItem = changeWeapon == IsSet;
        SetButtonEnable(false);
        (obj_TitleA.IsActive, obj_TitleB.IsActive) = (!isChase, isChase);
        label_TitleA.Text = label_TitleB.Text = LocalSwitch.GetLocalUIString(title);
        if (isChase) label_TitleBSub.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBattleResultChoiceDetail6, ChanceOfChase());
        (obj_InfoA.IsActive, obj_InfoB.IsActive) = (bChangeItem, !bChangeItem);
        (obj_Health.IsActive, obj_Shield.IsActive) = (health.Amount != 0, shield.Amount != 0);
        Tell(health, label_InfoB1HP, UI_MESSAGE.SurvivalBattleResultChoiceDetail1,
            label_InfoB2HP, UI_MESSAGE.SurvivalBattleResultChoiceDetail2);
        Tell(shield, label_InfoB1Shield, UI_MESSAGE.SurvivalBattleResultChoiceDetail3,
            label_InfoB2Shield, UI_MESSAGE.SurvivalBattleResultChoiceDetail4);
    }

    private static void Tell((int Amount, int IsGain) change, Label gain, UI_MESSAGE gainText, Label loss, UI_MESSAGE lossText)
    {
        (gain.Owner.IsActive, loss.Owner.IsActive) = (change.IsGain == IsSet, change.IsGain != IsSet);
        (gain.Text, loss.Text) = (UIHelper.GetLocalSwitchUI(gainText, change.Amount), UIHelper.GetLocalSwitchUI(lossText, change.Amount));
    }

    /// <summary>Who has kept his shield finds tracks more easily.</summary>
    private static int ChanceOfChase()
    {
        var basic = UIHelper.GetSystemVariable(SystemVariable.SurvivalBasicChaseRate);
        return Cache.Room.Me is { Status: { } left, Ability.CalcShield: > 0 and var whole }
            ? Math.Min(100, basic + (int)(left.shield * 100L / whole))
            : basic;
    }
}
