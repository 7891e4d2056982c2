namespace Game.Battle;

/// <summary>Damage numbers that stand in the scene itself. It makes as many as are seen at once; the newest lies in front.</summary>
public sealed class Panel3DDamageDisplay : Component
{
    private const int c_nDepthMin = 200;

    public Vec3 Offset;

    private readonly List<DamageDisplay3DUI> damageDisplayPool = [];

    /// <summary>For each target, the way that its next number takes.</summary>
    private readonly Dictionary<long, int> damagePatternDic = [];
    private int played;

    public void PlayDamageDisplay(c_BattleFiredSkill firedSkill, float x, float y, float z) => Play(firedSkill, new(x, y, z));

    /// <summary>The number follows the target, at that distance from it.</summary>
    public void PlayDamageDisplay(c_BattleFiredSkill firedSkill, Transform target, float x, float y, float z) =>
        Play(firedSkill, new(x, y, z)).SetPosition(x, y, z, target);

    private DamageDisplay3DUI Play(c_BattleFiredSkill hit, Vec3 place)
    {
        var display = damageDisplayPool.FindLast(made => !made.Owner.IsActive).OrNull() ?? Add();
        display.Owner.IsActive = true;
        display.ChangeDepthOffset(c_nDepthMin + played++);
        display.ChangePatternIndex(damagePatternDic.GetValueOrDefault(hit.targetId));
        damagePatternDic[hit.targetId] = display.patternIdx + 1;
        display.SetDamageType(hit);
        display.SetPosition(place.X + Offset.X, place.Y + Offset.Y, place.Z + Offset.Z);
        display.SetText($"{hit.damage}");
        display.PlayAnimation();
        return display;
    }

    private DamageDisplay3DUI Add()
    {
        var made = SceneObjectAllocator.AllocatePool("DamageText", SystemResourcePath.SceneBattleAssetBundle, Transform).OrNull()
            ?? throw new EngineException("The template DamageText is missing");
        damageDisplayPool.Add(made.GetOrAdd<DamageDisplay3DUI>());
        return damageDisplayPool[^1];
    }
}
