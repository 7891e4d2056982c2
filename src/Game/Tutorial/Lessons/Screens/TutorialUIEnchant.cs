namespace Game.Tutorial;

/// <summary>Strengthens a made-up bow with made-up spares and gold.</summary>
public sealed class TutorialUIEnchant : TutorialUIBase
{
    private const int PayingStep = 4, PaidStep = 5;

    private ItemEnchantForm ParentEnchantForm = null!;
    private readonly StagedMoney gold = StagedMoney.Gold();

    public override void OnFinishTitleAnimation()
    {
        var spare = AsInHand(UIHelper.GetSystemVariable(SystemVariable.EnchantTutorialMaterial));
        var piece = MakeWeaponTutorialData(AsInHand(UIHelper.GetSystemVariable(SystemVariable.EnchantTutorialWeapon)));
        // One spare is enough for its next level.
        piece.Exp = Math.Max(0, ItemGrowth.NextLevelOf(piece)?.NeedExp - ItemGrowth.LevelOf(piece)?.MaterialExp ?? 0);
        ParentEnchantForm.Stage(piece, [MakeWeaponTutorialData(spare, 2), MakeWeaponTutorialData(spare, 3)]);
    }

    public override void OnPrePlay(int step)
    {
        if (step == PaidStep) gold.PutBack();
        if (step != PayingStep) return;
        gold.Lend(ItemGrowth.LevelOf(ParentEnchantForm.Target)?.CoinCount ?? 0);
        ParentEnchantForm.RefreshInfo();
    }

    public override void OnStopCallback()
    {
        gold.PutBack();
        if (ParentEnchantForm == null) return;
        ParentEnchantForm.Unstage();
        // Another screen would close a box that tells why the lesson has ended.
        if (ParentEnchantForm.Root is var root && root && !root.IsAsking()) root.OnForceBack();
        Toast(UI_TUTORIAL.TutorialTextEnchant_Reward);
    }

    protected override void OnCreated() => ParentEnchantForm = this.Above<ItemEnchantForm>(true)!;
}
