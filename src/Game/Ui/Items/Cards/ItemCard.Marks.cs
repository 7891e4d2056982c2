namespace Game.Ui;

/// <summary>The marks that a screen sets after <see cref="UpdateItem"/>.</summary>
public sealed partial class ItemCard
{
    public void LockActive(bool isShown) => Infos.LockObj.IsActive = isShown;
    public void NewActive(bool isShown) => Infos.NewObj.IsActive = isShown;
    public void SelectActive(bool isShown) => Infos.SelectObj.IsActive = isShown;
    public void MultiCheckActive(bool isShown) => Infos.MultiSelectObj.IsActive = isShown;
    public void NotSaleActive(bool isShown) => Infos.NotSale.IsActive = isShown;
    public void CheckSpecialReward(bool isShown) => Infos.SpecialReward_Parts_Label.IsActive = isShown;
    public void UpMarkActive(bool isShown) => Infos.UpMarkObj.IsActive = isShown;
    public void DownMarkActive(bool isShown) => Infos.DownMarkObj.IsActive = isShown;

    /// <summary>How it compares with what is worn.</summary>
    public void MarkActive(bool isBetter) => (Infos.UpMarkObj.IsActive, Infos.DownMarkObj.IsActive) = (isBetter, !isBetter);

    /// <param name="comparison">Above 0 for better, below for worse.</param>
    public void MarkActive(int comparison)
    {
        if (comparison == 0) MarkDeActive();
        else MarkActive(comparison > 0);
    }

    public void MarkDeActive() => Infos.UpMarkObj.IsActive = Infos.DownMarkObj.IsActive = false;

    /// <summary>Stays when another record is shown.</summary>
    /// <param name="page">On which it is worn, from 0; -1 for none.</param>
    public void PresetActive(long page)
    {
        Infos.PresetObj.IsActive = page >= 0;
        if (page >= 0) Infos.PresetLabel.Text = $"{page + 1}";
    }

    /// <summary>Stays when another record is shown.</summary>
    public void ShowDetailTexture(bool isShown) => Infos.ViewDetail.IsActive = isShown;

    public void LightFxPlay() => Infos.LightFx.Restart();

    /// <summary>Where screens hang effects of their own.</summary>
    public Transform GetEffectTrans() => Infos.EffectFxTrans;
}
