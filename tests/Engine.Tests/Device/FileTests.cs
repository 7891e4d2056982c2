using System.Runtime.Versioning;

namespace Engine.Tests;

public sealed class FileTests : EngineTest
{
    private static string Saved => Path.Combine(Files.Data, "preferences.txt");
    private static string Copy => Path.ChangeExtension(Saved, ".copy.txt");

    [Theory]
    [InlineData("../x")]
    [InlineData("a/../../x")]
    [InlineData("a\\..\\..\\x")]
    [InlineData("/etc/x")]
    [InlineData("C:\\x")]
    [InlineData("")]
    [InlineData(".")]
    public void Names_that_leave_their_folder_are_refused(string name) =>
        Assert.Throws<EngineException>(() => Files.Inside(Files.Cache, name));

    [Fact]
    public void Files_are_written_whole()
    {
        var path = Files.Inside(Files.Cache, "bundles\\a.txt");
        Files.WriteWhole(path, "one");
        Files.WriteWhole(path, "two");
        Assert.Equal("two", File.ReadAllText(path));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void Preferences_survive_with_every_character()
    {
        const string odd = "a=b\\n\r\n\\e\\b=";
        Preferences.Set("number", -5);
        Preferences.Set(odd, odd);
        Preferences.Set("gone", "x");
        Preferences.Delete("gone");
        Host.Minimise();
        var again = new PreferenceFile(Saved);
        Assert.Equal(["-5", odd], again.Values.Values.Order(StringComparer.Ordinal));
        Assert.Equal((-5, odd, 7, false),
            (Preferences.Number("number"), Preferences.Text(odd), Preferences.Number("gone", 7), Preferences.Has("gone")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("guest=ab")]
    [InlineData("guest=abd\n#1234abcd\n")]
    public void Damaged_preferences_come_back_from_their_copy(string damage)
    {
        Preferences.Set("guest", "abc");
        Preferences.Save();
        File.WriteAllText(Saved, damage);
        var again = new PreferenceFile(Saved);
        Assert.Equal("abc", again.Values["guest"]);
        again.Save();
        File.Delete(Copy);
        Assert.Equal("abc", (again = new PreferenceFile(Saved)).Values["guest"]);
        again.Save();
        Assert.Equal(File.ReadAllText(Saved), File.ReadAllText(Copy));
    }

    /// <summary>Memory read from its beginning answers as a bad part of a disk does.</summary>
    [Fact]
    public void Preferences_on_a_bad_part_of_the_disk_come_back_from_their_copy()
    {
        Preferences.Set("guest", "abc");
        Preferences.Save();
        File.Delete(Saved);
        File.CreateSymbolicLink(Saved, "/proc/self/mem");
        var again = new PreferenceFile(Saved);
        Assert.Equal("abc", again.Values["guest"]);
        again.Save();
        Assert.Equal(File.ReadAllText(Copy), File.ReadAllText(Saved));
    }

    [Fact]
    public void What_an_earlier_program_has_set_since_then_is_newer_than_the_copy()
    {
        Preferences.Set("food", "none");
        Preferences.Save();
        File.WriteAllText(Saved, "food=dumpling\n");
        Assert.Equal("dumpling", new PreferenceFile(Saved).Values["food"]);
    }

    [Fact]
    public void Of_two_damaged_files_each_gives_its_whole_lines()
    {
        File.WriteAllText(Saved, "guest=abc\nmount=d");
        File.WriteAllText(Copy, "guest=abc\nmount=def\nrid");
        Assert.Equal(["abc", "def"], new PreferenceFile(Saved).Values.Values);
    }

    [Fact]
    public void What_the_system_keeps_back_is_told_and_never_replaced()
    {
        Preferences.Set("guest", "new");
        Directory.CreateDirectory(Saved);
        var closed = new PreferenceFile(Saved);
        closed.Values["guest"] = "new";
        closed.Save();
        Assert.Equal(Saved, closed.Closed);
        Directory.Delete(Saved);
        File.WriteAllText(Saved, "guest=old\n");
        Assert.Equal((null, "old"), (closed.Closed, closed.Values["guest"]));
    }

    [Fact, UnsupportedOSPlatform("windows")]
    public void The_folder_is_the_players_own_and_what_a_kill_left_goes()
    {
        var (left, fresh) = (Path.Combine(Files.Data, "Patch/a.5f.new"), Path.Combine(Files.Data, "b.5f.new"));
        Files.WriteWhole(left, "half");
        File.WriteAllText(fresh, "another game is writing");
        File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddDays(-1));
        Files.RemoveUnfinished(Files.Data);
        Assert.Equal((false, true), (File.Exists(left), File.Exists(fresh)));

        const UnixFileMode others = (UnixFileMode)0x3F;
        File.SetUnixFileMode(Files.Data, File.GetUnixFileMode(Files.Data) | others);
        Preferences.Set("guest", "abc");
        Preferences.Save();
        Assert.True(Files.Own(Files.Data));
        Assert.Equal(UnixFileMode.None, (File.GetUnixFileMode(Files.Data) | File.GetUnixFileMode(Saved)) & others);
    }

    [Fact]
    public void The_log_reaches_its_handlers_on_the_main_thread_and_never_itself()
    {
        var seen = new List<(string, LogKind, int)>();
        EngineLog.Written += (text, _, kind) =>
        {
            seen.Add((text, kind, Environment.CurrentManagedThreadId));
            EngineLog.Write(LogKind.Message, "from the handler");
        };
        EngineLog.Write(LogKind.Message, "here");
        var other = new Thread(() => EngineLog.Write(LogKind.Warning, "there"));
        other.Start();
        other.Join();
        Assert.Single(seen);
        Host.Run();
        var here = Environment.CurrentManagedThreadId;
        Assert.Equal([("here", LogKind.Message, here), ("there", LogKind.Warning, here)], seen);
    }

    [Fact]
    public void What_a_desktop_lacks_answers_in_the_next_frame()
    {
        var heard = new List<string>();
        Ports.Billing.Ask(heard.Add);
        Browser.Open("file:///etc/hostname", () => heard.Add("closed"));
        Browser.Open("https://example.com/a b");
        Assert.Empty(heard);
        Host.Run();
        Assert.Equal(["The store is not available on this computer", "closed"], heard);
        Assert.Equal("https://example.com/a%20b", Assert.Single(((NoWindow)World.Current.Window).Browsed).AbsoluteUri);
    }

    [Fact]
    public void An_error_after_the_last_frame_still_fails_its_test()
    {
        EngineLog.Write(LogKind.Error, "too late");
        Assert.Contains("too late", Assert.Throws<EngineException>(Host.Dispose).Message);
    }
}
