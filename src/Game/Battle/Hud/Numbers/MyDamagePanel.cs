namespace Game.Battle;

/// <summary>What the player takes, by the kind of the blow. Where a kind has several places, they are used in turn.</summary>
public sealed class MyDamagePanel : Component
{
    public enum GotHitType { HeadShot = 1, Weak, Instant, Dot, ShieldSuccess }

    public FightNumber TxtGothit_HeadShot_Weak, TxtShield_instant;
    public FightNumber[] TxtGothit_instant, TxtGothit_dot;
    /// <summary>Words below the numbers.</summary>
    public FightNumber Img_WeakTag, Img_ShieldTag;

    private int NextInstantIndex, NextDotIndex;

    public void SetMyDamageText(GotHitType type, int amount)
    {
        var number = type switch
        {
            GotHitType.HeadShot or GotHitType.Weak => TxtGothit_HeadShot_Weak,
            GotHitType.Instant => TxtGothit_instant[NextInstantIndex++ % TxtGothit_instant.Length],
            GotHitType.Dot => TxtGothit_dot[NextDotIndex++ % TxtGothit_dot.Length],
            GotHitType.ShieldSuccess => TxtShield_instant,
            _ => null,
        };
        if (number == null) return;
        number.Show($"{amount:N0}", fromStart: type == GotHitType.ShieldSuccess);
        if (type == GotHitType.Weak) Img_WeakTag.Show(FightNumber.WeakTag(Cache.Room.Enemy?.playerId), fromStart: false);
        else if (type == GotHitType.ShieldSuccess) Img_ShieldTag.Show(LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleBlocked));
    }
}
