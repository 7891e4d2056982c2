using System.Reflection;

namespace Game.Tests;

public class LanguageTests : GameTest
{
    private static readonly Dictionary<LocalLanguage, string> Suffixes = new()
    {
        [LocalLanguage.KO] = "Ko", [LocalLanguage.JA] = "Ja", [LocalLanguage.ZH_CN] = "CN", [LocalLanguage.ZH_TW] = "TW",
        [LocalLanguage.TH] = "Th",
        [LocalLanguage.UG] = "UG", [LocalLanguage.VI] = "Vi", [LocalLanguage._basic_max] = "En", [LocalLanguage.EN] = "En",
    };

    [Theory]
    [InlineData("ZH-HANT", "ZH_TW")]
    [InlineData("ZH_TW", "ZH_TW")]
    [InlineData("ZH-HANS-CN", "ZH_CN")]
    [InlineData("EN-US", "EN")]
    [InlineData("KO_KR", "KO")]
    [InlineData("VI-VN", "VI")]
    [InlineData("FR", "EN")]
    [InlineData("zh-hant", "EN")]
    [InlineData("", "EN")]
    public void DevicesNameTheirLanguageInManyWays(string device, string language) =>
        Assert.Equal(language, LocalSwitch.AsLocalCode(device));

    [Theory]
    [InlineData(LocalLanguage.KO, "궁수7", true)]
    [InlineData(LocalLanguage.EN, "Robin Hood", false)]
    [InlineData(LocalLanguage.EN, "弓手", false)]
    [InlineData(LocalLanguage.JA, "弓手ローズ", true)]
    [InlineData(LocalLanguage.ZH_TW, "弓手", true)]
    [InlineData(LocalLanguage.ZH_CN, "궁수", false)]
    [InlineData(LocalLanguage.TH, "any thing!", true)]
    [InlineData(LocalLanguage.KO, "", true)]
    public void NamesHoldLettersOfTheLanguage(LocalLanguage language, string name, bool isGood)
    {
        LocalSwitch.CurLocal = language;
        Assert.Equal(isGood, LocalSwitch.CheckValidInput("CharName", name));
    }

    /// <summary>The device decides once; then the player's choice stays, over restarts.</summary>
    [Theory]
    [InlineData("ko_KR.UTF-8", null, "KO", "KO")]
    [InlineData("vi_VN.UTF-8", null, "VI", "VI")]
    [InlineData("ko_KR.UTF-8", "JA", "JA", "JA")]
    [InlineData("ko_KR.UTF-8", "VI", "VI", "VI")]
    [InlineData("ko_KR.UTF-8", "XX", "EN", "EN")]
    public void LanguageIsSettledAtTheFirstStart(string device, string? saved, string begun, string settled)
    {
        var before = Environment.GetEnvironmentVariable("LC_ALL");
        Environment.SetEnvironmentVariable("LC_ALL", device);
        try
        {
            if (saved is not null)
                XmlLoader.SaveXml(
                    new OptionData { Version = OptionData.CurrentVersion, ConfirmLang = true, GameInfo = new() { language = saved } },
                    "option_android.txt");
            Assert.Equal((begun, begun), (OptionInfo.I.Language, $"{LocalSwitch.CurLocal}"));
            LocalSwitch.DecideLocalLanguage();
            Assert.Equal((settled, settled), (OptionInfo.I.Language, $"{LocalSwitch.CurLocal}"));

            LocalSwitch.SetLocalLanguageState("TH");
            OptionInfo.ReleaseInstance();
            LocalSwitch.CurLocal = LocalLanguage.EN;
            Assert.Equal(("TH", LocalLanguage.TH, true), (OptionInfo.I.Language, LocalSwitch.CurLocal, LocalSwitch.IsLocal("TH")));
        }
        finally
        {
            Environment.SetEnvironmentVariable("LC_ALL", before);
        }
    }

    [Fact]
    public void EveryKindOfTextFollowsTheLanguage()
    {
        FillTexts();
        var ways = typeof(LocalSwitch).GetMethods()
            .Where(way => way.GetParameters() is [{ ParameterType: var type }] && type == typeof(int)).ToList();
        Assert.NotEmpty(ways);
        foreach (var (language, suffix) in Suffixes)
        {
            LocalSwitch.CurLocal = language;
            foreach (var way in ways)
            {
                foreach (var (kind, name, text) in PartsOf(way.Invoke(null, [7])!))
                    Assert.Matches($"^l_{kind}.*{(name is "CodeDesc" or "EnumCode" ? "Ko" : suffix)}$", text);
                var lacking = way.ReturnType == typeof(TipMessage) ? "" : "8";
                if (way.ReturnType != typeof(ErrorMessage))
                    Assert.All(PartsOf(way.Invoke(null, [8])!), part => Assert.Equal(lacking, part.Text));
            }
            Assert.Equal((7, $"l_Quest{suffix}"), (LocalSwitch.GetQuestList().Count, LocalSwitch.GetQuestList()[0].QuestGoal));
            Assert.Equal(7, GuideMessage.GetGuideMessageList().Count);
        }
    }

    [Fact]
    public void MissingTextsShowTheirNumber()
    {
        l_SystemMessageEn.LoadFromCSV("Id,Text\n1,Sell it?\n2,Sold");
        l_SystemMessageKo.LoadFromCSV("Id,Text\n1,팔까요?");
        LocalSwitch.CurLocal = LocalLanguage.KO;
        Assert.Equal(("팔까요?", "2"), (SystemMessage.GetSystemMassage(SYSTEM_MESSAGE.SELL_MSG_01), SystemMessage.GetSystemMassage(2)));
        l_SystemMessageEn.List = null!;
        Assert.Equal("1", SystemMessage.GetSystemMassage(1));
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(2, "b")]
    [InlineData(3, "3")]
    [InlineData(15, "15")]
    public void EventTextsAreCounted(int id, string text)
    {
        l_EventUiMessageEn.LoadFromCSV("Id,Text\n1,a\n2,b\n15,c");
        Assert.Equal(text, EventUiMessage.GetUIString(id));
    }

    [Fact]
    public void RefusalsWithoutTextTellTheirName()
    {
        l_ErrorMessageKo.LoadFromCSV("Id,EnumCode,WindowType,Text,TitleText\n"
            + "1,UnKnownError,2,{0} 오류,알림\n2,NotEnoughGold,3,금,알림\n3,NotEnoughCash,4,돈,알림");
        l_ErrorMessageEn.LoadFromCSV("Id,Text,TitleText\n1,{0} {went} wrong,Oh\n2,No gold,Shop");
        Assert.Equal(new("NotEnoughGold", 3, "No gold", "Shop"), ErrorMessage.GetErrorMessage(2));
        Assert.Equal(new("NotEnoughCash", 4, "NotEnoughCash {went} wrong", "Oh"), ErrorMessage.GetErrorMessage(3));
        Assert.Equal(new("NotEnoughArrow", 1, "NotEnoughArrow {went} wrong", "Oh"), ErrorMessage.GetErrorMessage(4));
        l_ErrorMessageEn.List = [];
        Assert.Equal(new("5555", 1, "5555", ""), ErrorMessage.GetErrorMessage(5555));
    }

    /// <summary>Texts 1 to 7 of every table, each with the name of its table as its words.</summary>
    private static void FillTexts()
    {
        foreach (var name in l_TableLoaderHelper.Loaders.Keys)
        {
            var type = l_TableLoaderHelper.TypeNamed(name)!;
            if (!type.GetInterfaces().Any(kind => kind.Name.StartsWith('I') && name.StartsWith("l_" + kind.Name[1..]))) continue;
            var columns = type.GetProperties(BindingFlags.Public | BindingFlags.Instance);
            var rows = Enumerable.Range(1, 7)
                .Select(id => string.Join(',', columns.Select(column => column.PropertyType == typeof(int) ? $"{id}" : name)));
            l_TableLoaderHelper.Loaders[name](string.Join('\n', [string.Join(',', columns.Select(column => column.Name)), .. rows]));
        }
        IUiMessage.LoadDictionaries();
        IItemMessage.LoadDictionaries();
    }

    private static IEnumerable<(string Kind, string Name, string Text)> PartsOf(object answer) =>
        answer is string plain ? [("", "", plain)]
        : from part in answer.GetType().GetProperties()
          where part.PropertyType == typeof(string)
          select (answer.GetType().Name.Replace("EventAchievement", "AchievementEvent"), part.Name, (string)part.GetValue(answer)!);
}
