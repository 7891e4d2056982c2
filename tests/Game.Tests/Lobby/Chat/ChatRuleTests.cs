namespace Game.Tests;

public class ChatRuleTests : WorldTest
{
    private static readonly WordFilter Filter = new(
    [
        new() { Text = "AB", Filter = 2 }, new() { Text = "abc", Filter = 3 }, new() { Text = "boss", Filter = 1 },
        new() { Text = "%EC%A2%86+", Filter = 2 }, new() { Text = " ", Filter = 3 }, new() { Text = "odd", Filter = 6 },
    ]);

    private static string HistoryFile => Path.Combine(ChattingManager.ChatHistoryDirectoryPath, "backup.log");

    [Theory]
    [InlineData("xAbCY", "x***Y")]
    [InlineData(" a b&c ", " ***** ")]
    [InlineData("abx abc", "**x ***")]
    [InlineData("aabc", "aabc")]
    [InlineData("İ좆!", "İ*!")]
    [InlineData("the odd boss", "the odd boss")]
    public void Banned_words_are_masked_letter_for_letter(string said, string shown) => Assert.Equal(shown, Filter.Mask(said));

    [Fact]
    public void A_name_is_refused_only_if_it_is_a_banned_name_as_a_whole() =>
        Assert.Equal(["ABC", "Boss"], new[] { "ABC", "xabcx", "ab", "Boss", "" }.Where(Filter.Forbids));

    [Fact]
    public void Talk_of_archery_passes_the_filter_of_the_game() =>
        Assert.Equal("both arrows hit, ********!", ChattingManager.I.ConvertBadWord("both arrows hit, bullshit!"));

    [Fact]
    public void A_line_passes_twice_in_a_row_and_a_burst_is_stopped_until_the_player_has_been_quiet()
    {
        List<SYSTEM_MESSAGE> told = [];
        var limit = new SpamLimit(told.Add);
        string Passing(string lines) => string.Concat(lines.Where(line => !limit.Refuses($"{line}")));
        void Rest(float seconds)
        {
            Pass(seconds);
            limit.Step();
        }

        Rest(6);
        Assert.Equal("aabb", Passing("aaabbbcd"));
        Assert.Equal([SYSTEM_MESSAGE.ChatSystem_Alert_NoRepeat, SYSTEM_MESSAGE.ChatSystem_Alert_NoRepeat,
            SYSTEM_MESSAGE.ChatSystem_Alert_StopBust], told);
        Rest(4);
        Assert.Equal("", Passing("e"));
        Rest(1.1f);
        Assert.Equal("e", Passing("be"));
    }

    [Fact]
    public void A_pause_writes_the_history_and_the_next_start_removes_it_whatever_has_become_of_it()
    {
        var chat = ChattingManager.I;
        chat.EnterChatChannel(200);
        chat.SendChatMsg("hello", null);
        chat.SendChatMsg("hi", null);
        Server.Settle();
        chat.SaveHistoryOnPause(true);
        Assert.Equal("200\nhi\nhello\n"u8, File.ReadAllBytes(HistoryFile));

        File.WriteAllBytes(HistoryFile, [0xFF, 0, 0xC3, 10]);
        Assert.Empty(new ChattingManager().AllChatMessageList);
        Assert.False(File.Exists(HistoryFile));

        Directory.CreateDirectory(HistoryFile);
        chat.SaveHistoryOnPause(true);
        Assert.Empty(new ChattingManager().AllChatMessageList);
    }
}
