/*
 * Copies the stored options into the controls on every showing, and lets each press write its
 * value back at once. Volume goes through ShowVolume, which ties a slider to its picture and to
 * SoundController. Friendly matches differ: the switch is drawn from the player in Cache, and a
 * press only sends a request. A change of quality ends in a routine that runs on the root form.
 */
namespace Game.Lobby;

using static PacketHolder._PACKET_TYPE_;

/// <summary>Sound, picture, language, and what the player wants to hear of.</summary>
public sealed class OptionGameTab : BaseTab
{
    private const int NightBegins = 9, NightEnds = 8, FullVolume = 100;

    public OptionSlider Music, Effects;
    public Sprite MusicSign, EffectSign;
    public Choice Quality, Push, NightPushChoice, FriendlyMatch, AutoRecord;
    public SceneObject PushRow, NightPush;
    public Label NightPushLabel, LanguageLabel;

    private static OptionInfo Options => OptionInfo.I;

    public override void Show()
    {
        base.Show();
        InitializeOption();
    }

    public void InitializeOption()
    {
        PushRow.IsActive = Ports.PushNotices.IsAvailable;
        // Needs both the push row and Korea, so without push notices it stays hidden there too.
        NightPush.IsActive = PushRow.IsActive && Options.IsKorea;
        NightPushLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.NightPushPeriod, NightBegins, NightEnds);
        LanguageLabel.Text = LocalSwitch.DisplayName(LocalSwitch.CurLocal);
        ShowVolume(Music, MusicSign, Options.BGMVolume, SoundController.I.SetBGMSoundVolume);
        ShowVolume(Effects, EffectSign, Options.FXSVolume, SoundController.I.SetFXMSoundVolume);
        Push.Show(Options.Push == 1);
        NightPushChoice.Show(Options.NightPush == 1);
        Quality.Show(Options.Quality);
        AutoRecord.Show(!Options.AutoRecordOff);
        OnFriendlyMatch();
    }

    /// <summary>
    /// Setting the slider also applies the volume and redraws the picture. The former volume is not
    /// remembered: from 35 a press gives 0, and the next gives 100.
    /// </summary>
    public void OnBGMSound() => Music.Set(Music.Value > 0 ? 0 : FullVolume);
    public void OnFXMSound() => Effects.Set(Effects.Value > 0 ? 0 : FullVolume);
    public void onCheckPush(bool isOn) => Options.Push = isOn ? 1 : 0;
    public void onCheckNightPush(bool isOn) => Options.NightPush = isOn ? 1 : 0;
    /// <summary>
    /// Stored as it comes, so true means off; InitializeOption negates it for the switch.
    /// </summary>
    public void onCheckAutoRecord(bool isOff) => Options.AutoRecordOff = isOff;
    public void OnFriendlyMatchEnable() => RefuseFriendlyMatches(false);
    public void OnFriendlyMatchDisable() => RefuseFriendlyMatches(true);
    public void OnChangeLocalLanguage() => parentForm!.Root!.ShowPopUpType(EPopUpType.OptionLanguagePopup);

    /// <param name="quality">0 low, 1 middle, 2 high.</param>
    public void OnCheckQuality(int quality)
    {
        if (quality == Options.Quality) return;
        if (quality == 0) MainSceneManager.CameraHandler?.SetBlur(false);
        Options.Quality = quality;
        Options.ResetShadows();
        // On the root, which outlasts this page.
        parentForm!.Root!.StartRoutine(ResolutionChange(parentForm.Root));
    }

    private static IEnumerator ResolutionChange(BaseFormScene root)
    {
        UIManager.I.ShowLoadingView(false);
        root.ScreenFade(false, 0);
        // Lets a frame pass between asking for the loading view and ScreenSetting.
        yield return null;
        Options.ScreenSetting();
        UIManager.I.HideLoadingView();
    }

    private static void ShowVolume(OptionSlider slider, Sprite sign, float volume, Action<float> apply)
    {
        // The slider counts in percent, the options in shares: 0.35 is shown as 35. Show stores
        // the callback only after setting the number, so opening the page applies no volume.
        slider.Show((int)Maths.Round(volume * FullVolume), percent =>
        {
            // Without the cast this would divide whole numbers, and 35 / 100 would be 0.
            apply((float)percent / FullVolume);
            ShowSign();
        });
        ShowSign();

        void ShowSign() => sign.Picture = slider.Value > 0 ? "icon_sound" : "icon_mute";
    }

    /// <summary>The server keeps this choice, so the switch moves only when it has answered.</summary>
    private void RefuseFriendlyMatches(bool isRefused)
    {
        // Puts the switch back to what the cache says, whatever the press did to it. Then nothing
        // is sent if the choice is already so, or while an earlier request is still out.
        OnFriendlyMatch();
        if (isRefused == Cache.Me.SelectedPlayer!.RejectFriendlyMatch || PacketHolder.I.isPacketSend(FRIENDLY_MATCH)) return;
        PacketHolder.I.setPacketSend(FRIENDLY_MATCH, true);
        FriendlyMatcRpcHelper.SetFriendlyMatchReject(isRefused, _ =>
        {
            // Freed before looking at the page, which may be gone by now; otherwise later presses
            // would be refused. The answer's argument is ignored, as the switch is redrawn from
            // the cache either way.
            PacketHolder.I.setPacketSend(FRIENDLY_MATCH, false);
            if (this) OnFriendlyMatch();
        });
    }

    private void OnFriendlyMatch() => FriendlyMatch.Show(!Cache.Me.SelectedPlayer!.RejectFriendlyMatch);
}
