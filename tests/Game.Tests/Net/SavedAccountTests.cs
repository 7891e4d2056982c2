namespace Game.Tests.Net;

/// <summary>What a player without servers has earned outlives the program, however it ends.</summary>
public sealed class SavedAccountTests : ServerTest
{
    private static string Folder => Path.Combine(Files.Data, "offline");

    [Fact]
    public void Progress_survives_a_new_start()
    {
        Connect(false);
        var made = MakeRider();
        var id = Ask<BattlePVESingleStartData>(end => Rpc.I.BattlePVESingleRPC.BattlePVESingleStart(1, 1, [], [], end)).BattleId;
        Ask<BattlePVESingleResult>(end => Rpc.I.BattlePVESingleRPC.BattlePVESingleEnd(id, true, 1, 1, [], [], 9, 101, end));
        Lobby.Me.Mails.Add(new() { MailId = 5, Title = "[Ilse] sends \"hay\"" });
        Lobby.Me.Save();
        var before = Ask<vJoin>(end => Rpc.I.AuthRpc.Join(1, "", "", "", 0, "", end));

        Connect(false);
        var after = Ask<vJoin>(end => Rpc.I.AuthRpc.Join(1, "", "", "", 0, "", end));
        Assert.Equivalent(before, after, strict: true);
        Assert.Equal(made.Costume.Weapon, after.Costumes[0].Weapon);
        Assert.Equal((1, 101), (Lobby.Me.Selected.LastStage.StageId, Lobby.Me.Selected.LastStage.ClearRank));
        Assert.Equal("[Ilse] sends \"hay\"", Assert.Single(Lobby.Me.Mails).Title);
        var second = Ask<vPlayer>(end => Rpc.I.AuthRpc.CreatePlayer(BodyType.Big, "Joris", end));
        Assert.True(second.Items.TrueForAll(item => before.Items.TrueForAll(old => old.ItemUiid != item.ItemUiid)));
    }

    [Fact]
    public void What_the_disk_refused_is_saved_with_the_next_change()
    {
        Connect(false);
        File.WriteAllText(Folder, "in the folder's place");
        UIManager.I.ClearData();
        var made = MakeRider();
        File.Delete(Folder);
        Ask<SelectPlayerResult>(end => Rpc.I.AuthRpc.SelectPlayer(made.Player.PlayerId, end));
        Connect(false);
        Assert.Equal("Maren", Lobby.Me.Selected.Player.PlayerName);
    }
}
