namespace Game.Tests.Battle.Hud;

public sealed class SurvivalHudTests : HudTest
{
    public SurvivalHudTests() : base("SurvivalBattleRootUI")
    {
        IUiMessage.LoadDictionaries();
        SurvivalUtil.Set_SurvivalState(SurvivalUtil.SURVIVAL_STATE.BATTLE);
        (Cache.Me.Account, Cache.Me.ListPlayer) = (new() { LastPlayerId = SmallFight.Me }, [new() { PlayerId = SmallFight.Me }]);
    }

    public override void Dispose()
    {
        l_UiMessageEn.DicTable = null;
        SurvivalUtil.Set_SurvivalState(SurvivalUtil.SURVIVAL_STATE.NONE);
        base.Dispose();
    }

    /// <summary>One more use costs 50. What is seen on the slot, and whether it can be chosen.</summary>
    [Theory]
    [InlineData(5, 2, 0, "2", true), InlineData(3, 0, 50, "50", true), InlineData(3, 0, 49, "too dear: 50", false)]
    [InlineData(0, 0, 500, "used up: 50", false), InlineData(2, -1, 500, "50", true)]
    public void Skills_are_free_then_paid_for_then_gone(int uses, int free, long gold, string seen, bool isOpen)
    {
        var (slots, arrow) = (Battle.SkillSlot, Cache.Room.Me!.SkillList!.Find(skill => skill.skillId == SkillIds.Fire)!);
        (arrow.skillCount, arrow.skillCountForSurvival, Cache.Me.SelectedPlayer!.Gold) = (uses, free, gold);
        slots.UpdateSkillList(Cache.Room.Me.SkillList);
        Assert.Equal(seen, Look((SurvivalSkillSlot)slots.skillSlot[0]));
        Host.Run();
        slots.ClickSlot(0);
        Assert.Equal(isOpen ? 1 : 0, slots.ActiveSkillIndex);

        static string Look(SurvivalSkillSlot slot) => !slot.obj_Price.IsActive ? slot.CountLabel.Text
            : slot.label_PriceOff.Owner.IsActive ? $"too dear: {slot.label_PriceOff.Text}"
            : (slot.LimitCountObject.IsActive ? "used up: " : "") + slot.label_PriceOn.Text;
    }

    [Fact]
    public void A_rider_brings_his_wounds_and_may_mend_them_at_once()
    {
        (Cache.Room.Me!.Status!.health, Cache.Room.Me.Status.shield) = (400, 0);
        Battle.StartRoutine(Battle.AsyncInitialize(0));
        Host.Run(4);
        Battle.PlayerUpdate(Cache.Room.Me);
        var bar = Battle.PlayerInfo!;
        Assert.Equal((0.25f, false), (bar.hpGauge.curSlider!.Value, bar.shiledObject.IsActive));
        Cache.Room.Me.SkillList!.Find(skill => skill.skillId == SkillIds.Dumpling)!.slotId = 4;
        Battle.SkillSlot.UpdateSkillList(Cache.Room.Me.SkillList);
        Assert.True(Battle.SkillSlot.skillSlot[3].IsOpen);
    }

    [Fact]
    public void Rice_for_a_broken_shield_still_looks_useless_when_something_else_was_used()
    {
        var (slots, room) = (Battle.SkillSlot, Cache.Room);
        room.BattlePlayerSkillList![4] = new(SmallFight.Me, SkillIds.RiceBall, 4) { skillCount = 3, skillCountForSurvival = 3 };
        room.Me!.Status!.shield = 0;
        slots.UpdateSkillList(room.Me.SkillList);
        slots.UpdateSkillData(room.Me.SkillList!.Find(skill => skill.skillId == SkillIds.Fire)!);
        Assert.True(slots.skillSlot[3].LimitCountObject.IsActive);
    }

    /// <summary>More kinds than there are places; the dumpling waits for a wound.</summary>
    [Fact]
    public void Provisions_are_used_one_after_the_other()
    {
        var strip = BattleUIManager.CreateComponent<UIFoodSlot>("FoodSlots", Battle.HUD)!;
        List<int> used = [];
        BattleUIManager.I.OnTouchItemSlot += used.Add;
        var carried = new[] { SkillIds.Spur, SkillIds.Dumpling, SkillIds.Clone, SkillIds.ArrowRain }
            .Select((id, i) => new c_BattlePlayerItem { slotId = i + 3, itemId = id, count = 1 }).ToList();
        strip.UpdateItemList(carried);
        Host.Run();
        Touch();
        strip.SetItemSlotOn(800, 500);
        carried[0].count = 0;
        strip.UpdateItemData(carried[0]);
        Touch();
        Assert.Equal([3, 5, 4], used);
        strip.UpdateItemList(carried[..1]);
        Assert.Equal(["0", "", ""], strip.itemSlots.Select(slot => slot.counLabel.Text));

        void Touch()
        {
            foreach (var slot in strip.itemSlots.Where(slot => slot.Require<BoxCollider>().IsOn)) strip.ClickEvent(slot.Owner);
        }
    }

    [Theory, InlineData(4505, "75:05", "4505:00"), InlineData(7.25, "00:07", "07:25"), InlineData(-3, "00:00", "00:00")]
    public void Times_are_told_in_minutes_and_where_it_is_close_in_hundredths(double seconds, string usual, string close)
    {
        var time = TimeSpan.FromSeconds(seconds);
        Assert.Equal((usual, close), (SurvivalTime.Text(time), SurvivalTime.Short(time)));
    }
}
