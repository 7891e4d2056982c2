using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Game.Tests.Battle;

/// <summary>
/// Two hundred mixed shots go as they went when they were recorded: servers and saved replays count on it. The file keeps a hash
/// of the state after each shot, then a short one of each field that the shot has changed. After a wanted change of the rules
/// delete the file and run this test once.
/// </summary>
public class RecordedFightTests
{
    [Fact]
    public void Fight_goes_as_recorded()
    {
        var played = Play();
        Assert.Equal(played, Play());
        var path = Path.Combine(Path.GetDirectoryName(ThisFile())!, "RecordedFight.txt");
        if (!File.Exists(path))
        {
            File.WriteAllLines(path, played.Select(shot => shot.Hashes));
            Assert.Fail("There was no record; now there is one.");
        }

        var recorded = File.ReadAllLines(path);
        Assert.Equal(played.Count, recorded.Length);
        foreach (var (hashes, shot) in recorded.Zip(played))
        {
            if (hashes == shot.Hashes) continue;
            var same = hashes.Split(' ').Zip(shot.Hashes.Split(' ')).Skip(1).TakeWhile(pair => pair.First == pair.Second).Count();
            Assert.Fail($"{shot.What}: {shot.Changes.ElementAtOrDefault(same) ?? "nothing more"} differs from the record");
        }
    }

    private static List<Shot> Play()
    {
        var fight = new GearedFight();
        var shots = new List<Shot>();
        var before = new SortedDictionary<string, string>();
        while (shots.Count < 200)
        {
            var what = $"Shot {shots.Count + 1}, {fight.Next()}";
            var state = FightState.Read(fight.Room, fight.Random);
            var changes = state.Except(before).Select(field => $"{field.Key} {field.Value}").ToArray();
            string[] hashes = [Hash(string.Join(';', state), 4), .. changes.Select(change => Hash(change, 1))];
            shots.Add(new(what, string.Join(' ', hashes), changes));
            before = state;
        }
        return shots;
    }

    private static string Hash(string text, int bytes) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, bytes);

    private static string ThisFile([CallerFilePath] string path = "") => path;

    private sealed record Shot(string What, string Hashes, string[] Changes)
    {
        public bool Equals(Shot? other) => Hashes == other?.Hashes;
        public override int GetHashCode() => Hashes.GetHashCode();
    }
}
