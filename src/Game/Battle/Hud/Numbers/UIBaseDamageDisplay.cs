namespace Game.Battle;

/// <summary>
/// A number written in pictures, from the right. Each of its sets begins as one sprite in the template, whose picture's name ends in a
/// digit; longer numbers get copies of it.
/// </summary>
public abstract class UIBaseDamageDisplay : Component
{
    public enum DamageType { NORMAL, CRITICAL, DOT, HEAL }

    private const float m_fDamageAnimationTime = 2;

    /// <summary>The children that hold the sets, in the order of <see cref="DamageType"/>; the last is for a bonus.</summary>
    private static readonly string[] setNames = ["Damage", "CriticalDamage", "ConditionDamage", "Heal", "PlusDamage"];

    private (string Prefix, List<Sprite> Digits)[] sets = [];
    private AlphaTween criticalAlphaAni, bonusAlphaAni;

    /// <summary>The child below which everything stands.</summary>
    protected abstract string RootName { get; }

    /// <summary>The most significant digit first.</summary>
    public static int[] ParseNumber(int n) => [.. $"{n}".Select(digit => digit - '0')];

    public void DisplayDamage(int damage, DamageType damageType)
    {
        Write(damage, sets[(int)damageType]);
        if (damageType == DamageType.CRITICAL) criticalAlphaAni.Restart();
    }

    /// <summary>With a plus before it; 0 shows nothing.</summary>
    public void BonusDamageDisplay(int damage)
    {
        if (damage == 0) return;
        bonusAlphaAni.Transform.LocalPosition = LeftOf(Write(damage, sets[^1]));
        bonusAlphaAni.Restart();
    }

    public void DamageDisplayEnd() => Owner.IsActive = false;

    public void ChangeDepthOffset(int change)
    {
        foreach (var widget in this.AllBelow<Widget>(true)) widget.Depth += change;
    }

    public AlphaTween AddAlphaAnimation(SceneObject target)
    {
        var tween = target.Add<AlphaTween>();
        tween.From = 0;
        tween.To = 1;
        tween.Duration = m_fDamageAnimationTime;
        tween.PlayOnShow = false;
        return tween;
    }

    protected override void OnCreated()
    {
        var root = Transform.FindChildSurely(RootName);
        sets = Array.ConvertAll(setNames, name =>
        {
            var first = root.FindChildSurely(name + "/numberSprite").Owner.Require<Sprite>();
            first.IsOn = false;
            return (first.Picture[..^1], new List<Sprite> { first });
        });
        (criticalAlphaAni, bonusAlphaAni) =
            (AtItsEnd(root.FindChildSurely("DamageText").Owner), AtItsEnd(root.FindChildSurely("PlusDamage/plus").Owner));
    }

    private AlphaTween AtItsEnd(SceneObject word)
    {
        var tween = word.Get<AlphaTween>().OrNull() ?? AddAlphaAnimation(word);
        (tween.Factor, tween.IsOn) = (1, false);
        return tween;
    }

    /// <returns>The digit farthest to the left.</returns>
    private Sprite Write(int number, (string Prefix, List<Sprite> Digits) set)
    {
        var (text, digits) = ($"{number}", set.Digits);
        while (digits.Count < text.Length)
        {
            var next = digits[^1].Owner.Copy(digits[^1].Transform.Parent).Require<Sprite>();
            next.Transform.LocalPosition = LeftOf(digits[^1]);
            digits.Add(next);
        }
        foreach (var (place, digit) in digits.Index())
        {
            if (!(digit.IsOn = place < text.Length)) continue;
            digit.Picture = set.Prefix + text[^(place + 1)];
            var fade = digit.Get<AlphaTween>().OrNull();
            if (fade == null)
            {
                fade = AddAlphaAnimation(digit.Owner);
                if (place == 0) fade.Finished.Add(DamageDisplayEnd);
            }
            fade.Restart();
        }
        return digits[text.Length - 1];
    }

    private static Vec3 LeftOf(Sprite digit) => digit.Transform.LocalPosition - new Vec3(digit.Size.X, 0, 0);
}

public sealed class UIMyDamageDisplay : UIBaseDamageDisplay
{
    protected override string RootName => "Player";
}

public sealed class UIEnemyDamageDisplay : UIBaseDamageDisplay
{
    protected override string RootName => "Enemy";
}
