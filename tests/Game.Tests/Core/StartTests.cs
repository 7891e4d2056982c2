using Game.Tests.Battle;
using static Game.Tests.FolderServer.Fault;

namespace Game.Tests;

/// <summary>The whole start as a player has it: what he is told when it fails, and that the way on leads into the game.</summary>
public sealed class StartTests() : GameTest(WholeContent.Folder)
{
    private const string Again = "PermissionButton/Ok";

    private readonly FolderServer server = new(Path.Combine(WholeContent.Folder, "server"));

    private static string Addresses => Path.Combine(Files.Data, "servers.json");

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("cdndata.xml", Cut, StartText.NoServer)]
    [InlineData("/tables", Changed, StartText.Incomplete)]
    [InlineData("patchfile.xml", Missing, StartText.Incomplete)]
    [InlineData("UI.bank", Changed, StartText.Incomplete)]
    public void A_failing_server_is_told_and_asked_again(string file, object fault, StartText told)
    {
        File.WriteAllText(Addresses, $$"""{ "content": "{{server.Address}}patch/" }""");
        server.Faults[file] = new([(FolderServer.Fault)fault]);
        StartUntil(told);
        Assert.Contains(file.TrimStart('/'), Host.Find("LabelTip").Require<Label>().Text);
        server.Faults.Clear();
        GoOn();
    }

    [Fact]
    public void A_silent_server_is_not_awaited_for_ever()
    {
        File.WriteAllText(Addresses, $$"""{ "content": "{{server.Address}}patch/" }""");
        server.Faults["cdndata.xml"] = new([Silent]);
        Download.Patience = 0.05f;
        StartUntil(StartText.NoServer);
        Host.Run(10);
        Host.Key(Key.Escape);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void Unreadable_addresses_are_told_before_the_game_goes_on_offline()
    {
        File.WriteAllText(Addresses, "{ content");
        StartUntil(StartText.NoAddresses);
        GoOn();
    }

    [Fact]
    public void Closed_settings_are_told_and_read_once_they_are_open()
    {
        var file = Path.Combine(Files.Data, "preferences.txt");
        Directory.CreateDirectory(file);
        StartUntil(StartText.Closed);
        Assert.Equal(file, Host.Find("LabelTip").Require<Label>().Text);
        Directory.Delete(file);
        File.WriteAllText(file, "platformpid=guest\n");
        GoOn();
        Assert.Equal("guest", Preferences.Text("platformpid"));
    }

    [Fact]
    public void A_second_game_leaves_the_folder_to_the_first()
    {
        using (File.Open(SavedAccount.LockPath, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            StartUntil(StartText.RunningAlready);
            Assert.False(Directory.Exists(SavedAccount.Folder));
        }

        GoOn();
        Assert.Throws<IOException>(() => File.OpenRead(SavedAccount.LockPath));
    }

    [Fact]
    public void A_lost_account_is_told_before_a_new_one_begins()
    {
        Files.WriteWhole(Path.Combine(SavedAccount.Folder, "account.json"), "{}");
        StartUntil(StartText.AccountBegunAnew);
        GoOn();
    }

    private void StartUntil(StartText told)
    {
        Preferences.Set(IntroVideoManager.IntroVideoPlayed, 1);
        Scenes.Load("Main");
        FolderServer.Await(Host, () => Scenes.Find("PermissionButton").Alive());
        Assert.Equal(told.Text(), Host.Find("Label2Basic").Require<Label>().Text);
    }

    private void GoOn()
    {
        Host.Run(10);
        Host.Press(Again);
        FolderServer.Await(Host, () => Scenes.Find("SelectServerUI").Alive());
        Host.Run(10);
        Host.Press("SelectServerUI/Start");
        Host.Until(() => GameManager.I.GetCurrentScene() == SceneType.LobbyNew, "the way into the lobby");
    }
}
