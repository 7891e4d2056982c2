/*
 * Gives several small battle rows their constructors and the values derived from their fields. The
 * rows don't call one another; each works on its own fields, and the item row also looks up its
 * table entry.
 */
namespace Rules;

public sealed partial class c_BattlePlayerStatus
{
    public c_BattlePlayerStatus()
    {
    }

    /// <summary>
    /// Sets nothing but health, which starts at the monster's maximum.
    /// </summary>
    public c_BattlePlayerStatus(l_Monster monster) => health = monster.MaxHP;
}

public sealed partial class c_BattlePlayerWeapon
{
    /// <summary>
    /// Null until the first reading. After that all callers share one array, so writing into it
    /// changes what the others see, while later changes to the five fields don't reach it.
    /// </summary>
    private int[]? WeakDmgIncPercents;

    /// <summary>The extra damage of the first to fifth weak-point hit in a row, as it stood at the first reading.</summary>
    public int[] WeakDmgIncPercent => WeakDmgIncPercents ??=
        [WeakDmgIncPercent1, WeakDmgIncPercent2, WeakDmgIncPercent3, WeakDmgIncPercent4, WeakDmgIncPercent5];
}

public sealed partial class c_BattlePlayerItem
{
    public c_BattlePlayerItem()
    {
    }

    public c_BattlePlayerItem(long playerId, vt_PlayerItem item)
    {
        // Copies the numbers once, so a later change to the inventory item does not show here.
        this.playerId = playerId;
        itemId = item.ItemId;
        count = item.Count;
        itemUiid = item.ItemUiid;
    }

    public l_Item? Item => l_Item.Find(itemId);
}

public sealed partial class c_BattlePlayerRevival
{
    /// <summary>
    /// Both ways of paying draw on one limit: with a maximum of 3, one revival for gold and two for
    /// bars leave none.
    /// </summary>
    public int ReviveCount => goldReviveCount + goldBarReviveCount;
    public bool IsRevivable => ReviveCount != maxReviveCount;
}

public sealed partial class c_BattleSystemVariable
{
    /// <summary>
    /// Four or more destroyed cracks share the fourth value; a negative count throws.
    /// </summary>
    public int GetWeakComboPerDamage(int destroyedCrackCount) => destroyedCrackCount switch
    {
        < 0 => throw new ArgumentException($"Invalid Destroyed Crack Count :{destroyedCrackCount}"),
        1 => CharacterWeakComboPerDamage1,
        2 => CharacterWeakComboPerDamage2,
        3 => CharacterWeakComboPerDamage3,
        _ => CharacterWeakComboPerDamage4,
    };
}

public sealed partial class c_BattleWeakCombo
{
    public c_BattleWeakCombo()
    {
    }

    public c_BattleWeakCombo(long userid) => userId = userid;

    /// <summary>Counts weak-point hits in a row. Using an item does not interrupt them, everything else does.</summary>
    public void SetData(HitPoint hitpoint) => ComboCount = hitpoint switch
    {
        HitPoint.WeakPoint or HitPoint.PvpWeak => ComboCount + 1,
        HitPoint.HitItem => ComboCount,
        _ => 0,
    };
}
