/*
 * Lists one row per stat and hands the chosen one to PassiveEnchant for its details. OnInit must
 * come first, since it registers the tab and builds the list that the refreshes read. OnRefresh
 * redraws the labels and entries, OnAllRefresh the detail panel as well; a raise made in that
 * panel returns here through instance. The chosen index outlives OnInit.
 */
namespace Game.Lobby;

/// <summary>The stat tab of <see cref="SkillForm"/>: every stat at its first level, and the character's points.</summary>
public sealed class SkillTab_Passive : Component
{
    public SkillTab_PassiveEnchant PassiveEnchant;
    /// <summary>The points that are free, those that levels brought, and those that were bought.</summary>
    public Label UsalbeSp, NormalSP, PurchaseSP;
    public Label AttackLabel, HpLabel, DefenceLabel;
    public UIDraggablePanel2 ScrollView;

    private List<l_StatOption> _StatOptionList = [];
    private int _SelectIndex;

    public static SkillTab_Passive? instance => Live<SkillTab_Passive>.Instance;
    public static bool IsAlive => instance != null;

    private static vt_Player Rider => Cache.Me.SelectedPlayer!;

    public static int GetNormalSp() => Rider.Level * UIHelper.GetSystemVariable(SystemVariable.CharacterLevelupStatPoint);
    /// <summary>
    /// Spending does not lower this, unlike StatPoint: at level 10, with 3 points a level and 5
    /// bought, it gives 10 * 3 + 5 = 35.
    /// </summary>
    public static int GetTotalSp() => GetNormalSp() + Rider.PurchasedStatPoint;
    public static bool IsChargePossible() => Rider.PurchasedStatPoint < UIHelper.GetSystemVariable(SystemVariable.BuyCharacterstatMaxCount);

    public void OnInit()
    {
        Live<SkillTab_Passive>.Claim(this);
        // DistinctBy keeps the first level 0 row of a stat in table order; sorting by Id comes
        // afterwards.
        _StatOptionList =
            [.. l_StatOption.List.Where(row => row.StatOptionLevel == 0).DistinctBy(row => row.StatType).OrderBy(row => row.Id)];
        OnAllRefresh();
    }

    public void OnRefresh()
    {
        UsalbeSp.Text = $"{Rider.StatPoint}";
        NormalSP.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.Passive_NormalNum, GetNormalSp());
        PurchaseSP.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.Passive_SpecialNum, Rider.PurchasedStatPoint);
        (AttackLabel.Text, HpLabel.Text, DefenceLabel.Text) = ($"{Cache.Me.Attack:N0}", $"{Cache.Me.HP:N0}", $"{Cache.Me.Shield:N0}");
        ScrollView.Fill<PassiveSkillListItem>(_StatOptionList.Count, (entry, i) =>
        {
            entry.ShowInList(new() { StatType = _StatOptionList[i].StatType });
            entry.SelectSetting(i == _SelectIndex);
            entry.Require<Button>().Clicked.Set(() => SetSelectInfo(_StatOptionList[i], i));
        });
    }

    public void OnAllRefresh()
    {
        OnRefresh();
        // An empty list yields null here, on which the panel keeps what it shows.
        PassiveEnchant.OnInit(_StatOptionList.ElementAtOrDefault(_SelectIndex));
    }

    public void SetSelectInfo(l_StatOption? option, int index)
    {
        if (index == _SelectIndex) return;
        // Written before Refill, because the entries compare their own index with it to show the
        // choice.
        _SelectIndex = index;
        ScrollView.Refill();
        if (option is not null) PassiveEnchant.OnInit(option);
    }

    public void OnSPCharge()
    {
        // At the purchase limit nothing opens and nothing is told.
        if (IsChargePossible()) UIManager.BaseScene!.ShowPopUpType(EPopUpType.SkillPointBuyPopup);
    }

    /// <summary>These points are never given back.</summary>
    public void OnResetSP() => SkillNotice.Tell(SYSTEM_MESSAGE.STATPOINT_RESET_ERR_MSG);

    public void OnEnchantClose() => PassiveEnchant.Owner.IsActive = false;
}
