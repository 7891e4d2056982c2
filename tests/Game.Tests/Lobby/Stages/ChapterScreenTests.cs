using Game.Tests.Battle;

namespace Game.Tests.Lobby;

/// <summary>The map and its dialogs in the real lobby, pressed as a player would.</summary>
public sealed class ChapterScreenTests : WholeContent
{
    private const int Dumpling = 20007, Decoy = 20010, ArrowRain = 20012;

    private readonly TestServer server;

    public ChapterScreenTests() => server = TestServer.Start();

    private OfflineCharacter Rider => server.Player.Rider;
    private static PVEChapterForm Map => Scenes.First<PVEChapterForm>()!;
    private static bool IsCovered => Root.maskTexture!.IsOn;

    [Fact]
    public void A_stage_starts_once_with_the_chosen_items_and_what_is_lacking_is_bought()
    {
        Open(won: 3, () => Rider.Player.Gold = 100);
        Press("Chapter1/Place2/FlagRaider");
        Press("Chapter1/Place5/FlagRaider");
        Back();
        Press("PVEChapterForm/ChapterInfoObj/Ways/Go/Start");
        // His own dumplings are packed already.
        Take(1, Decoy);
        var dialog = BattleSettingPopup.Instance!;
        dialog.OnStart();
        dialog.OnStart();
        Host.Until(() => UIManager.I.NowScene == SceneType.Pve, "the battle");

        Assert.Single(server.CallsOf("BattlePVESingleStart"));
        Assert.Equal((2, 60), (Cache.Me.PVESingleStartInfo.StageId, Rider.Player.Gold));
        Assert.Equal([Dumpling, Decoy], Cache.Me.PVESingleStartInfo.BattlePlayerItemList.Select(item => item.itemId));
    }

    /// <summary>The second has a fade of its own.</summary>
    [Theory, InlineData(EFormType.PVEChapterForm), InlineData(EFormType.ChoosePictureForm)]
    public void Nothing_of_a_screen_is_seen_before_it_has_filled_itself_in(EFormType type)
    {
        Open(won: 0);
        Back();
        var unfilled = 0;
        GameManager.I.CallLater(() => Root.ShowFormTypeToAsync(type, null), 0);
        Host.Until(() =>
        {
            var isOpen = Root.currentForm!.Type == type;
            if (!isOpen && Scenes.All<BaseForm>().FirstOrDefault(form => form.Type == type) is { } made && made.Require<Panel>().Alpha == 0)
                unfilled++;
            return isOpen;
        }, "the screen");
        Assert.Equal(1, unfilled);
        Host.Until(() => Root.currentForm!.Require<Panel>().Alpha == 1, "all of it", 1);
    }

    [Fact]
    public void Items_move_between_the_slots_and_only_what_can_be_paid_goes_along()
    {
        Open(won: 0, () => Rider.Player.Gold = 130);
        Map.OnSettingSkill();
        Take(0, ArrowRain);
        Take(1, ArrowRain);
        Assert.Equal((0, ArrowRain), (ActionItemHelper.GetUseItemID(0), ActionItemHelper.GetUseItemID(1)));
        Take(0, Decoy);
        Assert.Equal([ArrowRain], PVEUseItem.Affordable());
        Cache.Me.SelectedPlayer!.Gold = 119;
        Assert.Empty(PVEUseItem.Affordable());
    }

    [Fact]
    public void Provisions_name_what_the_gear_does_with_them()
    {
        Open(won: 0);
        Cache.Me.ListPlayerEquipItem = [.. new[] { 7501, 7504, 3504 }.Select(id => vt_PlayerItem.CreateTutorialItem(0, id, 1)!)];
        Map.OnSettingSkill();
        Press("UseItemArry0");
        Assert.Equal(["Big Spoon", "Big Spoon", "Brisk Walk", "Wrong Address", ""],
            Scenes.First<BattleItemSettingPopup>()!.Items.Rows<BattleItemSettingListItem>().Select(row => row.Woken.Text));
    }

    /// <summary>The stages ask for an ice arrow, for two elements, and for neither.</summary>
    [Theory, InlineData(4, "Ice"), InlineData(7, "Fire Ice Lightning Poison"), InlineData(6, "")]
    public void The_picker_tells_what_an_arrow_does_and_which_brings_a_star(int stage, string wanted)
    {
        Open(won: stage - 1);
        Map.OnSettingSkill();
        Press("SkillInfos1");
        var picker = Scenes.First<BattleReadySettingPopup>()!;
        var arrows = picker.AllBelow<BattleSkillSettingListItem>().ToList();
        Assert.Equal(wanted, string.Join(' ', arrows.Where(it => it.WantedObj.IsActive).Select(it => it.Name.Text.Split(' ')[0]).Order()));
        Assert.Contains("In duels, slows the mount and softens blows. Uses in a battle: 3", picker.Told.Text);
        arrows.Single(it => it.Name.Text == "Heavy arrow").OnHover(true);
        Assert.Contains("Hits twice as hard", picker.Told.Text);
    }

    [Fact]
    public void The_player_s_strength_follows_a_change_of_gear()
    {
        Open(won: 0);
        var before = Map.Recommendvalue.MyStatArry[1].Text;
        InventoryRpcHelper.UnEquip(Cache.Me.ListPlayerEquipItem.Find(item => item.Item.MainCategory == ItemMainCategory.Armor)!.ItemUiid);
        Host.Run(5);
        Assert.NotEqual(before, Map.Recommendvalue.MyStatArry[1].Text);
    }

    [Fact]
    public void The_picker_changes_a_skill_and_is_closed_before_its_dialog()
    {
        Open(won: 0);
        Map.OnSettingSkill();
        Press("SkillInfos0");
        Press("SkillInfos1");
        Scenes.First<BattleReadySettingPopup>()!.Below<BattleSkillSettingListItem>()!.OnEquip();
        Host.Run(100);
        Assert.Equal([(StatOption.SkillUseCountFire, 2)],
            Rider.Skills.Where(skill => skill.Equipped > 0).Select(s => (s.StatType, s.Equipped)));
        Assert.False(BattleReadySettingPopup.IsAlive);

        Press("SkillInfos0");
        Back();
        Assert.Equal((false, true), (BattleReadySettingPopup.IsAlive, BattleSettingPopup.IsAlive));
        Press("SkillInfos0");
        Root.ClearDialog();
        Host.Run(2);
        Assert.False(BattleReadySettingPopup.IsAlive || BattleSettingPopup.IsAlive);
    }

    [Fact]
    public void Without_golden_arrows_nothing_is_sent()
    {
        Open(won: 0);
        Cache.Me.SelectedPlayer!.GoldenArrow = 1;
        Map.OnBattleStart();
        Host.Run(5);
        Assert.Empty(server.CallsOf("BattlePVESingleStart"));
        Assert.True(Root.IsAsking());
    }

    [Theory]
    [InlineData("BattlePVESingleStart")]
    [InlineData("BattlePVESingleGetChapter")]
    [InlineData("BattlePVESingleGetLastClearStage")]
    public void A_refusal_leaves_the_player_on_the_map(string call)
    {
        Open(won: 2, beforeOpening: () =>
        {
            server.Next(call).Refuse();
            Cache.Status.IsWorldMapDirectMove = call == "BattlePVESingleStart" && PVEDataHelper.DirectGoStage(3);
        });
        Assert.Equal((3, false, false), (Map.SelectStage!.Id, IsCovered, Map.RequestWaitObj!.IsActive));
    }

    [Fact]
    public void Back_before_the_answer_leaves_no_mask()
    {
        Open(won: 2, beforeOpening: () => server.Next("BattlePVESingleGetChapter").Late(4));
        // The wheel turns on the mask.
        Assert.Equal((true, Root.maskTexture!.Panel), (IsCovered, Map.RequestWaitObj!.Below<Sprite>()!.Panel));
        Back();
        Host.Run(150);
        Assert.False(IsCovered || Scenes.First<PVEChapterForm>());
    }

    [Fact]
    public void Browsing_keeps_the_choice_and_the_list_of_chapters_makes_a_new_one()
    {
        Open(won: 10);
        Press("LeftArrowObj");
        Assert.Equal((1, 11, true), (Map.ChapterID, Map.SelectStage!.Id, Map.StageSelectNotiObj.IsActive));
        Pick(2);
        Assert.Equal((2, 11), (Map.ChapterID, Map.SelectStage!.Id));
        Pick(1);
        Assert.Equal((1, 1), (Map.ChapterID, Map.SelectStage!.Id));
        Assert.Same(Map, Root.GetActiveForm<PVEChapterForm>());
        int[] rewards = [Map.SelectStage.RewardShow1, Map.SelectStage.RewardShow2];
        Assert.Equal(rewards.Select(id => LocalSwitch.GetLocalItemMessage(id).Name),
            [Map.Reward1NameLabel.Text, Map.Reward2NameLabel.Text]);

        void Pick(int chapter)
        {
            Press("Chapters/All");
            var list = Scenes.First<ChooseChapterPopup>()!;
            list.ClickChapterAction(chapter);
            list.ClickOk();
            list.ClickOk();
            Host.Run(30);
        }
    }

    [Fact]
    public void A_chest_pays_once_and_a_sweep_needs_all_stars_and_room()
    {
        IUiMessage.LoadDictionaries();
        Open(won: 3);
        Press("StarChecks0");
        Press("ReceiveBtnObj");
        Host.PassBox();
        Assert.Equal([true, false, false], Map.StarChecks.Select(chest => chest.ReceiveCheckObj.IsActive));

        Press("MopUp");
        Assert.Empty(server.CallsOf("BattlePVEApplyMopUp"));
        Press("Chapter1/Place1/FlagRaider");
        var arrows = Cache.Me.SelectedPlayer!.GoldenArrow;
        Map.ClickMopUp();
        Map.ClickMopUp();
        Host.Run(10);
        Host.PassBox();
        Host.Run(100);
        Assert.Equal((4, arrows - 2), (PVEDataHelper.GetChapterInfo(1)!.LeftMopUpCount, Cache.Me.SelectedPlayer!.GoldenArrow));
        Assert.Equal((1, 1), (Rider.Deeds.Ever.Counts[AchievementCode.UseCrystal], Rider.Deeds.Ever.Counts[AchievementCode.GetGear]));
        Assert.Equal(("Cleared today: 1 of 30", "Sweeps left today: 4/5"), (Map.ChapterBoxClearCount.Text, Map.MopUpCountLabel.Text));

        Cache.Me.SelectedPlayer.Inventory = 0;
        Press("MopUp");
        Assert.Single(server.CallsOf("BattlePVEApplyMopUp"));
    }

    [Fact]
    public void What_a_chest_brings_is_fetched_also_when_the_map_has_been_left()
    {
        Open(won: 3);
        Press("StarChecks0");
        server.Next("GetBattlePVEChapterBonus").Late(4);
        Press("ReceiveBtnObj");
        Root.AllClearGoLobby();
        Host.Run(30);
        var before = server.CallsOf("GetInventoryItem").Count();
        Host.Run(150);
        Assert.False(Scenes.First<PVEChapterForm>());
        Assert.Equal(before + 1, server.CallsOf("GetInventoryItem").Count());
    }

    [Fact]
    public void The_party_dialog_opens_a_room_only_after_a_choice()
    {
        Open(won: 0);
        Root.ShowPopUpType<PVEPartyPopUp>(EPopUpType.PVEPartyPopUp)!.UpdateModeData(l_Stage.Find(1)!);
        Press("Enter");
        Assert.Empty(server.CallsOf("PvEMatchCreate"));
        Press("CheckToggle0");
        Press("Enter");
        Assert.NotEmpty(Cache.Status.ListBossRoommUserInfo);
    }

    /// <param name="won">Stages, each with all its stars.</param>
    private void Open(int won, Action? prepare = null, Action? beforeOpening = null)
    {
        server.SignIn();
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId != 0 && stage.Id <= won))
            Rider.Stages.Add(new() { ChapterId = stage.ChapterId, StageId = stage.Id, ClearCount = 1, ClearRank = StarCode.All });
        prepare?.Invoke();
        server.SignIn();
        GameManager.I.SetGotoLobby();
        AwaitLobby();
        Root.ClearDialog();
        beforeOpening?.Invoke();
        Root.ShowFormTypeToAsync(EFormType.PVEChapterForm, null);
        Host.Run(45);
    }

    private void Press(string path)
    {
        Host.Run(10);
        Host.Press(path);
        Host.Run(30);
    }

    private void Back()
    {
        Root.HearBack();
        Host.Run(15);
    }

    private void Take(int slot, int itemId)
    {
        Press($"UseItemArry{slot}");
        var name = LocalSwitch.GetLocalItemMessage(itemId).Name;
        Scenes.First<BattleItemSettingPopup>()!.Items.Rows<BattleItemSettingListItem>()
            .Single(row => row.View.Caption.Text == name).OnEquip();
        Host.Run(10);
    }
}
