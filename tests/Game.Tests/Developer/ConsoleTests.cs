namespace Game.Tests.Developer;

public sealed class ConsoleTests : GameTest
{
    private readonly List<string> done = [];
    private readonly CommandList commands;

    public ConsoleTests() => commands = new([
        new("clear", "", () => done.Add("cleared")),
        new("close", "", (int a, int b) => done.Add($"{a + b}")),
        new("wait", "", (float seconds) => done.Add($"{seconds}")),
        new("close door", "", (Paint paint, bool locked = true, string by = "me") => done.Add($"{paint} {locked} {by}")),
    ]);

    private enum Paint { Red, Blue }

    [Theory]
    [InlineData("Clear", "cleared"), InlineData("close 5 7", "12"), InlineData("CLOSE  b=1 5", "6")]
    [InlineData("close door red", "Red True me"), InlineData("close door by=\"the wind\" blue off", "Blue False the wind")]
    [InlineData("close door red locked", "Red True me"), InlineData("wait 0.25", "0.25"), InlineData("wait NaN", "but a number")]
    [InlineData("", "no command ''"), InlineData("open", "no command 'open'"), InlineData("clear all", "nothing to do with 'all'")]
    [InlineData("close 5", "needs 'b'"), InlineData("close 5 x", "takes no 'x' as b"), InlineData("close 5 99999999999", "but a number")]
    [InlineData("close door 1", "but Red, Blue"), InlineData("close door red maybe", "but on or off")]
    public void A_line_runs_a_command_or_says_why_not(string line, string said)
    {
        var complaint = Record.Exception(() => commands.Run(line, (_, _) => { }));
        if (complaint is null) Assert.Equal([said], done);
        else Assert.Contains(said, Assert.IsType<ArgumentException>(complaint).Message);
        Assert.Equal(complaint is null ? 1 : 0, done.Count);
    }

    [Fact]
    public void A_command_that_is_added_later_runs_like_the_others_and_takes_no_others_name()
    {
        commands.AddCommand("wave", () => done.Add("waved"));
        commands.AddParamCommand("add", (int a, int b) => done.Add($"{a + b}"));
        commands.Run("WAVE", (_, _) => { });
        commands.Run("add 5 7", (_, _) => { });
        Assert.Equal(["waved", "12"], done);
        Assert.Throws<ArgumentException>(() => commands.AddCommand("Clear", () => { }));
    }

    [Theory]
    [InlineData("", ""), InlineData("cl", "cl"), InlineData("CLE", "clear "), InlineData("clo", "close")]
    [InlineData("close d", "close door ")]
    [InlineData("open", "open"), InlineData("close door r", "close door r")]
    public void Tab_adds_what_is_certain(string line, string completed) => Assert.Equal(completed, commands.Complete(line));

    [Fact]
    public void The_log_keeps_the_last_99_lines_also_while_the_console_is_closed()
    {
        var console = new SceneObject("Console").Add<InGameConsole>();
        for (var i = 1; i <= 150; i++) EngineLog.Write(LogKind.Message, $"{i}");
        Assert.Equal(Enumerable.Range(52, 99).Reverse().Select(number => $"{number}"), console.Messages);
        console.strCommand = "levle 5";
        console.RunCommand();
        Assert.Contains("no command 'levle 5'", console.Messages.First());
    }
}
