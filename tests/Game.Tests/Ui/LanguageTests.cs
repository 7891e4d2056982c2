/*
 * Checks that texts, pictures and fonts already on screen follow the chosen language. Each test
 * builds a small piece from markup, switches with Choose and reads the same objects again, so
 * nothing is rebuilt in between.
 */
namespace Game.Tests.Ui;

public sealed class LanguageTests : ItemTest
{
    [Fact]
    public void Texts_of_every_table_follow_a_change_of_language_and_an_unknown_key_keeps_its_text()
    {
        var page = PieceTest.Make<Widget>(Table, $"""
            <Widget>
              <Label> <LocaleConvertEvent key="{l_EventUiMessageKo.List[0].Id}"/> </Label>
              <Label> <LocaleConvertResourceUI Id="1"/> </Label>
              <Label> <LocaleConvert key="NPC_03" isUseTutorial="true"/> </Label>
              <Label Text="Kept"> <LocaleConvertEvent/> </Label>
            </Widget>
            """);
        // No Hangul may appear in the first two texts; after the switch each must contain some. A
        // component without a key leaves its label alone.
        Assert.Matches(@"^[^|가-힣]+\|[^|가-힣]+\|Smith\|Kept$", Texts(page));
        Choose("KO");
        Assert.Matches(@"^[^|]*[가-힣][^|]*\|[^|]*[가-힣][^|]*\|대장장이\|Kept$", Texts(page));
    }

    [Fact]
    public void A_picture_with_words_is_that_of_the_language_or_else_the_English_one()
    {
        var stamp = PieceTest.Make<Picture>(Table, """<GameUITexture> <LocaleConvert key="Stamp_Done" isImage="true"/> </GameUITexture>""");
        var english = stamp.Texture;
        Choose("KO");
        // Both pictures must exist and differ, or the fallback check below would prove nothing.
        Assert.True(english && stamp.Texture && stamp.Texture != english);
        // No language of its own, so that nobody will ever draw one for it.
        Choose($"{LocalLanguage._basic_max}");
        Assert.Same(english, stamp.Texture);
    }

    [Fact]
    public void Lost_fonts_come_back_on_a_reset_and_with_the_next_language()
    {
        var reset = PieceTest.Make<LabelReset>(Table, """
            <Widget>
              <LabelReset localeConverts="Word" localeConvertSimples="Choice"/>
              <Label name="Word" TextId="SettingStart"/>
              <Widget name="Choice"> <DropDown/> <LocaleConvertForPopupList/> <Label name="Label"/> </Widget>
            </Widget>
            """);
        var labels = reset.AllBelow<Label>();
        Choose("ZH_CN");
        Assert.Equal(["Word", "Label"], InChinese());
        // Gives the labels a wrong font without changing the language, so only SetFonts can
        // restore it.
        foreach (var label in labels) label.Font = LocalSwitch.GetFont("UG");
        reset.SetFonts();
        Assert.Equal(["Word", "Label"], InChinese());

        IEnumerable<string> InChinese() => from label in labels where label.Font == LocalSwitch.GetFont("ZH_CN") select label.Owner.Name;
    }

    private static void Choose(string language)
    {
        // The state has to be set first, because the refresh that follows reads it.
        LocalSwitch.SetLocalLanguageState(language);
        UIManager.I.LanguageChangeStart();
    }
}
