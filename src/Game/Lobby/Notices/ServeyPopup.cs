namespace Game.Lobby;

/// <summary>Invites to a survey, and names its reward.</summary>
public class ServeyPopup : BaseDialog
{
    public Label ItemLabel;
    public Picture Reward;

    public override EPopUpType Type => EPopUpType.ServeyPopup;

    public override void Show()
    {
        base.Show();
        SetData();
    }

    public void SetData()
    {
        var item = UIHelper.GetSystemVariable(SystemVariable.ServeyRewardItemId);
        var count = UIHelper.GetSystemVariable(SystemVariable.ServeyRewardItemCount);
        ItemLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ServeyItemName, ItemMessage.GetItemMessage(item).Name, count);
        UIHelper.ShowImage(Reward, l_Item.Find(item)?.AssetName ?? "");
    }

    /// <summary>The address of the survey has places for language and platform, which the review address fills.</summary>
    public void OnServey() => Browser.Open(AppConfig.GetReviewURL());
}
