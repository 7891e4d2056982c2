namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>Combines a material into the next rank of its family, or breaks it into the rank below, as often as the slider says.</summary>
public sealed class MaterialEditPopup : BaseDialog
{
    public delegate void AfterEvent();

    /// <summary>One for each rank; those that a family does not need are hidden.</summary>
    public CardSlot[] _materialList = [];

    public CardSlot _itemBeforeObject, _itemAfterObject;
    public Label _itemBeforeName, _itemBeforeCount, _itemAfterName, _itemAfterCount;

    /// <summary>What the work yields; where there is no such work, <see cref="_afterMsg"/> says so in its place.</summary>
    public SceneObject After, Stock;
    public Label _afterMsg;

    public Button _Break_ButtonGroup, _Fusion_ButtonGroup;
    public Slider _sliderObject;

    private vt_PlayerItem _targetItem = null!;
    private List<vt_PlayerItem> slotItems = [];
    private MaterialRecipe? recipe;
    private bool _breakFlag;
    private int _sendChangeCount;
    private AfterEvent? _afterEvent;

    public override EPopUpType Type => EPopUpType.MaterialEditPopup;

    private int Held => GetItemCount(_targetItem.Item.Rank);

    /// <summary>Mixing draws on all stacks of the rank, breaking on the one that was chosen.</summary>
    private int MostCount => recipe is null ? 0 : _breakFlag ? _targetItem.Count : Held / recipe.UsedCount;

    /// <summary>The whole part of a share of <paramref name="most"/>, also where single precision has left it just below a step.</summary>
    public static int CountAt(float share, int most) => Math.Min(most, (int)((long)(decimal)((share * 100 + 0.001f) * most) / 100));

    /// <param name="afterEvent">Runs when the dialog closes.</param>
    public void SetTargetItem(vt_PlayerItem item, AfterEvent? afterEvent)
    {
        (_targetItem, _afterEvent) = (item, afterEvent);
        ClickTabFusion();
    }

    public void ClickTabFusion() => ShowTab(breaks: false);
    public void ClickTabBreak() => ShowTab(breaks: true);

    public void OnClickItem(object? item, ItemCard? card)
    {
        _targetItem = (vt_PlayerItem)item!;
        RefreshMaterials();
        RefreshTargetItem();
    }

    public void ClickSliderChange() => ShowCount(CountAt(_sliderObject.Value, MostCount));
    public void ClickPlusButton() => MoveTo(_sendChangeCount + 1);
    public void ClickMinusButton() => MoveTo(_sendChangeCount - 1);

    public void ClickSendBreak()
    {
        if (MayWork()) ItemRpcHelper.Break(recipe!.UsedId, _sendChangeCount, (_, failure) => Worked(failure));
    }

    public void ClickSendFusion()
    {
        if (MayWork()) ItemRpcHelper.Mix(recipe!.MadeId, _sendChangeCount, (_, failure) => Worked(failure));
    }

    public override void OnClose()
    {
        _afterEvent?.Invoke();
        base.OnClose();
    }

    /// <summary>Over all stacks, as the slots last showed it.</summary>
    public int GetItemCount(int itemRank) => slotItems.Find(item => item.Rank == itemRank)?.Count ?? 0;

    private bool MayWork()
    {
        if (recipe is null) return false;
        if (_sendChangeCount > 0 && _sendChangeCount * recipe.UsedCount <= Held) return true;
        RpcExceptionHandling.ShowCommonPopup(new Orin2Exception { ErrorCode = ContentsErrorCode.NotEnoughMaterialItem });
        return false;
    }

    /// <summary>The opener hears of the change also when the dialog was closed before the answer.</summary>
    private void Worked(Exception? failure) => Root!.ThenReadBag(() =>
    {
        if (this && IsShow) ShowWorkDone();
        else _afterEvent?.Invoke();
    })(failure);

    private void ShowWorkDone()
    {
        RefreshMaterials();
        _targetItem = slotItems.Find(item => item.ItemId == _targetItem.ItemId) ?? _targetItem;
        RefreshTargetItem();
        UISoundPlayer.PlayRewardSound();
        _itemAfterObject.Card.OrNull()?.LightFxPlay();
    }

    private void ShowTab(bool breaks)
    {
        (_breakFlag, _Break_ButtonGroup.Owner.IsActive, _Fusion_ButtonGroup.Owner.IsActive) = (breaks, breaks, !breaks);
        RefreshMaterials();
        RefreshTargetItem();
    }

    private void MoveTo(int count)
    {
        if (MostCount == 0 || count < 0 || count > MostCount) return;
        _sliderObject.Value = (float)count / MostCount;
        ShowCount(count);
    }

    private void RefreshMaterials()
    {
        var family = _targetItem.Item.SubCategory;
        slotItems =
        [
            .. from row in l_Item.List
               where row.SubCategory == family
               orderby row.Rank
               let stacks = Cache.Me.ListPlayerItem.Where(item => item.Item.SubCategory == family && item.Item.Rank == row.Rank)
               select new vt_PlayerItem { ItemId = row.Id, Rank = row.Rank, Count = stacks.Sum(item => item.Count) },
        ];
        foreach (var (i, slot) in _materialList.Index())
        {
            slot.Owner.IsActive = i < slotItems.Count;
            if (!slot.Owner.IsActive) continue;
            var card = slot.Show(slotItems[i]);
            card.SetClick(OnClickItem);
            card.SelectActive(slotItems[i].Rank == _targetItem.Item.Rank);
        }
    }

    private void RefreshTargetItem()
    {
        recipe = _breakFlag ? MaterialRecipe.Breaking(_targetItem.Item) : MaterialRecipe.Mixing(_targetItem.Item);
        After.IsActive = Stock.IsActive = recipe is not null;
        _afterMsg.Owner.IsActive = recipe is null;
        _afterMsg.Text = UIHelper.GetLocalSwitchUI(_breakFlag ? DissembleUnable : ComposeUnable);
        ShowSide(_itemBeforeObject, _itemBeforeName, _targetItem.ItemId);
        if (recipe is not null) ShowSide(_itemAfterObject, _itemAfterName, recipe.MadeId);
        (_sliderObject.Value, _sliderObject.CanDrag) = (0, MostCount > 0);
        ShowCount(0);
    }

    private static void ShowSide(CardSlot slot, Label name, int itemId)
    {
        var item = new vt_PlayerItem { ItemId = itemId, Rank = l_Item.Find(itemId)!.Rank };
        slot.Show(item).Infos.GradeOnly.IsActive = false;
        name.Text = UIHelper.GetRankColorStr(ItemMessage.GetItemMessage(itemId).Name, item.Rank);
    }

    private void ShowCount(int count)
    {
        _sendChangeCount = count;
        var button = _breakFlag ? _Break_ButtonGroup : _Fusion_ButtonGroup;
        var gold = (long)count * (recipe?.Gold ?? 0);
        button.IsOn = count > 0;
        button.Below<PriceView>()!.Show(
            UIHelper.GetGoodsAssetName(ItemSubCategory.Gold), gold, canPay: UIHelper.IsEnoughGoods(ItemSubCategory.Gold, gold));
        if (recipe is null) return;

        var left = Held - count * recipe.UsedCount;
        var isEnough = left >= (_breakFlag ? 0 : recipe.UsedCount);
        _itemBeforeCount.Text = UIHelper.GetLocalSwitchUI(isEnough ? MaterialCountEnough : MaterialCountNotEnough, left, recipe.UsedCount);
        _itemAfterCount.Text = $"{count * recipe.MadeCount}";
    }
}
