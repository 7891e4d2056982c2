namespace Game.Net;

using static LobbyRequest;
using static PacketHolder._PACKET_TYPE_;

/// <summary>A character's pages of skills, stats and equipment. While one is chosen or bought, nothing else is asked of them.</summary>
public static class SkillStatRpcRpcHelper
{
    private static readonly LobbyRequest Turning = Marking.PopupInstead().OneOf(SKILLSTAT);
    private static readonly LobbyRequest Editing = Marking.PopupInstead().Behind(SKILLSTAT).Undoing(PresetDataHelper.InitStatData);

    /// <summary>A book that was asked for before the last of them does not know of it.</summary>
    private static int edits;

    private static SkillStatRpc.Client Client => Rpc.I.SkillStatRpc;
    private static UserCache Me => Cache.Me;

    public static void SelectSkillStatPage(int pageIndex, Action<Exception?>? callback = null) =>
        Turning.Send(end => Client.SelectSkillStatPage(pageIndex, end), callback, () => TurnTo(pageIndex));

    /// <param name="buySlot">The page that was pressed. The new one follows the last one owned, and wears what is worn now.</param>
    public static void BuySkillStatPage(int buySlot, Action<BuySkillPageResult?, Exception?>? callback = null) =>
        Turning.Send(end => Client.BuySkillStatPage(end), callback, bought => AddPage(buySlot, bought.MoneyDiff));

    public static void EnterSkillStatPage(Action<SkillBook?, Exception?>? callback = null)
    {
        var known = edits;
        Plain.WithPopup().Behind(SKILLSTAT).Send<SkillBook>(end => Client.EnterSkillStatPage(end), (book, failure) =>
        {
            if (failure is null && known != edits) EnterSkillStatPage(callback);
            else callback?.Invoke(book, failure);
        }, book =>
        {
            if (book.Pages is not null && known == edits) TakeSkillBook(book);
        });
    }

    public static void SaveSkillStat(int pageIndex, vt_StatOption skill, Action<Exception?>? callback = null) =>
        Editing.Send(end => Client.SaveSkillStat(pageIndex, skill, end), callback, Keeping(pageIndex, [skill]));

    public static void SetUsableSkillStat(int pageIndex, vt_StatOption skill, Action<Exception?>? callback = null) =>
        Editing.Send(end => Client.SetUsableSkillStat(pageIndex, skill, end), callback, Keeping(pageIndex, [skill]));

    public static void ClearSkillStatPage(int pageIndex, Action<Exception?>? callback = null) => Editing.Send(
        end => Client.ClearSkillStatPage(pageIndex, end), callback, Keeping(pageIndex, PageInfo.Make(pageIndex).GetAllStatOptionList()));

    internal static void TakeSkillBook(SkillBook book)
    {
        (Me.SkillBookInfo, Me.SelectPresetPage) = (book, book.SelectedPage);
        Me.SelectedPlayer?.TotalSkillPages = book.Pages.Count;
        PresetDataHelper.InitStatData();
    }

    /// <summary>
    /// What an edit brings into the skill book when the server agrees: only what it was about, as it goes out. The screen shows later ones
    /// already, which may be refused.
    /// </summary>
    private static Action Keeping(int page, List<vt_StatOption> changed)
    {
        var (edit, sent) = (++edits, ObjectCopier.CloneList(changed));
        return () =>
        {
            if (Me.SkillBookInfo?.Pages is { } pages && page < pages.Count)
            {
                // A lesson gives the page of before back, so that must stay as it is.
                var others = ObjectCopier.CloneList(pages[page].Skills);
                others.RemoveAll(other => sent.Exists(skill => skill.StatType == other.StatType));
                foreach (var other in others)
                    if (sent.Exists(skill => skill.Equipped == other.Equipped)) other.Equipped = 0;
                pages[page] = new() { Skills = [.. others, .. sent] };
            }
            // An earlier one that was refused has taken this one off the screen as well.
            if (edit == edits) PresetDataHelper.RefreshStatData();
            InventoryRpcHelper.ReCalculateStatus();
        };
    }

    private static void TurnTo(int page)
    {
        Me.SelectedPlayer?.CurrentSkillPages = page;
        Me.SkillBookInfo?.SelectedPage = page;
        Me.SelectPresetPage = page;
        Me.ListPlayerEquipItem = Me.ListEquippedPlayerItem;
        InventoryRpcHelper.ReCalculateStatus();
        PresetDataHelper.RefreshStatData();
        PresetDataHelper.RefreshEquipItem();
        PresetDataHelper.RefreshPresetDic();
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.PresetChanged));
    }

    /// <param name="left">What the player still has of the currency that paid.</param>
    private static void AddPage(int page, DiffMoney? left)
    {
        if (Me.SkillBookInfo is { Pages: { } pages })
        {
            page = Math.Min(page, pages.Count);
            pages.Add(new() { Skills = [] });
            Me.SelectedPlayer?.TotalSkillPages = pages.Count;
        }

        if (Me.SelectedPlayerCostume is { } worn) Me.ListPlayerCostume.Add(copyCurCostume(worn, page));
        if (left?.MoneyCategory == ItemSubCategory.Goldbar) Me.Account.Cash = left.MoneyAmount;
        LobbyTopHud.Refresh();
        PresetDataHelper.InitStatData();
        TurnTo(page);
    }

    private static vt_PlayerCostume copyCurCostume(vt_PlayerCostume worn, int buyPage) => new()
    {
        PlayerId = worn.PlayerId, PageId = buyPage,
        Helmet = worn.Helmet, Chest = worn.Chest, Arms = worn.Arms, Boots = worn.Boots, Weapon = worn.Weapon, Accessory = worn.Accessory,
        MonsterCard = worn.MonsterCard, ActionItem1 = worn.ActionItem1, ActionItem2 = worn.ActionItem2, Vehicle = worn.Vehicle,
        CostumeHelmet = worn.CostumeHelmet, CostumeChest = worn.CostumeChest, CostumeArms = worn.CostumeArms,
        CostumeBoots = worn.CostumeBoots,
    };
}
