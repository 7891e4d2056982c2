namespace Game.Lobby;

/// <summary>The choice of a portrait and of a frame for it.</summary>
public class ChoosePictureForm : BaseTabForm
{
    /// <summary>The badge as it would look with what is chosen.</summary>
    public ProfileItem Preview;
    public Label RiderName;

    public override E_STYLE Style => E_STYLE.POPUP;
    public override EFormType Type => EFormType.ChoosePictureForm;

    public override void OnSelect()
    {
        Preview.SetMyProfileInfo();
        RiderName.Text = UIHelper.GetMyNationalAthleteName();
    }

    /// <summary>A choice was stored.</summary>
    public void ShowWorn()
    {
        Preview.SetMyProfileInfo();
        Preview.Owner.Require<ScaleTween>().Restart();
        UISoundPlayer.PlayRewardSound();
    }
}
