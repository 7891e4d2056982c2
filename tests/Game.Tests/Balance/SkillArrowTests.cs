namespace Game.Tests.Balance;

/// <summary>Each skill arrow is worth its slot, and what it leaves behind is counted in the right unit.</summary>
public sealed class SkillArrowTests : GameTest, IClassFixture<ContentTables>
{
    private const int Plain = 20002;

    [Theory]
    [InlineData(StatOption.SkillUseCountFire, false), InlineData(StatOption.SkillUseCountIce, false)]
    [InlineData(StatOption.SkillUseCountLightning, false)]
    [InlineData(StatOption.SkillUseCountPoison, true), InlineData(StatOption.FireArrow, false), InlineData(StatOption.TakeDamageVal, true)]
    public void An_arrow_does_between_one_and_two_and_a_half_plain_ones(StatOption learned, bool passesTheShield)
    {
        // What an arrow leaves behind does not grow with the bow, so a better one must not make it useless.
        foreach (var bow in new[] { 21019, 21021 })
        {
            var outfit = new OfflineContent.Outfit { Worn = [bow, 1005], Skills = new() { [learned] = 1 } };
            var plain = new OneArrow(outfit, Plain).Wounds();
            var own = new OneArrow(outfit, l_StatOptionGroup.List.Find(node => node.StatType == (int)learned)!.SkillId).Wounds();
            Assert.InRange((own.Health + own.Shield) / (double)plain.Shield, 1.05, 2.5);
            Assert.Equal(passesTheShield, own.Health > 0);
        }
    }

    /// <summary>The opponent shoots once at a rider with a thick shield, who hits nothing.</summary>
    private sealed class OneArrow(OfflineContent.Outfit outfit, int skill) : Fight(Target, Setup(outfit), BattleMode.PvP, 1)
    {
        private static Archer Target => new(BodyType.Normal, new() { Worn = [21019, 1005, 1301, 1303] });

        protected override int SecondsAtMost => 20;

        public (int Health, int Shield) Wounds()
        {
            var (health, shield) = (Rider.health, Rider.shield);
            Play();
            return (health - Rider.health, shield - Rider.shield);
        }

        protected override (HitPoint At, int Percent)[] Aims() => [];

        protected override IEnumerable<int> Attack()
        {
            Rules.CastSkill(skill, Rival.playerId, Archer.Id, Now);
            yield return 2000;
            Strike(skill, HitPoint.Body);
        }

        private static BattleSetup Setup(OfflineContent.Outfit outfit)
        {
            var setup = new BattleSetup();
            Target.Join(setup);
            new Archer(BodyType.Normal, outfit, -1).Join(setup, 2);
            return setup;
        }
    }
}
