namespace Game.Battle;

/// <summary>A slot of a survival: once its free uses are spent, every further one has its price.</summary>
public sealed class SurvivalSkillSlot : UIBattleSkillSlot.SkillSlot
{
    /// <summary>In the place of the free uses.</summary>
    public SceneObject obj_Price;
    public GameUITexture tex_PriceType;
    /// <summary>For who can pay it, and for who cannot.</summary>
    public Label label_PriceOn, label_PriceOff;

    public override bool IsUsedUp => SkillCount < 1 || !IsFree && !CanPay;

    private static int skillCost => UIHelper.GetSystemVariable(SystemVariable.SurvivalSkillCostCount);
    private static l_Item? Currency => l_Item.Find(UIHelper.GetSystemVariable(SystemVariable.SurvivalSkillCostTypeId));

    private static bool CanPay => UIHelper.IsEnoughGoods(Currency?.SubCategory ?? ItemSubCategory.None, skillCost);

    private bool IsFree => SkillCountForSurvival > 0;

    public override void ShowCounts()
    {
        CountLabel.Text = $"{SkillCountForSurvival}";
        (CountLabel.Owner.IsActive, obj_Price.IsActive) = (IsFree, !IsFree);
        ShowLimit();
        if (IsFree) return;
        (label_PriceOn.Owner.IsActive, label_PriceOff.Owner.IsActive) = (CanPay, !CanPay);
        label_PriceOn.Text = label_PriceOff.Text = $"{skillCost}";
        if (Currency is { } money) UIHelper.ShowImage(tex_PriceType, money.AssetName);
    }
}
