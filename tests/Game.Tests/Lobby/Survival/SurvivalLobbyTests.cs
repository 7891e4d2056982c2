namespace Game.Tests;

/// <summary>The survival's lobby, by presses alone, with the server behind it.</summary>
public sealed class SurvivalLobbyTests : WorldLobbyTest
{
    private static SurvivalForm Form => Scenes.First<SurvivalForm>()!;
    private SurvivalService Mine => Player.Service<SurvivalService>();

    [Fact]
    public void Who_waits_with_others_is_asked_before_he_leaves_them_and_is_held_in_the_last_seconds()
    {
        Enter();
        Press("obj_StartButtonStart");
        Pass(2);
        var riders = SurvivalManager.I.DicMatchUser.Count;
        Assert.Equal((riders + 1, false, true), (Form.scroll_Member.ItemCount, Form.Gear.IsOn, Form.LeaveOthers.Owner.IsActive));
        Press("Home");
        Pass(2);
        Press("Back");
        Assert.True(SurvivalUtil.bMatchStart);
        Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        Pass(1);
        Assert.Equal((false, true, true), (SurvivalUtil.bMatchStart, Form.obj_SurvivalOff.IsActive, Form.Gear.IsOn));

        Press("obj_StartButtonStart");
        Pass(2);
        Mine.Gathering!.CountDown(UIHelper.GetSystemVariable(SystemVariable.SurvivalCountDownLast) + 1);
        Pass(3);
        Assert.Equal((true, false), (Form.obj_ToastPopupR.IsActive, Form.LeaveOthers.IsOn));
        Press("Back");
        Assert.True(Form);
    }

    [Fact]
    public void Gear_is_borrowed_taken_into_use_and_offered_again_when_its_days_are_over()
    {
        Enter();
        Press("Gear");
        var set = l_SurvivalTimedRentGearSet.List[0];
        Press("item index:1");
        var weapon = SurvivalUtil.EquipItemList!.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon)!;
        Assert.Equal(set.WeaponId, weapon.ItemId);
        var status = SurvivalUtil.Get_SurvivalPlayerStatus(SurvivalUtil.EquipItemList);
        Assert.Equal(UIHelper.getDPS(weapon, status), EquipHelper.DpsWith(weapon));
        InventoryRpcHelper.GetInventoryItem();
        Pass(1);
        Assert.Equal($"{status.CalcHealth:N0}", Scenes.First<InventoryForm>()!._CharHealth.Text);
        Press("item index:1/obj_BuyButton");
        Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        Pass(1);
        Press("item index:1/obj_OffButton");
        Assert.Equal((set.Id, 100_000 - set.CostAmount), (SurvivalUtil.RentGearInfo!.CurGearSet, Cache.Me.SelectedPlayer!.Gold));
        Assert.Contains(SurvivalUtil.Get_CurrentSetItem(), item => item.ItemId == set.WeaponId);

        Host.SkipTo(Clock.Local.AddDays(set.UsePeriod));
        Pass(1);
        Assert.NotNull(Host.Find("item index:1/obj_BuyButton"));
    }

    [Theory, InlineData(LobbyTopHud.EQuickMenuNum.Inven, false), InlineData(LobbyTopHud.EQuickMenuNum.Option, true)]
    public void The_menu_leads_out_of_the_mode_unless_its_screen_stays_behind(LobbyTopHud.EQuickMenuNum way, bool staysIn)
    {
        Enter();
        Root.topHud!.OnQuickMenu(way);
        Pass(1);
        Assert.Equal(staysIn, SurvivalUtil.bInnerSurvival);
    }

    [Fact]
    public void What_is_put_into_the_saddlebags_comes_along()
    {
        Enter();
        Press("Gear");
        Press("UseItemArry1");
        Scenes.First<BattleItemSettingPopup>()!.AllBelow<BattleItemSettingListItem>().First().OnEquip();
        Press("Back");
        Press("obj_StartButtonStart");
        Assert.Contains(Mine.Gathering!.Room.State.BattlePlayerSkillList!, row => row is { skillId: SkillIds.Dumpling, skillCount: > 0 });
    }

    /// <summary>
    /// The mode's hour (0 for each), first and last minute; then the server's time, and when it opens or how long it is open.
    /// </summary>
    [Theory]
    [InlineData(21, 0, 30, "21:29:59", "00:01")]
    [InlineData(21, 0, 30, "21:30:00", "Opens at 21:00")]
    [InlineData(0, 10, 30, "14:05:00", "Opens at 14:10")]
    [InlineData(0, 10, 30, "14:31:00", "Opens at 15:10")]
    [InlineData(0, 0, 60, "23:59:58", null)]
    public void The_mode_has_its_hours(int hour, int from, int to, string now, string? told)
    {
        Settings.Change(SystemVariable.SurvivalOpenTimeH, hour);
        Settings.Change(SystemVariable.SurvivalOpenTimeM, from);
        Settings.Change(SystemVariable.SurvivalCloseTimeM, to);
        EnterLobby();
        ServerClock.Interval = Clock.Local - Clock.Local.Date - TimeSpan.Parse(now) + TimeSpan.FromDays(1);
        Root.ShowFormType(EFormType.SurvivalForm, false);
        Pass(0.1f);
        var isOpen = Form.obj_StartButtonStart.InScene;
        var label = isOpen ? Form.label_CurTime : Form.OpensAt;
        Assert.Equal((told, told?.StartsWith("Opens") != true), (label.Owner.InScene ? label.Text : null, isOpen));
    }

    /// <summary>He has learned something for the mode, and may ride on any day.</summary>
    private void Enter()
    {
        l_SurvivalWeekLimit.List.ForEach(day => day.LimitId = "");
        Player.Do<SurvivalService>(his => his.SaveSkillStat(new() { StatType = StatOption.HealthPer, StatOptionLevel = 1 }));
        EnterLobby();
        Press("Adventure");
        Press("Survival");
    }
}
