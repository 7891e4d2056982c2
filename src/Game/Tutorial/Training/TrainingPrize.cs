namespace Game.Tutorial;

/// <summary>A prize of a training stage, by icon, number and name.</summary>
public sealed class TrainingPrize : Component
{
    public GameUITexture Icon;
    public Label CountLabel, NameLabel;

    public void Show(l_Item item)
    {
        Owner.IsActive = true;
        (NameLabel.Text, CountLabel.Text) = (LocalSwitch.GetLocalItemMessage(item.Id).Name, "1");
        UIHelper.ReplaceImage(Icon, item.AssetName);
    }
}
