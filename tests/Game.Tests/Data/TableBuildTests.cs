using ContentBuild;
using ContentBuild.Tables;

namespace Game.Tests;

/// <summary>Authors write little and are told everything that is wrong at once; the game gets whole tables.</summary>
public sealed class TableBuildTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(content, true);

    [Fact]
    public void TablesAreFilledUp()
    {
        Write("tables/l_ItemClass.csv", "# badges\nClassPoint = 3\n\n AssetName, Id \nGrade_S, 7\n,8");
        Write("tables/l_ItemClass.Second.csv", "Id,ClassPoint\n9,5");
        Write("tables/l_ItemClass.Third.csv", "AssetName = Grade_D\nId\n10");
        Assert.Equal("Id,ClassPoint,AssetName\n7,3,Grade_S\n8,3,\n9,5,\n10,3,Grade_D\n", Built("l_ItemClass"));
        Assert.Equal("Id,AssetName\n", Built("l_GuildFlag"));
        Assert.Equal(394, Build(out _).Count);
    }

    [Fact]
    public void ALanguageThatNobodyHasBegunShowsEnglish()
    {
        Write("texts/ErrorMessage.txt", "Id | WindowType | En | Ko\n5 | 2 | No, {0} | 아니요, {0}\n5.TitleText | | Sorry | 이런\n6||Later|나중에");
        Assert.Equal("Id,Text,TitleText\n5,No{comma} {0},Sorry\n6,Later,\n", Built("l_ErrorMessageVi"));
        Assert.Equal("Id,EnumCode,WindowType,Text,TitleText\n5,,2,아니요{comma} {0},이런\n6,,0,나중에,\n", Built("l_ErrorMessageKo"));
        Write("texts/LastName_.txt", "Id|En|Ko\n1-2|Archer|궁수");
        Assert.Equal("Id,Text\n1,궁수\n2,궁수\n", Built("l_LastName_Kr"));
    }

    [Fact]
    public void EachTranslatorHasHisOwnFiles()
    {
        Write("texts/TipMessage.txt", "Id|En|Ko\n1|[FFD873]Draw[-] {0}|[FFD873]당겨요[-] {0}\n2|Aim|조준");
        Write("texts/Th/TipMessage.txt", "Id|Th\n1|[FFD873]ง้างธนู[-] {0}\n2|ธนู");
        Write("texts/Th/words.list", "ง้าง\nธนู");
        Assert.Equal("Id,Text\n1,[FFD873]ง้าง\u200Bธนู[-] {0}\n2,ธนู\n", Built("l_TipMessageTh"));

        Write("texts/Th/TipMessage.Second.txt", "Id|Th\n1|ธนู\n3|ธนู");
        Write("texts/Vi/TipMessage.txt", "Id|Vi\n1|Kéo {0}");
        Build(out var faults);
        Assert.Equal(
            [
                "texts/Th/TipMessage.Second.txt(2): stands in texts/Th/TipMessage.txt(2) already",
                "texts/Th/TipMessage.Second.txt(3): there is no such text in English",
                "texts/Vi/TipMessage.txt(2): Text has other colour marks in l_TipMessageVi than in English",
            ], faults);
        Assert.Contains("texts/TipMessage.txt(3): has no text in Vi", Missing(content));
    }

    [Fact]
    public void TextsOfEventsLeaveNoNumberOut()
    {
        Write("texts/EventUiMessage.txt", "Id|En|Ko\n2|Day {0}|{0}일째\n5|Gift|선물");
        Assert.Equal("Id,Text\n1,1\n2,{0}일째\n3,3\n4,4\n5,선물\n", Built("l_EventUiMessageKo"));
    }

    /// <summary>Of a chapter behind the road's end nobody is asked anything, and what its texts lack is listed apart.</summary>
    [Theory, InlineData(0), InlineData(2)]
    public void AChapterComesWithItsOwnFilesAndOneNumberOpensIt(int limit)
    {
        Write("tables/l_SystemVariable.csv", $"Id,Code,Data,Type\n176,ChapterOpenLimit,{limit},int");
        Write("tables/Curve.csv", "Column,Who,From,Value,Growth,Power\nExp,,20,1000,5,1\nMaxHP,Giant,20,16500,4,1");
        Write("tables/l_Monster.csv", "Id,AIScriptName,MaxHP\n30,Mon00000,90%");
        foreach (var chapter in new[] { 1, 2, 3 })
        {
            Write($"tables/l_Chapter.Chapter{chapter}.csv", $"Id\n{chapter}");
            var stages = Enumerable.Range(chapter * 10 - 9, 10).Select(stage => $"{stage},{chapter}");
            Write($"tables/l_Stage.Chapter{chapter}.csv", $"Exp = {(chapter < 3 ? "7" : "100%")}\nId,ChapterId\n{string.Join('\n', stages)}");
        }
        Write("tables/l_Quest.csv", "Id,QuestCode,CodeDesc\n101,6,Clear1by1\n102,64,Clear2by10");
        Write("tables/l_Quest.Chapter3.csv", "Id,QuestCode,CodeDesc\n301,65,Clear3by9");
        Write("texts/Chapter3.txt", "Id|En|Ko\nStageMessage 21|Stair|계단\nStageMessage 21.Scenario|Up.|위로.\nRoadMessage 1|No");
        Write("texts/Vi/TipMessage.txt", "Id|Vi");

        var tables = Build(out var faults);
        var isOpen = limit == 0;
        // A row of texts that no kind has is a fault; those of the tables' references do not matter here.
        Assert.Contains("texts/Chapter3.txt(4): begins with no kind of texts", faults);
        Assert.Equal("Id,Name,Scenario\n21,Stair,Up.\n", tables["l_StageMessageEn"]);
        Assert.Equal((isOpen ? "21" : "0", "22", "1050"), (Cell("l_Stage", 20, "NextStage"), Cell("l_Stage", 21, "NextStage"), Cell("l_Stage", 21, "Exp")));
        Assert.Equal("20800", Cell("l_Monster", 30, "MaxHP"));
        Assert.Equal(isOpen, tables["l_Quest"].Contains("\n301,102,"));
        Assert.Equal(isOpen, Missing(content).Contains("texts/Chapter3.txt(2): has no text in Vi"));

        string Cell(string table, int id, string column)
        {
            var rows = tables[table].Split('\n').Select(line => line.Split(',')).ToList();
            return rows.Find(row => row[0] == $"{id}")![Array.IndexOf(rows[0], column)];
        }
    }

    [Fact]
    public void AllFaultsAreListedAtTheirLines()
    {
        Write("tables/l_Unknown.csv", "Id");
        Write("tables/l_ItemBook.csv", "Id,Itemid,ItemId\n1,0,7\n2,0\nx,0,0\n\n3,0,31");
        Write("tables/l_Weapon.csv", "Id,SubCategory\n31,LongBow\n32,longBow");
        Write("texts/ItemMessage.txt", "Id|En|Fr\n31|Bow\n31|Bow\n32.Text|Bow\n32||\n32|Bow");
        Build(out var faults);
        Assert.Equal(
            [
                "tables/l_ItemBook.csv(1): there is no column 'Itemid'",
                "tables/l_ItemBook.csv(2): ItemId: there is no l_Item 7",
                "tables/l_ItemBook.csv(3): 2 cells for 3 columns",
                "tables/l_ItemBook.csv(4): Id: 'x' is no int",
                "tables/l_Unknown.csv(0): the game has no table of this name",
                "tables/l_Weapon.csv(3): SubCategory: 'longBow' is no ItemSubCategory",
                "texts/ItemMessage.txt(1): there is no column 'Fr'",
                "texts/ItemMessage.txt(3): 31.Name stands in line 2 already",
                "texts/ItemMessage.txt(4): ItemMessage has no text 'Text'",
                "texts/ItemMessage.txt(5): has no English text",
            ], faults);
    }

    [Theory]
    [InlineData("l_Item.csv", "Id,EvolutionItemId\n1,2\n2,1", "(2): evolves in a circle")]
    [InlineData("l_Item.csv", "Id,EvolutionItemId,SubCategory,Rank\n1,2,Helmet,3\n2,0,Helmet,4",
        "(2): evolves, but l_Evolution has no row for Helmet of rank 3")]
    [InlineData("l_Item.csv", "Id,EvolutionItemId,SubCategory,Rank\n1,2,Helmet,3\n2,0,Helmet,5",
        "(2): evolves into 2, which is no Helmet of rank 4")]
    [InlineData("l_Item.csv", "Id,BaseOptionValueMin\n1,2", "(2): the base option's least value is above its greatest")]
    [InlineData("l_Weapon.csv", "Id,NormalOptionType\n1,Attack", "(2): l_StatType has no row 5 for Attack")]
    [InlineData("l_Steal.csv", "Id\n5\n6\n5", "(4): id 5 stands in tables/l_Steal.csv(2) already")]
    [InlineData("l_Character.csv", "Level\n2\n1\n4", "(4): level 4 stands where 3 should")]
    [InlineData("l_Enchant.csv", "Id,Enchant\n1,1\n2,1", "(3): this category and enchant level stands in an earlier row already")]
    [InlineData("l_StatOption.csv", "Id,StatType,StatOptionLevel\n1,None,0\n2,None,2", "(3): level of None 2 stands where 1 should")]
    [InlineData("l_StatOption.csv", "Id,StatOptionLevel,OptionValue\n1,0,8\n2,1,7", "(3): gives less than level 0")]
    [InlineData("l_SystemVariable.csv", "Id,Code,Data,Type\n89,InventoryCount,many,int",
        "(2): 'many' is no int; settings are int or string")]
    [InlineData("l_SystemVariable.csv", "Id,Code,Data,Type\n89,Inventory,5,int", "(2): setting 89 is called InventoryCount")]
    [InlineData("l_SpecialOption.csv", "Id,Category,Level\n1,1,1\n102,1,2", "(3): category 1 has no level 3")]
    [InlineData("l_SpecialOptionEffect.csv", "Id,Function\n1,Heel", "(2): 'Heel' is no SpOptEffectFunc")]
    [InlineData("l_ArenaRankReward.csv", "Id,RewardItem\n0,0#5;7#1", "(2): RewardItem: there is no l_Item 7")]
    [InlineData("l_Monster.csv", "Id,AIScriptName\n0,Mon99", "(2): there is no script 'Mon99'")]
    [InlineData("l_Stage.csv", "Id,ClearCode2\n0,Breaktarget", "(2): l_ClearRankCode has no row for Breaktarget")]
    [InlineData("l_Stage.csv", "Id,Reward\n0,7", "(2): shows 0, but gives 7")]
    [InlineData("l_Achievement.csv", "Id,Code\n0,AddNewFriend", "(2): nobody counts AddNewFriend")]
    [InlineData("l_Quest.csv", "Id,QuestCode\n101,7", "(2): the client never reports SuccessSkillCancel1by3")]
    [InlineData("l_Quest.csv", "Id,QuestCode\n101,41", "(2): not every rider can do ShortHeadShot3, and his road would end there")]
    [InlineData("l_Quest.csv", "Id,QuestCode\n101,65", "(2): there is no stage 29 for Clear3by9")]
    [InlineData("l_Quest.csv", "Id,QuestCode\n1,6", "(2): the guide passes over this quest")]
    [InlineData("l_AttendanceMaster.csv", "Id,ResetValue\n1,7", "(2): day 1 needs a group with one reward of arena -1")]
    [InlineData("../texts/TipMessage.txt", "Id|En|Ko\n1|{0} of {1}|{0}",
        "(2): Text has other placeholders in l_TipMessageKo than in English")]
    public void RulesOfTheGameAreChecked(string file, string text, string fault)
    {
        Write("tables/" + file, text);
        Build(out var faults);
        Assert.Contains(faults, found => found.EndsWith(fault));
    }

    [Fact]
    public void AStarThatNobodyCanWinThereIsAFault()
    {
        Write("tables/l_ClearRankCode.csv",
            "Id,Code,CodeDesc\n3,,At most {0}\n4,,No scratch\n6,,{0}%\n9,,All\n12,,Mark\n17,,Weak\n18,,{0}\n20,,Poison");
        Write("tables/l_StatOption.csv", "Id,StatType,NeedArenaRank,StatOptionLevel\n1,SkillUseCountPoison,4,1");
        Write("tables/l_Monster.csv",
            "Id,AIScriptName,PartsHP1,PartsHP2,PartWeakInUse1,Skill1,CancelCount1,Name\n"
            + "1,Mon00001,0,0,0,0,0,Raider\n2,Mon00001,9,9,1,0,1,Bull");
        string[] rows =
        [
            "1,1,1,KillMonsterWhenPoisoned,1", "2,1,1,SmashAllPartsTargetArmor,1", "3,1,1,KillWeakCountMonster,1",
            "4,1,1,KillAndBlockMonsterSkills,1", "5,1,1,HitRateValue,101", "6,1,2,Breaktarget,3", "7,1,2,WinMonsterDamageCount,1",
            "8,1,2,Breaktarget,2", "9,1,1,WinMonsterDamageCount,7", "10,1,1,WinMonsterDamageCount,7", "11,2,1,HitRateValue,80",
            "15,2,1,HitRateValue,90", "34,4,1,KillMonsterWhenPoisoned,1", "35,4,2,KillAndBlockMonsterSkills,1",
        ];
        Write("tables/l_Stage.csv", "Id,ChapterId,MonsterId,ClearCode3,Data3\n" + string.Join('\n', rows));
        Build(out var faults);
        Assert.Equal(
            [
                "(11): this third star of the chapter stands in an earlier row already",
                "(13): HitRateValue is the third star of stage 5 too, ten stages before",
                "(2): KillMonsterWhenPoisoned 1: this arrow opens in arena 4, later than chapter 1",
                "(3): SmashAllPartsTargetArmor 1: Raider does not have that many parts",
                "(4): KillWeakCountMonster 1: Raider has no weak point",
                "(5): KillAndBlockMonsterSkills 1: Raider shows no mark",
                "(6): HitRateValue 101: this is a share of 100",
                "(7): Breaktarget 3: Bull does not have that many parts",
                "(8): WinMonsterDamageCount 1: its text speaks of two or more",
            ],
            faults.Where(fault => fault.StartsWith("tables/l_Stage.csv"))
                .Where(fault => fault.Contains("third star") || rows.Any(row => fault.Contains(row.Split(',')[3])))
                .Select(fault => fault["tables/l_Stage.csv".Length..]));
    }

    [Fact]
    public void AnOptionThatCouldNeverStartIsRefused()
    {
        Write("tables/l_SpecialOptionCondition.csv", """
            Id,Conditionfunction,Percent,ConditionfunctionValue
            1,PullingEnd,0,0
            2,Behit,30,0
            3,Hit,100,0
            4,PullingMiss,100,90
            5,Hit,0,0
            """);
        Write("tables/l_SpecialOptionEffect.csv", "Id,Function\n1,Attack\n2,HealShield\n3,DamageToAttackUp");
        Write("tables/l_SpecialOption.csv", """
            Id,Category,Level,Name,ConditionID,EffectID1,EffectID2
            10,10,1,Held Breath,1,1,0
            20,20,1,Mended,2,2,0
            30,30,1,Returned,2,3,0
            40,40,1,Both,2,3,1
            50,50,1,From nowhere,3,3,0
            60,60,1,Late,4,1,0
            70,70,1,Unlucky,5,1,0
            """);
        Write("tables/l_Weapon.csv", "Id,SubCategory,SpecialOption1\n1,LongBow,10\n2,Crossbow,10\n3,HandCrossbow,60\n4,Crossbow,30");
        Build(out var faults);
        Assert.Equal(
            [
                "l_SpecialOption.csv(3): HealShield never starts with a blow; HealingShield does",
                "l_SpecialOption.csv(5): what converts a blow's damage starts with nothing else",
                "l_SpecialOption.csv(6): there is no blow whose damage it could convert",
                "l_SpecialOption.csv(8): its condition has no chance to hold",
                "l_Weapon.csv(3): Held Breath waits for a full draw, and nobody draws a crossbow",
                "l_Weapon.csv(4): Late waits for a full draw, and nobody draws a crossbow",
            ],
            faults.Where(fault => !fault.Contains("has no level") && !fault.Contains("Message "))
                .Select(fault => fault["tables/".Length..]));
    }

    [Fact]
    public void RidersOfTheArenasWearWhatThereIsAndHaveFaces()
    {
        Write("tables/l_Item.csv", "Id,MainCategory,BodyType\n7,Armor,Small\n8,Armor,All");
        Write("tables/l_CharacterProfile.csv", "Id,IconAssetName\n101,Profile_Nobody");
        Write("server/offline/beginner.json", """
            { "Beginner": { "Worn": [] }, "Opponents": [
              { "Arena": 1, "Name": "Ada", "Body": "Big", "Level": 1, "Accuracy": 1, "Hits": [],
                "Portrait": 101,
                "Worn": [8, 7, 99] },
              { "Arena": 1, "Name": "Bo", "Body": "Small", "Level": 1, "Accuracy": 1, "Hits": [], "Portrait": 5, "Worn": [7] }
            ] }
            """);
        Build(out var faults);
        Assert.Equal(
            ["(3): nobody has drawn Profile_Nobody", "(4): l_Item 7 does not fit the build of Ada", "(4): there is no l_Item 99",
                "(5): there is no l_CharacterProfile 5"],
            faults.Where(fault => fault.StartsWith("server")).Select(fault => fault["server/offline/beginner.json".Length..]));

        Write("server/offline/beginner.json", "{\n \"Beginner\": 5 }");
        Build(out faults);
        Assert.Contains(faults, fault => fault.StartsWith("server/offline/beginner.json(2): "));
    }

    [Fact]
    public void WhatLetsOneChooseMustComeByMail()
    {
        Write("tables/l_Item.csv", "Id,SubCategory\n7,ChooseBox");
        Write("tables/l_Stage.csv", "Id,RewardRank2\n0,7");
        Write("tables/l_ItemGroup.csv", "Id,RewardGroup,Arena,ItemID\n1,1,-1,7\n2,1,0,7");
        Build(out var faults);
        Assert.Equal(["tables/l_ItemGroup.csv(3)", "tables/l_Stage.csv(2)"],
            faults.Where(fault => fault.EndsWith("opens only where it comes by mail")).Select(fault => fault.Split(':')[0]).Order());
    }

    [Fact]
    public void TheSmithAsksLessThanTheShop()
    {
        Write("tables/l_Item.csv", "Id,SubCategory,Rank,EvolutionItemId\n7,Helmet,4,8\n8,Helmet,5,0\n9,Boots,4,10\n10,Boots,5,0");
        Write("tables/l_Evolution.csv", "Id,SubCategory,Rank,CoinType,CoinCount\n1,Helmet,4,Gold,250\n2,Boots,4,Gold,249");
        Write("tables/l_Product.csv", "ProductId,ItemId,MoneyType,MoneyAmount\n1,8,Gold,250\n2,10,Gold,250\n3,10,Goldbar,2");
        Build(out var faults);
        Assert.Equal("tables/l_Evolution.csv(2): the shop sells 8 for no more gold than this",
            Assert.Single(faults, fault => fault.Contains("no more gold")));
    }

    [Fact]
    public void NoStatIsLearnedForNothing()
    {
        Write("tables/l_Skill.csv", "Id,SkillFunction\n7,HealPer");
        Write("tables/l_StatOptionGroup.csv", "Id,SkillId,SkillFunction\n1,7,6\n2,7,8");
        Build(out var faults);
        Assert.EndsWith("(3): strengthens ShieldRecoveryPer, which skill 7 does not do",
            Assert.Single(faults, fault => fault.Contains("strengthens")));
    }

    [Fact]
    public void NoOutfitHelpsForNothing()
    {
        Write("tables/l_SetItem.csv",
            "Id,SetEffectType1,SetEffectOption1,SetEffectType2,SetEffectOption2\n1,1,6,1,59\n2,1,4,2,59");
        Build(out var faults);
        Assert.EndsWith("(2): raises SpeedPer, which does nothing on gear", Assert.Single(faults, fault => fault.Contains("raises")));
    }

    [Fact]
    public void ALoopThatNobodyWouldEndIsRefused()
    {
        Write("sounds/Effect_Battle.sound", "bank Effect_Battle\nevent Wind 1 loop\nevent Hit 1");
        Write("tables/l_EffectSound.csv", "Id,StartAudio,LoopAudio,EndAudio\n1,Hit,Wind,Hit\n2,Hit,,Wind");
        Build(out var faults);
        Assert.Equal(["tables/l_EffectSound.csv(3): 'Wind' is a loop, which nobody would end here"], faults);
    }

    [Fact]
    public void WhatIsNotMadeYetIsListed()
    {
        Write("tables/l_LoadingImgGroup.csv", "Id,LoadingAseetName\n1,Dawn\n2,Dusk");
        Write("pictures/builtin/Image/Dawn.svg", "");
        Write("tables/l_BGMSound.csv", "Id,AudioItemName\n1,Song\n2,Hum");
        Write("sounds/Music.sound", "bank Music\nevent Song 1");
        Write("tables/l_Monster.csv", "Id,AIScriptName,AssetGroup,AssetName\n0,Mon00000,2,Wolf");
        Write("models/chapter01/beasts.model", "model Wolf");
        Build(out _);
        Assert.Equal(["any bundle: Dusk (l_LoadingImgGroup)", "chapter02: Wolf (l_Monster)", "sounds: Hum (l_BGMSound)"],
            Missing(content).Where(line => !line.StartsWith("tables: ")));
    }

    /// <summary>What the last build of the whole game has listed.</summary>
    [Fact]
    public void TheGameIsWhole() => Assert.Empty(Missing(Balance.ContentTables.Artifacts));

    private static string[] Missing(string folder) => File.ReadAllLines(Path.Combine(folder, "missing.txt"));

    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.Combine(content, Path.GetDirectoryName(file)!));
        File.WriteAllText(Path.Combine(content, file), text);
    }

    private string Built(string table)
    {
        var texts = Build(out var faults);
        Assert.Empty(faults);
        return texts[table];
    }

    private Dictionary<string, string> Build(out string[] faults)
    {
        var report = new Report();
        var texts = TableBuild.Run(content, report);
        using var list = new StringWriter();
        report.Write(list, Path.Combine(content, "missing.txt"));
        faults = [.. list.ToString().Split('\n').Where(line => line.Contains("): "))];
        return texts;
    }
}
