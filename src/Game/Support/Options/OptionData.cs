namespace Game.Support;

/// <summary>The player's settings on this device, as their file holds them.</summary>
public sealed class OptionData
{
    public const int CurrentVersion = 1;

    public int Version;
    public int RecordVersion;
    /// <summary>The language was settled, by the device or the player.</summary>
    public bool ConfirmLang;
    public GameInfo? GameInfo;
}

/// <summary>Switches are 1 for on and 0 for off.</summary>
public sealed class GameInfo
{
    /// <summary>"KR" and its like.</summary>
    public string? country;
    public string? server;
    /// <summary>A member of <see cref="LocalLanguage"/>.</summary>
    public string? language;
    /// <summary>0 low, 1 middle, others high.</summary>
    public int quality;
    public int push;
    public int nightpush;
    /// <summary>Volumes from 0 to 1.</summary>
    public float bgm;
    public float fxsound;
    public int reverseupdown;
    public int reverseleftright;
    public int leftHandMode;
    public int useVibration;
    public string? adjustTarget;
    /// <summary>Battles are not recorded by themselves.</summary>
    public bool preventRecord;
    /// <summary>The tilt at which the aim rests; 0 for not set.</summary>
    public float aimBalance;
    /// <summary>Aiming by 0 tilt and joystick, 1 tilt, 2 joystick.</summary>
    public int mode;
    /// <summary>Sensitivities in steps of their sliders.</summary>
    public int joystickSpeed;
    public int gyroSpeed;
    public int aimSpeed;
    /// <summary>Help with aiming.</summary>
    public bool auxiliary;
}
