namespace Game.Support;

/// <summary>The player's settings on this device. Reading and writing them is all a screen needs: what they act on follows.</summary>
public sealed partial class OptionInfo : Singleton<OptionInfo>, IAwakable
{
    /// <summary>Values of <see cref="Mode"/>: aiming by tilt or mouse, and by dragging.</summary>
    public const int OnlyGyro = 1, OnlyJoystick = 2;

    private const string OptionFile = "option_android.txt";
    private const float NeutralTilt = -0.5f;

    private bool bDirty;

    public OptionData Data { get; private set; } = new();

    /// <summary>The device was too slow: effects are left out.</summary>
    public bool IsLowRender { get; set; }
    public bool IsKorea { get; set; }
    /// <summary>The Korean publisher's sign-in is being tried out.</summary>
    public bool IsTavikTest { get; set; }

    public string Country { get => Game.country ?? ""; set => Set(ref Game.country, value); }
    public string Server { get => Game.server ?? ""; set => Set(ref Game.server, value); }
    public string Language { get => Game.language ?? ""; set => Set(ref Game.language, value); }
    public int Quality { get => Game.quality; set => Set(ref Game.quality, value); }
    public int Push { get => Game.push; set => Set(ref Game.push, value); }
    public int NightPush { get => Game.nightpush; set => Set(ref Game.nightpush, value); }
    public float BGMVolume { get => Game.bgm; set => Set(ref Game.bgm, value); }
    public float FXSVolume { get => Game.fxsound; set => Set(ref Game.fxsound, value); }
    public int ReverseUpDown { get => Game.reverseupdown; set => Set(ref Game.reverseupdown, value); }
    public int ReverseLeftRight { get => Game.reverseleftright; set => Set(ref Game.reverseleftright, value); }
    public int LeftHandMode { get => Game.leftHandMode; set => Set(ref Game.leftHandMode, value); }
    public int UseVibration { get => Game.useVibration; set => Set(ref Game.useVibration, value); }
    public bool AutoRecordOff { get => Game.preventRecord; set => Set(ref Game.preventRecord, value); }
    public float AimBalance { get => Game.aimBalance; set => Set(ref Game.aimBalance, value); }
    public int Mode { get => Game.mode; set => Set(ref Game.mode, value); }
    public int JoystickSpeed { get => Game.joystickSpeed; set => Set(ref Game.joystickSpeed, value); }
    public int GyroSpeed { get => Game.gyroSpeed; set => Set(ref Game.gyroSpeed, value); }
    public int AimSpeed { get => Game.aimSpeed; set => Set(ref Game.aimSpeed, value); }
    public bool Auxiliary { get => Game.auxiliary; set => Set(ref Game.auxiliary, value); }

    /// <summary>Saved at once.</summary>
    public int RecentRecordVersion
    {
        get => Data.RecordVersion;
        set
        {
            if (value == Data.RecordVersion) return;
            Set(ref Data.RecordVersion, value);
            Save(false, false);
        }
    }

    private GameInfo Game => Data.GameInfo!;

    public void Awaken()
    {
        Load();
        LocalSwitch.Initialize(Language, Data.ConfirmLang);
        Language = LocalSwitch.CurLocal.ToString();
        ScreenSetting();
        CountrySetting();
        FontSetting();
        PushSetting();
        AimBalanceSetting();
    }

    /// <summary>A file that is missing, damaged or of another version gives way to the settings that come with the game.</summary>
    public void Load()
    {
        Data = XmlLoader.TryLoadXml<OptionData>(OptionFile) is { Version: OptionData.CurrentVersion, GameInfo: not null } stored
            ? stored
            : Shipped() ?? new();
        Data.GameInfo ??= new();
        Data.Version = OptionData.CurrentVersion;
    }

    /// <summary>Writes what has changed since the start. A file that cannot be written stays as it was.</summary>
    /// <param name="b_push">Tell the device which notices the player wants; a desktop shows none.</param>
    /// <param name="b_forcely">Also when nothing has changed.</param>
    public void Save(bool b_push, bool b_forcely)
    {
        if (!bDirty && !b_forcely) return;
        XmlLoader.TrySaveXml(Data, OptionFile);
        if (b_push) PushSetting();
    }

    public void PushSetting()
    {
        AndroidHelper.SetOption("Push", Push);
        AndroidHelper.SetOption("NightPush", NightPush);
    }

    public void CountrySetting()
    {
        var country = AppConfig.GetCountryCode();
        if (country != Country)
        {
            Country = country;
            Save(false, false);
        }
        IsKorea = Country == "KR";
    }

    /// <param name="isTavikTestKorea">Counts in place of the device's country during the test.</param>
    public void SetTavikTest(bool isTavikTest, bool isTavikTestKorea) =>
        (IsTavikTest, IsKorea) = (isTavikTest, isTavikTest ? isTavikTestKorea : Country == "KR");

    public void AimBalanceSetting()
    {
        if (AimBalance == 0) AimBalance = NeutralTilt;
    }

    private static OptionData? Shipped() =>
        BuiltIn.Load<TextFile>(Path.ChangeExtension(OptionFile, null)) is var file && file
            ? XmlLoader.TryDeserialize<OptionData>(file.Text)
            : null;

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        bDirty = true;
    }
}
