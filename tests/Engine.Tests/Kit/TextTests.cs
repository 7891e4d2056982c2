namespace Engine.Tests;

public sealed class TextTests : KitTest
{
    private static Label Write(string text, TextOverflow overflow = TextOverflow.Free, float width = 300,
        float height = 30, int fontSize = 20)
    {
        var label = Make("label").Add<Label>();
        (label.Text, label.Overflow, label.FontSize, label.Size) = (text, overflow, fontSize, new(width, height));
        return label;
    }

    [Fact]
    public void Size_follows_the_text_at_once_and_with_its_overflow()
    {
        var free = Write("Bow");
        var short1 = free.Size.X;
        free.Text = "Bow and arrow";
        Assert.True(free.Size.X > short1 * 2 && free.Size.Y is > 20 and < 30);
        free.FontSize = 0;
        Assert.Equal(0, free.Size.X);

        const string Long = "A long sentence that certainly needs more than one single line";
        var grown = Write(Long, TextOverflow.Grow, 200);
        Assert.True(grown.Size.X == 200 && grown.Size.Y > 60);

        var shrunk = Write(Long, TextOverflow.Shrink, 200, 24);
        Assert.True(shrunk.Layout.FontSize < 12 && shrunk.Shown == Long);

        var cut = Write(Long, TextOverflow.Cut, 200, 24);
        Assert.True(Long.StartsWith(cut.Shown) && cut.Shown.Length is > 10 and < 30);
        Assert.Equal("[FF0000]A[-] long", Write("[FF0000]A[-] long", TextOverflow.Cut).Shown);
    }

    [Fact]
    public void Letters_can_be_pictures_that_code_fills_in()
    {
        var font = Make("font").Add<BitmapFont>();
        font.LineHeight = 10;
        font.Glyph('1').Advance = 5;
        font.Glyph('7').Advance = 6;
        font.Glyph('7').Kerning['1'] = -2;
        var label = Write("17", fontSize: 20);
        label.BitmapFont = font;
        Assert.Equal(18, label.Size.X);
        font.Glyph('1').Advance = 15;
        font.MarkChanged();
        Assert.Equal(38, label.Size.X);
    }

    /// <summary>What is read, without marks, and the colour of its first and last letter.</summary>
    [Theory]
    [InlineData("[FF0000]a[-]b", "ab", "FF0000", null)]
    [InlineData("[FF0000]a[00FF0080]b[-]c", "abc", "FF0000", "FF0000")]
    [InlineData("[World] [x", "[World] [x", null, null)]
    [InlineData("one\\ntwo\r\n", "one\ntwo\n", null, null)]
    public void Markup_colours_and_breaks(string text, string plain, string? first, string? last)
    {
        var marked = MarkedText.Parse(text);
        Assert.Equal(plain, marked.Plain);
        Assert.Equal(first is null ? null : Colour.Parse(first), marked.ColourAt(0));
        Assert.Equal(last is null ? null : Colour.Parse(last), marked.ColourAt(plain.Length - 1));
        Assert.Null(MarkedText.Parse(Markup.Neutral(text)).ColourAt(plain.Length - 1));
    }

    /// <summary>The last is no language of the game, but riders have such names.</summary>
    [Theory]
    [InlineData("활을 당겨라")]
    [InlineData("弓を引いて放つ")]
    [InlineData("拉开弓箭")]
    [InlineData("น้ำใจนักธนู")]
    [InlineData("Kéo cung đi nào")]
    [InlineData("Draw the bow")]
    [InlineData("ئۇيغۇر ئوقياچى")]
    [InlineData("ቀስተኛ")]
    public void Every_language_has_its_letters(string text)
    {
        var shaped = ShapedText.Of(text, FontFace.Default, false, false);
        Assert.DoesNotContain(shaped.Glyphs, g => g.Id == 0);
        Assert.NotNull(FontFile.At(shaped.Glyphs[0].Font).Typeface);
        Assert.True(shaped.Advances.Sum() > text.Length * 0.2f);
    }

    [Fact]
    public void Uyghur_runs_from_the_right_with_joined_letters_and_keeps_numbers()
    {
        var word = ShapedText.Of("ئۇيغۇر", FontFace.Default, false, false);
        Assert.True(word.RightToLeft);
        Assert.Equal(word.Glyphs.Select(g => g.Letter).OrderDescending(), word.Glyphs.Select(g => g.Letter));
        // Between two others a letter has another shape than alone.
        var alone = ShapedText.Of("غ", FontFace.Default, false, false).Glyphs[0].Id;
        Assert.DoesNotContain(word.Glyphs, g => g.Id == alone);

        Assert.Null(Bidi.Levels("Draw 12", false));
    }

    /// <summary>In a right-to-left line, 1 runs from the right and 2 from the left; in another one, 0 from the left.</summary>
    [Theory]
    [InlineData("ئۇ 12 ر Bow", "11122111222")]
    [InlineData("5-باب", "21111")]
    [InlineData("ئۇ +5%, 1/3", "11122211222")]
    [InlineData("ئۇ 10:30 – 2-3", "11122222111212")]
    [InlineData("Aldan7 12 ئۇ", "222222122111")]
    [InlineData("ئۇ (Aldan) 5", "111122222112")]
    [InlineData("«Q»: 5 ئۇ", "121112111")]
    [InlineData("a ئر12", "001122", false)]
    [InlineData("a ئر 12 ئر", "0011122111", false)]
    public void Names_and_numbers_stand_in_their_places_in_a_line_from_the_right(string text, string levels, bool fromRight = true) =>
        Assert.Equal(levels, string.Concat(Bidi.Levels(text, fromRight)!));

    [Fact]
    public void The_caret_keeps_to_the_letters_of_a_line_from_the_right()
    {
        var label = Write("ئۇ 12");
        float X(int letter) => label.PlaceOf(letter).X;
        // What is typed next stands at the left end, where the number begins.
        Assert.True(X(0) > X(1) && X(1) > X(2) && X(2) > X(4) && X(4) > X(3) && X(3) == X(5));
    }

    [Theory]
    [InlineData("弓を引く。矢", 1, 2, 3, 5)]
    [InlineData("Draw the bow", 5, 9)]
    [InlineData("For 6 s. 7 shots", 4, 9, 11)]
    [InlineData("활을 당겨라", 3)]
    [InlineData("เก่งมาก", 3, 4, 6)]
    [InlineData("ดี ๆ นะ", 5)]
    public void Lines_end_where_the_language_allows(string text, params int[] places) =>
        Assert.Equal(places, Enumerable.Range(1, text.Length - 1).Where(i => LineBreaks.Allowed(text, i)));

    [Theory, InlineData("找……", 1), InlineData("A……", 1), InlineData("找A…", 2)]
    public void Dots_stand_as_high_as_those_of_the_letters_before_them(string text, int fonts) =>
        Assert.Equal(fonts, ShapedText.Of(text, FontFace.Default, false, false).Runs.Length);

    [Theory]
    [InlineData("使えるスキルポイントがあります！", 3, 11)]
    [InlineData("ここで新しい矢を覚えます。", 3, 6, 8)]
    [InlineData("お守りを外す", 4)]
    [InlineData("拉满弓。放", 1, 2, 4)]
    public void Japanese_lines_end_between_phrases(string text, params int[] places) =>
        Assert.Equal(places, Enumerable.Range(1, text.Length - 1)
            .Where(i => LineBreaks.Allowed(text, i) && !LineBreaks.IsWithinPhrase(text, i)));
}
