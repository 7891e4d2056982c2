/*
 * Refuses a fight whose numbers the tables cannot serve. Begin calls Check before it makes an
 * archer or leaves the scene, so a refusal leaves the running game as it was. Fitting follows only
 * when another monster is asked for, and relies on Check having found that monster. Refusals are
 * ArgumentExceptions, which the console shows as warnings.
 */
namespace Game.Developer;

/// <summary>What of a fight the tables have.</summary>
public sealed partial class OfflineProxyBattleLoader
{
    /// <returns>The stage.</returns>
    private l_Stage Check()
    {
        // Needed for duels and raids too, and 0 is not excused here as it is for the ids below.
        var stage = l_Stage.Find(StageId) ?? throw Unknown("stage", StageId);
        Check(l_Raid.Find, "raid", Raid);
        Check(l_Map.Find, "map", Duel);
        Check(l_Weapon.Find, "weapon", OverrideMyWeapon, OverrideEnemyWeapon);
        Check(l_Vehicle.Find, "mount", OverrideMyVehicle, OverrideEnemyVehicle);
        Check(l_Item.Find, "item", MyItemSlot1, MyItemSlot2, EnemyItemSlot1, EnemyItemSlot2);
        Check(l_Monster.Find, "monster", OverrideMonster);
        // An unknown item has no subcategory and is refused as well. It has to be the head piece
        // because NewArcher counts on from it: 500 would dress him in 500 to 503.
        if (Outfit != 0 && l_Item.Find(Outfit)?.SubCategory is not (ItemSubCategory.Helmet or ItemSubCategory.Hair))
            throw Unknown("helmet", Outfit);
        if (Arena is < 1 or > 7) throw Unknown("arena", Arena);
        if (OverrideMyHealth < 0 || OverrideEnemyHealth < 0 || ItemCount is < 1 or > 99)
            throw new ArgumentException("Nobody has so little, or so much");
        // A script can exist and still be refused, when it is one that leads a monster.
        if (AIScripts.Create(BotAIScpript) is null or AIMonsterBehavoiur) throw Unknown("rider's script", BotAIScpript);
        var isGiants = Duel == 0 && Raid == 0 && stage.StageMonsterType == (int)ModeMonsterType.BigBoss;
        // The limit is 3 against a stage's giant and 0 in any other fight, so there a single ally
        // is refused.
        if (AllyCount < 0 || AllyCount > (isGiants ? Allies.Most : 0))
            throw new ArgumentException($"Up to {Allies.Most} allies ride along against a stage's giant");
        // None passes, since it means that no other body is asked for.
        if (OverrideMyCharacter == BodyType.All || OverrideEnemyCharacter == BodyType.All)
            throw new ArgumentException("An archer is Normal, Big or Small");
        return stage;
    }

    /// <summary>
    /// OverrideMonster must not be 0 here. Size and asset group both have to match those of the
    /// stage's own monster.
    /// </summary>
    private l_Monster Fitting(l_Stage stage)
    {
        var (other, own) = (l_Monster.Find(OverrideMonster)!, l_Monster.Find(stage.MonsterId)!);
        return (other.SizeType, other.AssetGroup) == (own.SizeType, own.AssetGroup)
            ? other
            : throw new ArgumentException($"Monster {OverrideMonster} has not the size and the country of stage {StageId}");
    }

    /// <summary>
    /// An id of 0 means nothing was asked for and is skipped; the first unknown one ends the check.
    /// </summary>
    private static void Check<T>(Func<int, T?> find, string what, params ReadOnlySpan<int> ids) where T : class
    {
        foreach (var id in ids)
            if (id != 0 && find(id) is null) throw Unknown(what, id);
    }

    /// <summary>
    /// Only builds the exception, so that callers can throw it within an expression.
    /// </summary>
    private static ArgumentException Unknown(string what, object id) => new($"There is no {what} {id}");
}
