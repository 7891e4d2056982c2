/*
 * Turns hits, buffs and special options into steps on the health bars. BarOf finds the bar by the
 * id: the player's, the opponent's or an ally's; Show then applies a Change to it, or does nothing
 * where the bar is missing. PlayerUpdate and OnEnemyIsInserted come first, since they fill the
 * bars with their player's data and, for the opponent, make the bar. Harm that hits and buffs do
 * to an enemy also goes to AddDamageMeter, which counts it for the party in a raid.
 */
namespace Game.Ui;

/// <summary>Brings hits, buffs and special options to the bar of the one they strike.</summary>
public partial class BattleSceneUI
{
    public readonly SpecialBuffDirect SpecialDirect = new(), EnemySpecialDirect = new();

    public UIAimZoom BowAim, CrossBowAim;

    /// <summary>The one that fits the player's weapon.</summary>
    public UIAimZoom AimZoom => hasCrossbow ? CrossBowAim : BowAim;
    /// <summary>
    /// Null until AsyncInitialize has made it, so its users test it first.
    /// </summary>
    public UIPlayerHPBar? PlayerInfo { get; private set; }
    public UIEnemyPlayerHPBar? EnemyPlayerInfo { get; private set; }
    public UIMonsterHPBar? EnemyMonsterInfo { get; private set; }

    private bool hasCrossbow;

    private static bool IsAgainstPlayer => Cache.Status.CurrentBattleMode.IsVersus();

    /// <summary>The player has joined.</summary>
    public void PlayerUpdate(c_BattlePlayer player)
    {
        // No weapon counts as a bow, since null is not true.
        hasCrossbow = player.Weapon?.weaponCategory.IsCrossbowType() == true;
        (BowAim.Owner.IsActive, CrossBowAim.Owner.IsActive) = (!hasCrossbow, hasCrossbow);
        SkillSlot.UpdateSkillList(player.SkillList);
        if (PlayerInfo) PlayerInfo.UpdateData(player);
        // Enters him in the meter with 0; without an entry AddDamageMeter would pass over his
        // hits.
        AddPlayerDamage(player.playerId);
    }

    public void OnEnemyIsInserted(TheBasePlayer enemy)
    {
        if (enemy.BattlePlayer is not { } player) return;
        if (!IsAgainstPlayer)
        {
            // The bar is made for the first monster only; a later one puts its data into the same
            // bar.
            if (EnemyMonsterInfo == null) EnemyMonsterInfo = MakeBar<UIMonsterHPBar>(E_HUD.Battle_PVEInfo2);
            if (EnemyMonsterInfo) EnemyMonsterInfo.UpdateData(player);
            return;
        }
        if (EnemyPlayerInfo == null)
            EnemyPlayerInfo = MakeBar<UIEnemyPlayerHPBar>(
                SurvivalUtil.bInnerBattle ? E_HUD.Survival_BattlePlayerInfo_Left : E_HUD.Battle_PVPInfo2);
        if (EnemyPlayerInfo) EnemyPlayerInfo.UpdateData(player);
        ShowBrokenParts(false);
    }

    /// <exception cref="Orin2ClientException">Nobody in this battle has the id.</exception>
    public void OnHit(c_BattleFiredSkill? hit, long playerId)
    {
        if (hit is null) return;
        var change = new Change(hit.targetHealth, hit.healthDamage, hit.targetShield, hit.shieldDamage, hit.isShieldBreak);
        if (Cache.Room.IsMe(playerId))
        {
            // The status may be ahead of the hit. If the hit left 80 health and the status says
            // 65, the bar goes to 65 with a loss of 15; at 90 the loss is -10, which Show passes
            // on as a gain of 10.
            var now = Latest(change, Cache.Room.Me?.Status);
            Show(PlayerInfo, now);
            SkillSlot.SetItemSlotOn(now.Health, now.Shield);
        }
        else if (Cache.Room.IsEnemy(playerId))
        {
            // A hit on a monster goes through unchanged, because ShowEnemy itself drops late ones.
            ShowEnemy(playerId, IsAgainstPlayer ? Latest(change, Cache.Room.Enemy?.Status) : change);
            AllyPlayerContainer.OrNull()?.OnEnemyHitted(hit.sourceId, hit);
            // The meter takes the hit's own figures, whatever the bar made of them.
            AddDamageMeter(hit.sourceId, hit.shieldDamage + hit.healthDamage);
        }
        else Show(BarOf(playerId, "TargetId"), Latest(change, Cache.Room.GetPlayer(playerId)?.Status));
    }

    /// <exception cref="Orin2ClientException">Nobody in this battle has the id.</exception>
    public void UpdateBuffState(long targetId, c_BattleFiredBuff buff, long sourceId)
    {
        if (BarOf(targetId, "TargetId") is var bar && bar) bar.UpdateBuffData(buff);
        // Without the sign, -30 and 30 both add 30 to the meter.
        if (Cache.Room.IsEnemy(targetId)) AddDamageMeter(sourceId, Math.Abs(buff.shieldDamage) + Math.Abs(buff.healthDamage));
    }

    /// <param name="playerId">Whose option it is.</param>
    /// <exception cref="Orin2ClientException">Nobody in this battle has the id.</exception>
    public void OnSpecialOption(c_BattleFiredSpecialOption option, SpOptState state, long playerId, int targetHealth, int healthDamage,
        int targetShield, int shieldDamage, bool isShieldBreak)
    {
        var change = new Change(targetHealth, healthDamage, targetShield, shieldDamage, isShieldBreak);
        // Looked up first, so an unknown id throws before anything is shown.
        if (BarOf(playerId, "OnSpecialOption") is var bar && bar) bar.UpdateSpecialOptionData(option, state);
        if (Cache.Room.IsMe(playerId))
        {
            Show(PlayerInfo, change);
            SkillSlot.SetItemSlotOn(targetHealth, targetShield);
        }
        else if (Cache.Room.IsEnemy(playerId)) ShowEnemy(playerId, change);
        else Show(bar, change);
    }

    /// <summary>Names an option that begins to work. Those of allies are not told.</summary>
    public void AnnounceOption(c_BattleFiredSpecialOption option)
    {
        if (Cache.Room.IsMe(option.PlayerID)) SpecialDirect.ShowingSpecialBuff(option);
        else if (Cache.Room.IsEnemy(option.PlayerID)) EnemySpecialDirect.ShowingSpecialBuff(option);
    }

    private T? MakeBar<T>(E_HUD kind) where T : UIHPBar
    {
        var bar = CreateUIWithComponent<T>(kind, anchors[Enemy], true);
        if (bar) bar.Init();
        return bar;
    }

    /// <summary>A late hit never raises a monster's bar.</summary>
    private void ShowEnemy(long playerId, Change change)
    {
        var bar = BarOf(playerId, "TargetId");
        // At 500 on the bar, a change that leaves 620 is dropped whole, shield included, while 500
        // or 480 is shown. The check is for monsters alone; a missing bar ends in Show.
        if (bar is not UIMonsterHPBar monster || monster.activeHP >= change.Health) Show(bar, change);
    }

    private UIHPBar? BarOf(long playerId, string what)
    {
        if (Cache.Room.IsMe(playerId)) return PlayerInfo;
        if (Cache.Room.IsEnemy(playerId))
        {
            if (IsAgainstPlayer) return EnemyPlayerInfo;
            // More than a lookup: ActiveHP is told the id on every call, before ShowEnemy reads
            // activeHP.
            if (EnemyMonsterInfo) EnemyMonsterInfo.ActiveHP(playerId);
            return EnemyMonsterInfo;
        }
        return Cache.Room.IsAlly(playerId)
            ? AllyPlayerContainer.OrNull()?.BarOf(playerId)
            : throw new Orin2ClientException($"Invalid {what}:{playerId}");
    }

    private static void Show(UIHPBar? bar, Change change)
    {
        if (bar == null) return;
        // Damage is positive in a Change and negative for the bar: 30 lost goes in as -30.
        bar.AsyncHP(change.Health, -change.HealthDamage, change.Shield, -change.ShieldDamage);
        if (change.IsShieldBreak) bar.BreakShield();
    }

    /// <summary>Where the player has lost more since, or won some back, the bar is not set back to what this hit left.</summary>
    private static Change Latest(Change hit, c_BattlePlayerStatus? status) =>
        status is null || status.health == hit.Health && status.shield == hit.Shield
            ? hit
            : hit with
            {
                Health = status.health,
                HealthDamage = hit.Health - status.health,
                Shield = status.shield,
                ShieldDamage = hit.Shield - status.shield,
            };

    /// <summary>What is left after a blow, and what it took.</summary>
    private readonly record struct Change(int Health, int HealthDamage, int Shield, int ShieldDamage, bool IsShieldBreak);
}
