namespace Game.Developer;

/// <summary>The numbers of both sides of the running battle as the rules see them now, and what the party has left.</summary>
public sealed class StatViewUI : DeveloperPanel
{
    private const int Allies = 3;

    public override string Title => "Fighters";
    protected override float Width => 540;

    private static ClientRoomCache Room => Cache.Room;

    protected override void Fill(Page page)
    {
        var isFight = UIManager.I.GetScene<BattleSceneUI>().Alive();
        if (!isFight || Room.Me is not { Ability: not null } me || Room.Enemy is not { Ability: not null } enemy)
        {
            page.Text("There is no battle");
            return;
        }
        Both("", player => $"{NameOf(player)}, {player.playerLevel}");
        Both("Id", player => $"{player.playerId}");
        page.Sides("Arena points", $"{me.areanPoint}", $"{Room.PvpEnemyArenaPoint}");
        Both("Health", player => $"{player.Status!.health} / {player.Ability!.CalcHealth}");
        Both("Shield", player => $"{player.Status!.shield} / {player.Ability!.CalcShield}");
        Both("Attack", player => $"{player.Ability!.CalcAttack}");
        Both("Reload", player => Time(player.Ability!.CalcReloadTime, SpOptEffectFunc.ReloadTime, player));
        Both("Pull", player => Time(player.Ability!.CalcPullingTime, SpOptEffectFunc.PullingTime, player));
        page.Sides("Aim thrown off", $"{AimCancelTime(enemy)} ms", $"{AimCancelTime(me)} ms");
        Both("Aim speed", player => $"{player.Status!.aimAccelerationX}, {player.Status.aimAccelerationY}");
        var move = BattleField.ExistInstance() ? BattleField.I.EnemyMove : null;
        page.Sides("Moves", "", move ? $"{move.CurrentMoveSpeed:0.0}°/s" : "");
        Both("Skill 1", player => Skill(player, 1));
        Both("Skill 2", player => Skill(player, 2));
        page.Head("Gains");
        Both("Attack, defence", player => Percent(player.Ability!.AttackPer, player.Ability.DefencePer));
        Both("Skills, heads", player => Percent(player.Ability!.SkillAttackPer, player.Ability.HeadshotAttackPer));
        Both("Against monsters", player => Percent(player.Ability!.MobAttackPer, player.Ability.MobDefencePer));
        if (Room.AllyList is not { Count: > 0 } party) return;
        page.Head("Party");
        foreach (var ally in party.Take(Allies)) page.Value(NameOf(ally), $"health {ally.Status?.health}, shield {ally.Status?.shield}");

        void Both(string name, Func<c_BattlePlayer, string> value) => page.Sides(name, value(me), value(enemy));
    }

    private static string NameOf(c_BattlePlayer player) =>
        player.isMonster ? LocalSwitch.GetLocalMonsterName(player.monsterId).Name : Markup.Neutral(player.playerName);

    /// <summary>The rules count in thousandths of a percent.</summary>
    private static string Percent(int one, int other) => $"{one / 1000f:0.#} %, {other / 1000f:0.#} %";

    private static string Time(int milliseconds, SpOptEffectFunc function, c_BattlePlayer player) =>
        $"{CameraUtil.TimeWithOptions(milliseconds, function, player.playerId):0.000} s";

    /// <summary>How long his blow to the head throws the other's aim off, with the first of his options that changes it.</summary>
    private static int AimCancelTime(c_BattlePlayer shooter)
    {
        var time = shooter.Weapon?.AimCancelTime ?? 0;
        var option = Room.BattleFiredSpecialOption.Find(one =>
            one.PlayerID == shooter.playerId && one.Effect.EffectFunc == SpOptEffectFunc.AimCancelTime && one.IsActive)?.Effect;
        return option is null ? time : time + (int)(time * (option.Increasing == 1 ? option.Value : -option.Value) / 100f);
    }

    private static string Skill(c_BattlePlayer player, int slot)
    {
        if (player.SkillList?.Find(row => row.slotId == slot) is not { } skill) return "none";
        var buff = Room.BattlePlayerBuffList?.Find(row => row.playerId == player.playerId && row.buffId == skill.buffId);
        return $"{skill.skillId}, {skill.coolTime / 1000f:0.#} s" + (buff is null ? "" : $", works {buff.buffTime / 1000f:0.#} s");
    }
}
