/*
 * Shows carried provisions on a fixed row of buttons and passes touches on to the battle.
 * UpdateItemList binds items to buttons by list position, UpdateItemData sets a new count and
 * starts the cooldown, and SetItemSlotOn lights or darkens healing food by health and shield. A
 * tap only darkens the button and reports its slotIndex; the count waits for UpdateItemData.
 */
namespace Game.Battle;

/// <summary>A strip of provisions. Its owner fills it with what the player carries, and tells it of each use.</summary>
public sealed class UIFoodSlot : Component
{
    public ItemSlot[] itemSlots;

    public void UpdateItemList(List<c_BattlePlayerItem>? items)
    {
        // A null or short list empties the places left over: with two items, the third place
        // onwards is filled with nothing.
        foreach (var (i, slot) in itemSlots.Index()) slot.Fill(items?.ElementAtOrDefault(i), i);
    }

    /// <summary>One was used: the next one takes its time.</summary>
    public void UpdateItemData(c_BattlePlayerItem item)
    {
        // Empty places have slotIndex 0 too, so without the itemID test one could match an item in
        // slot 0.
        var used = Array.Find(itemSlots, slot => slot.itemID != 0 && slot.slotIndex == item.slotId);
        if (used == null) return;
        used.Take(item.count);
        // Takes the position in the array, as Fill gave it to SetCoolTime, not the battle's
        // slotIndex.
        used.coolTime.StartCoolTime(Array.IndexOf(itemSlots, used));
    }

    public void SetItemSlotOn(c_BattleFiredSkill hit) => SetItemSlotOn(hit.targetHealth, hit.targetShield);

    public void SetItemSlotOn(int health, int shield)
    {
        foreach (var slot in itemSlots)
            if (slot.itemCount > 0 && slot.IsHealing) slot.SetUsable(UIBattleSkillSlot.IsOfUse(slot.itemID, health, shield));
    }

    public void SetRevival(BattleRevivalResult result) => SetItemSlotOn(result.Status.health, result.Status.shield);

    public void ClickEvent(SceneObject touched)
    {
        var slot = Array.Find(itemSlots, slot => slot.Owner == touched);
        if (slot == null || !UIBattleSkillSlot.HearsTouches || slot.itemID == 0 || slot.itemCount < 1) return;
        // Dark before the battle is told, so the button stays off until Take, Fill or
        // SetItemSlotOn lights it again.
        slot.SetUsable(false);
        BattleUIManager.I.TouchItemSlot(slot.slotIndex);
    }

    protected override void OnStarted()
    {
        foreach (var slot in itemSlots) TouchListener.Of(slot.Owner).Clicked = ClickEvent;
    }

    /// <summary>One kind of provisions, on a button.</summary>
    public sealed class ItemSlot : Component
    {
        public GameUITexture icon;
        public Label counLabel;
        public UICoolTime coolTime;

        /// <summary>By which the battle knows it.</summary>
        public int slotIndex { get; private set; }
        /// <summary>0 for an empty place.</summary>
        public int itemID { get; private set; }
        public int itemCount { get; private set; }

        public bool IsHealing => itemID is SkillIds.Dumpling or SkillIds.RiceBall;

        public void Fill(c_BattlePlayerItem? item, int position)
        {
            var row = l_Item.Find(item?.itemId ?? 0);
            (slotIndex, itemID) = (item?.slotId ?? 0, item?.itemId ?? 0);
            icon.Owner.IsActive = row is not null;
            Take(item?.count ?? 0);
            if (row is null)
            {
                // Take has just written a 0 here, which an empty place must not show.
                counLabel.Text = "";
                return;
            }
            UIHelper.ShowImage(icon, row.AssetName);
            coolTime.SetCoolTime(row.CoolTime, position);
            // Overrides what Take set: healing food starts dark until SetItemSlotOn has judged it
            // by health and shield.
            SetUsable(!IsHealing);
            if (l_Effect.Find(row.SkillId1) is { } effect) EffectUtil.PreloadEffect(effect.Hudhit);
        }

        /// <summary>The last one leaves a dark button.</summary>
        public void Take(int count)
        {
            (itemCount, counLabel.Text) = (count, $"{count}");
            SetUsable(count > 0);
        }

        public void SetUsable(bool isUsable) =>
            (this.Require<BoxCollider>().IsOn, icon.Colour) = (isUsable, isUsable ? Colour.White : UIBattleSkillSlot.SkillSlot.s_darkness);
    }
}
