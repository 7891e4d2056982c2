namespace Game.Lobby;

/// <summary>Who the player is, in the lobby's top bar: portrait, name, guild, level, and the way to the next level.</summary>
public class LobbyProfile : Component
{
    private const float c_fAniamtionTime = 0.5f, AnimationDelay = 1;

    public ProfileItem profile;
    public Label profileNameLabel, profileLevelLabel, profileGuildName, LobbyExpLabel;
    public SceneObject nationalAthleteFxObj;
    public Slider profileExpSlider;

    public SliderAnimation expSliderAni => profileExpSlider.Owner.GetOrAdd<SliderAnimation>();

    public virtual void UpdateCharacterInfo()
    {
        if (Cache.Me.SelectedPlayer is not { } player) return;
        profileNameLabel.Text = UIHelper.GetMyNationalAthleteName();
        ShowLevel(player.Level, player.Exp);
        UpdateFrameOrPic();
        UpdateGuildInfo();
        if (player.Level == 1) AnalyticsUtil.TrackEvent(player.Exp == 0 ? "PVP_Begin" : "PVP_Completed");
    }

    public void UpdateFrameOrPic() => profile.SetMyProfileInfo(GotoChoosePicture);

    public void UpdateGuildInfo()
    {
        var guild = Cache.Me.GetSelectedGuildInfo();
        profileGuildName.Owner.IsActive = guild is not null;
        profileGuildName.Text = ForeignText.Line(guild?.Name);
    }

    public void SetNationalAthlete(bool isAthlete)
    {
        nationalAthleteFxObj.IsActive = isAthlete;
        profileNameLabel.Text = UIHelper.GetMyNationalAthleteName();
    }

    public void ExpAnimation(float start, float target)
    {
        expSliderAni.SetDelayTime(AnimationDelay);
        expSliderAni.StartAniamtion(start, target, c_fAniamtionTime);
    }

    public void GotoCharacterDetailInfo() => CharDetailInfo.Open(Cache.SelectedPlayerid);
    public void GotoChoosePicture() => UIManager.BaseScene!.ShowFormTypeToAsync(EFormType.ChoosePictureForm, null);

    protected void ShowLevel(int level, int experience)
    {
        var share = l_Character.ExpShare(level, experience);
        profileLevelLabel.Text = UIHelper.GetLevelText(level);
        (profileExpSlider.Value, LobbyExpLabel.Text) = (share, $"{share * 100:00.00}%");
    }
}
