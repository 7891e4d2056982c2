namespace Game.Ui;

public static partial class UIHelper
{
    /// <summary>For toggles and lists to choose from, which have no look of their own for being out of use.</summary>
    public static void SetUsable(Component control, bool isUsable)
    {
        control.IsOn = control.Require<BoxCollider>().IsOn = isUsable;
        control.Require<Widget>().Alpha = isUsable ? 1 : 0.4f;
    }

    /// <summary>From its end to its beginning.</summary>
    public static void TweenReverse(Tween? tween) => Rewound(tween).OrNull()?.PlayReverse();

    /// <summary>The label pulses with the tween while it counts, and rests at this alpha afterwards.</summary>
    public static void SetLabelAniContorller(LabelNumberAniController Controller, AlphaTween? Alpha, float AlphaValue)
    {
        Controller.SetStartAnimationLink(() => Alpha.OrNull()?.IsOn = true);
        Controller.SetEndAnimationLink(() =>
        {
            Controller.LockUpdate = true;
            if (Alpha) (Alpha.IsOn, Alpha.Require<Widget>().Alpha) = (false, AlphaValue);
        });
    }

    public static void PlayLabelAnimation(LabelNumberAniController Controller, int OriginValue, int ChangeValue, float Delay,
        float Duration)
    {
        Controller.SetDelayTime(Delay);
        Controller.StartNumAnimation(OriginValue, ChangeValue, Duration);
    }

    private static Tween? Rewound(Tween? tween)
    {
        if (tween) tween.Reset();
        else EngineLog.Write(LogKind.Warning, "Tween is NULL!");
        return tween;
    }
}
