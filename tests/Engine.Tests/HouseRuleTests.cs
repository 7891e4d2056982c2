using System.Diagnostics;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Engine.Tests;

public sealed class HouseRuleTests
{
    /// <summary>Each line that breaks a rule ends with the word that the message must contain.</summary>
    private const string Code = """
        using Engine;
        using System;
        interface ITarget { void Hit(); }
        interface IPlain { }
        namespace Rules
        {
            enum Ending
            {
                Win = 1, Lose,
                Draw = 2, // Lose
            }
            enum QuestCode { Duel = 1, Sweep, Gift }
        }
        static class AchievementUtil
        {
            static readonly Rules.QuestCode[] Reported =
            [
                Rules.QuestCode.Duel,
                Rules.QuestCode.Sweep, // Sweep
                Rules.QuestCode.Gift, // Gift
            ];
            public static void Tell(Rules.QuestCode code) { }
            static void CalledByNobody() => Tell(Rules.QuestCode.Sweep);
        }
        class OpenedByNobody { void Show(Rules.QuestCode code) => AchievementUtil.Tell(Rules.QuestCode.Gift); }
        class Arena { void End() => AchievementUtil.Tell(Rules.QuestCode.Duel); }
        class Camp { Arena arena = new(); }
        class Start { Camp camp = new(); }
        interface Iface { int Buy(int what, int count) => 0; int Sell(int what) => 0; void Look() { } }
        class Shop : Iface
        {
            public int Buy(int what) => 1; // int Buy(int what, int count)
            public int Sell(int what) => 1;
        }
        class Plain : IPlain { public Plain Next; }
        class Target : Component, ITarget
        {
            public Target Next;
            public string Text;
            public void Hit() { }
            T First<T>(T x) where T : Component => x ?? null; // OrNull
            void Wrong(ITarget t, IPlain p, object o)
            {
                Next?.Hit(); // Alive()
                t?.Hit(); // OrNull
                var a = Next ?? this; // OrNull
                Next ??= this; // if
                if (Next is null) { } // Alive
                if (Next is not { }) { } // Alive
                if (Next is { Text: "a" }) { } // Alive
                if (t == null) { } // Alive
                if (null != t) { } // Alive
                var now = DateTime.Now; // Clock
                var dice = new Random(); // EngineRandom
                var number = float.Parse("1"); // InvariantCulture
                System.Threading.Thread.Sleep(1); // Wait
                System.Threading.Tasks.Task.Delay(1).Wait(); // routine
                var result = System.Threading.Tasks.Task.FromResult(1).Result; // routine
                Next.OrNull()?.Hit();
                var b = Next.OrNull() ?? this;
                if (Next == null || Next.Alive() || t.Alive() || p == null || p is null || o is Target { Text: "a" }) { }
                new Plain().Next?.ToString();
                Text?.ToString();
                var whole = int.Parse("1") + double.Parse("1", System.Globalization.CultureInfo.InvariantCulture);
            }
        }
        """;

    [Fact]
    public void The_compiler_refuses_what_breaks_a_rule_of_the_house()
    {
        var folder = Directory.CreateTempSubdirectory("archery-");
        try
        {
            var file = Path.Combine(folder.FullName, "code.cs");
            File.WriteAllText(file, Code);
            var references = Directory.GetFiles(Path.GetDirectoryName(typeof(object).Assembly.Location)!, "System*.dll")
                .Append(typeof(Component).Assembly.Location);
            string[] arguments =
            [
                Setting("Compiler"), "-nologo", "-noconfig", "-nostdlib", "-target:library", "-nowarn:CS0649",
                $"-out:{file}.dll", $"-analyzer:{Setting("Analyser")}", .. references.Select(r => $"-r:{r}"), file,
            ];
            using var compiler = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
            var messages = compiler.StandardOutput.ReadToEnd();

            var expected = Code.Split('\n').Select((line, i) => (Line: i + 1, Word: line.Split("// ").ElementAtOrDefault(1)))
                .Where(l => l.Word != null).ToList();
            var faults = Regex.Matches(messages, @"code\.cs\((\d+),\d+\): error (.*)")
                .Select(m => (Line: int.Parse(m.Groups[1].Value), Text: m.Groups[2].Value)).OrderBy(f => f.Line).ToList();
            Assert.True(expected.Select(e => e.Line).SequenceEqual(faults.Select(f => f.Line)), messages);
            Assert.All(expected.Zip(faults), pair => Assert.Contains(pair.First.Word!, pair.Second.Text));
        }
        finally
        {
            folder.Delete(true);
        }
    }

    private static string Setting(string name) =>
        typeof(HouseRuleTests).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(a => a.Key == name).Value!;
}
