namespace Journeys;

/// <summary>Every special option as it starts in a fight: the player's own on his screen, and the same on his enemy.</summary>
public sealed class OptionsSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 4, OverrideMyHealth = 100000 };

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Wait.Seconds(1);
        foreach (var option in l_SpecialOption.List.Where(row => row.Level == 1).OrderBy(row => row.Id))
        {
            Tell(option, SpOptState.Start);
            yield return Film(0.42f);
            yield return Wait.Seconds(1);
            Tell(option, SpOptState.End);
        }
    }

    private static void Tell(l_SpecialOption option, SpOptState state) => Rpc.I.BattleNotiRpc.OnRuleEvtSpecialOptionBuff(
    [
        .. from player in new[] { Cache.Room.Me!, Cache.Room.Enemy! }
           let worn = new c_BattlePlayerSpecialOption(player.playerId, option)
           select new SpecialBuffEventItem
           {
               Option = new(player.playerId, worn.Effect[0], option.Id, 0, Clock.Local) { IsActive = false },
               State = state, Status = player.Status!,
           },
    ]);
}

/// <summary>The best gear in a fight: the horse's option starts by itself.</summary>
public sealed class BestGearSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 4, OverrideMyWeapon = 21023, OverrideMyVehicle = 1054 };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => Scenes.All<SpOptEffectItem>().Any(item => item.IsShown));
        yield return Film(0.15f, 0.5f, 0.9f);
        yield return Shoot(HitPoint.Body);
        yield return Film(0.03f);
    }
}
