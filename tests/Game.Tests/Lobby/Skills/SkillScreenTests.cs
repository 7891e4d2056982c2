namespace Game.Tests;

using static StatOption;

public sealed class SkillScreenTests : WorldLobbyTest
{
    private static SkillStatForm Form => SkillStatForm.Instance!;

    [Theory]
    [InlineData(TakeDamageValAddedFire, 2, 14, 2, 2)]
    [InlineData(TakeDamageValAddedFire, 2, 3, 2, 0)] // the second level asks for rider level 4
    [InlineData(TakeDamageValAddedFire, 1, 14, 1, 0)] // the tier is locked
    [InlineData(TakeDotValLightning, 1, 14, 8, 0)] // without the lightning arrow
    [InlineData(AttackPer, 3, 3, 1, 3)]
    public void A_level_is_saved_only_when_all_its_conditions_hold(StatOption stat, int wanted, int riderLevel, int rank, int held)
    {
        (Player.Rider.Player.Level, Player.Rider.Player.TopArenaRank) = (riderLevel, rank);
        OpenSkills();
        Choose(stat, wanted).Save();
        Pass(0.5f);
        Assert.Equal((held, held, held == 0), (Held(stat), Shown(stat), SkillDetailPopup.IsAlive));
    }

    [Fact]
    public void What_the_dialog_asks_is_what_the_page_loses_and_no_more_can_be_spent_than_is_free()
    {
        Player.Rider.Player.Level = 5;
        OpenSkills();
        var (free, total) = (PresetDataHelper.GetUseTotalSP(false), Player.Rider.Book.SkillPoints);
        Assert.Equal("9", Learn(AttackPer, 5));
        Assert.Equal($"{free - 9}/{total}", Form.PointLabel.Text);
        Learn(HealthPer, 5);
        Assert.Single(Server.CallsOf("SaveSkillStat"));
        Assert.Equal("-5", Learn(AttackPer, 3));
        Assert.Equal(($"{free - 4}/{total}", 3), (Form.PointLabel.Text, Held(AttackPer)));
    }

    [Fact]
    public void What_is_built_upon_or_in_a_slot_cannot_be_unlearned()
    {
        Player.Rider.Player.TopArenaRank = 2;
        OpenSkills();
        Learn(AttackPer, 2);
        Learn(HeadshotAttackPer, 1);
        Assert.Equal("Lv.1", Choose(AttackPer, 0).UpdownLabel.Text);
        Assert.Equal("Lv.1", Choose(SkillUseCountIce, 0).UpdownLabel.Text);
        Assert.Equal("Lv.0", Choose(HeadshotAttackPer, 0).UpdownLabel.Text);
    }

    [Fact]
    public void A_refused_level_or_reset_leaves_the_page_as_it_was()
    {
        OpenSkills();
        Server.Next("SaveSkillStat").Refuse(ContentsErrorCode.NotEnoughStatPoint);
        Learn(AttackPer, 2);
        Server.Next("ClearSkillStatPage").Refuse(ContentsErrorCode.NotEnoughStatPoint);
        Reset();
        Assert.Equal((0, 1), (Shown(AttackPer), Shown(SkillUseCountFire)));
        Reset();
        Assert.Empty(Player.Rider.Skills);
        Assert.False(Form.SkillInfoList[0].texture.Owner.IsActive);
    }

    [Theory]
    [InlineData(0, false), InlineData(1, false), InlineData(0, true)]
    public void On_a_slow_line_each_level_stands_or_falls_by_itself_and_an_old_book_takes_none_back(float secondsForBook, bool fallsFirst)
    {
        EnterLobby();
        Server.Next("EnterSkillStatPage").Late(secondsForBook);
        Order[] answers = [Server.Next("SaveSkillStat").Late(1.5f), Server.Next("SaveSkillStat").Late(2)];
        answers[fallsFirst ? 0 : 1].Refuse(ContentsErrorCode.NotEnoughStatPoint);
        Root.ShowFormType(EFormType.SurvivalSkillForm, false);
        Pass(0.1f);
        Learn(AttackPer, 1);
        Learn(HealthPer, 1);
        Pass(3);
        Assert.Equal(fallsFirst ? (0, 1) : (1, 0), (Shown(AttackPer), Shown(HealthPer)));
    }

    [Fact]
    public void A_level_or_reset_that_cannot_be_sent_leaves_the_page_as_it_was()
    {
        OpenSkills();
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.TRYRECONNECT, true);
        Learn(AttackPer, 2);
        Assert.Equal(0, Shown(AttackPer));
        Reset();
        Assert.Equal(1, Shown(SkillUseCountFire));
    }

    [Fact]
    public void What_was_learned_in_a_tier_that_is_locked_stays_until_the_reset()
    {
        Player.Rider.Skills.Add(new() { StatType = SkillUseCountLightning, StatOptionLevel = 1 });
        OpenSkills();
        Learn(AttackPer, 1);
        Assert.Equal((1, 1, 1), (Held(AttackPer), Held(SkillUseCountLightning), Shown(SkillUseCountLightning)));
        Reset();
        Assert.Empty(Player.Rider.Skills);
    }

    [Fact]
    public void Points_that_were_gained_since_the_start_are_there_and_a_new_arrow_goes_into_its_slot()
    {
        Player.Rider.Player.TopArenaRank = 2;
        EnterLobby();
        Player.Rider.Player.Level = 20;
        Root.ShowFormType(EFormType.SurvivalSkillForm, false);
        Pass(0.5f);
        Assert.EndsWith($"/{Player.Rider.Book.SkillPoints}", Form.PointLabel.Text);
        Learn(SkillUseCountLightning, 1);
        Form.OnClickSkill02();
        Scenes.All<BattleSkillSettingListItem>().Single(item => item.Name.Text == "Lightning arrow").OnEquip();
        Pass(0.5f);
        Assert.Equal(("Lightning arrow", false), (Form.SkillInfoList[1].Caption.Text, Form.SkillInfoList[1].Select.IsActive));
        Assert.Equal(SkillUseCountLightning, Player.Rider.Skills.Single(skill => skill.Equipped == 2).StatType);
    }

    /// <summary>The lesson begins with what is known: it once had five points for a rider who had eleven.</summary>
    [Fact]
    public void The_points_of_a_new_level_are_known_before_anybody_opens_the_screen()
    {
        EnterLobby();
        Player.Rider.Player.Level = 4;
        AchievementUtil.UpdateLevelUpAchievement(false);
        Pass(0.5f);
        Assert.Equal(Player.Rider.Book.SkillPoints, PresetDataHelper.GetTotalSp(false));
    }

    [Fact]
    public void A_bought_page_is_paid_once_selected_and_empty()
    {
        OpenSkills();
        Form.OnPageClick(1);
        var dialog = Scenes.First<SkillPointBuyPopup>()!;
        var price = int.Parse(dialog.Cost.Sum.Text);
        dialog.OnBuy();
        dialog.OnBuy();
        Pass(0.5f);
        Assert.Equal((1000 - price, 1000 - price), (Player.Account.Account.Cash, Cache.Me.Account.Cash));
        Assert.Equal("1 2 +", string.Join(' ', Form.PageInfoList.Where(page => page.Owner.IsActive).Select(page => page.Number.Text)));
        Learn(HealthPer, 1);
        Assert.Equal(HealthPer, Assert.Single(Player.Rider.SkillPages[1]).StatType);
        Form.OnPageClick(0);
        Pass(0.5f);
        Assert.Equal((0, 1), (Shown(HealthPer), Shown(SkillUseCountFire)));
    }

    [Fact]
    public void The_survival_page_asks_only_for_points_and_leaves_the_own_page_alone()
    {
        EnterLobby();
        SurvivalUtil.eSurvivalState = SurvivalUtil.SURVIVAL_STATE.LOBBY_JOIN;
        Root.ShowFormType(EFormType.SurvivalSkillForm, false);
        Pass(0.5f);
        Learn(NogroggyCount, 1);
        Assert.Single(Server.CallsOf("SaveSkillStat"));
        Assert.Equal(0, Held(NogroggyCount));
    }

    [Fact]
    public void The_lesson_s_raise_gives_health_for_a_point()
    {
        EnterLobby();
        var (health, rider) = (Cache.Me.HP, Cache.Me.SelectedPlayer!);
        rider.StatPoint = 1;
        var form = (SkillForm)Root.ShowFormType(EFormType.SkillForm, false)!;
        form.OnStat();
        form.StatTab.PassiveEnchant.OnEnchant();
        Assert.Equal(1, rider.StatPoint);
        SceneObjectAllocator.AllocatePool("ChestLesson", "commonui.assetbundle", form.Transform)!.Require<TutorialUIArenaBox>().Play();
        form.StatTab.PassiveEnchant.OnEnchant();
        Assert.Equal($"{Cache.Me.HP:N0}", form.StatTab.HpLabel.Text);
        Assert.True(Cache.Me.HP > health);
        Assert.Equal((false, false), (form.StatNewObj.IsActive, form.StatTab.PassiveEnchant.IsChargePossible()));
    }

    private static int Shown(StatOption stat) => PresetDataHelper.GetStatData(stat, SurvivalUtil.bInnerSurvival).StatOptionLevel;

    /// <summary>Presses the node, and steps towards the level.</summary>
    private static SkillDetailPopup Choose(StatOption stat, int level)
    {
        Form.OnTabClick(l_StatOptionGroup.List.Find(row => row.StatType == (int)stat)!.Tab);
        Form.AllBelow<PassiveSkillListItem>().Single(node => node.StatData!.StatType == stat).OnEnchant();
        var dialog = SkillDetailPopup.Instance!;
        var proposed = int.Parse(dialog.UpdownLabel.Text[3..]);
        for (var i = proposed; i < level; i++) dialog.LevelUp();
        for (var i = proposed; i > level; i--) dialog.LevelDown();
        return dialog;
    }

    private int Held(StatOption stat) => Player.Rider.Skills.Find(skill => skill.StatType == stat)?.StatOptionLevel ?? 0;

    /// <summary>Answers the cost that was shown.</summary>
    private string Learn(StatOption stat, int level)
    {
        var dialog = Choose(stat, level);
        var cost = dialog.SubmitLabel.Text;
        dialog.Save();
        Pass(0.5f);
        return cost;
    }

    private void Reset()
    {
        Form.OnReset();
        SkillPointResetPopup.Instance.OrNull()?.OnReset();
        Pass(0.5f);
    }

    private void OpenSkills()
    {
        EnterLobby();
        Root.ShowFormType(EFormType.SurvivalSkillForm, false);
        Pass(0.5f);
    }
}
