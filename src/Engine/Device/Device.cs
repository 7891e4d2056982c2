namespace Engine;

public static class Device
{
    /// <summary>Random, made once for each installation.</summary>
    public static string Id
    {
        get
        {
            const string key = "DeviceId";
            if (!Preferences.Has(key))
            {
                Preferences.Set(key, Guid.NewGuid().ToString("n"));
                Preferences.Save();
            }
            return Preferences.Text(key);
        }
    }

    public static string Model => $"{RuntimeInformation.OSArchitecture} computer";
    public static string System => RuntimeInformation.OSDescription;

    /// <summary>"ko_KR" and its like, from the environment; where it says nothing, from the user's settings; else "en_US".</summary>
    public static string Locale
    {
        get
        {
            foreach (var name in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
                if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } value)
                    return value.Split('.', '@')[0] is var locale && locale is "C" or "POSIX" ? "en_US" : locale;
            return World.Current.Window.Locale is { Length: > 0 } wished ? wished : "en_US";
        }
    }

    /// <summary>Bytes.</summary>
    public static long FreeDisk => new DriveInfo(Files.Data).AvailableFreeSpace;
    /// <summary>Pixels that a keyboard on the screen covers: a desktop has its own.</summary>
    public const int KeyboardHeight = 0;
    public const string Platform = "Android";
}
