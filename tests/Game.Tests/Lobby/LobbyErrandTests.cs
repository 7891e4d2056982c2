using Game.Tests.Battle.Fights;

namespace Game.Tests;

/// <summary>What screens ask of the lobby's helpers, against the saved account.</summary>
public sealed class LobbyErrandTests : FightTest
{
    private const int Dumplings = 201;

    private static UserCache Me => Cache.Me;

    public LobbyErrandTests()
    {
        GameManager.I.SetNextScene(SceneType.LobbyNew);
        AwaitLobby();
    }

    [Fact]
    public void A_confirmed_purchase_is_paid_and_lies_in_the_bag()
    {
        var product = l_Product.Find(Dumplings)!;
        var (gold, held) = (Me.SelectedPlayer!.Gold, ActionItemHelper.GetUseItemFreeCount(product.ItemId));
        var bought = 0;
        ShopDataHelper.BuyByIapAndOther(product, null, _ => bought++);
        Assert.Equal(0, bought);
        Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        Assert.Equal((1, gold - product.MoneyAmount, held + product.ItemCount),
            (bought, Me.SelectedPlayer.Gold, ActionItemHelper.GetUseItemFreeCount(product.ItemId)));
        Assert.True(Scenes.First<SimpleToastPopup>().Alive());
    }

    [Fact]
    public void A_skill_that_the_lobby_refuses_is_unlearned_again()
    {
        var skill = PresetDataHelper.GetSkillPage(false).Skills.First(option => option.StatOptionLevel == 0);
        skill.StatOptionLevel = 999;
        SkillStatRpcRpcHelper.SaveSkillStat(0, skill);
        Assert.Equal(0, PresetDataHelper.GetStatData(skill.StatType, false).StatOptionLevel);
    }

    /// <summary>Of two kinds with the same name, or without one, only one could be chosen.</summary>
    [Fact]
    public void Each_kind_of_gear_has_its_own_entry_in_the_filters() => Assert.Equal((7, 6, 5),
        (EquipHelper.GetWeaponCategory().Count, EquipHelper.GetArmorCategory().Count, EquipHelper.GetCostumeCategory().Count));

    [Fact]
    public void A_chapter_comes_after_the_one_before()
    {
        var known = "";
        PVEDataHelper.CallChapterDataWithPrev(2, () => known = string.Join(' ', Me.ChapterInfoList.Keys), false);
        Assert.Equal("1 2", known);
    }
}
