namespace Game.Ui;

public static partial class UIHelper
{
    /// <summary>For toggles and lists to choose from, which have no look of their own for being out of use.</summary>
    public static void SetUsable(Component control, bool isUsable)
    {
        control.IsOn = control.Require<BoxCollider>().IsOn = isUsable;
        control.Require<Widget>().Alpha = isUsable ? 1 : 0.4f;
    }

    public static void TweenPlay(Tween? tween) => Rewound(tween).OrNull()?.PlayForward();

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

    /// <summary>Fills a row of stars from its start.</summary>
    public static void SetRankStar(SceneObject stars, int halfStars)
    {
        foreach (var (i, star) in stars.AllBelow<Sprite>().Index()) star.FillAmount = Math.Clamp(halfStars / 2f - i, 0, 1);
    }

    /// <param name="order">0 for none, 1 downwards, -1 upwards.</param>
    public static void RefreshInvenSortTypes(Label label, int order) => label.Text = order switch
    {
        0 => GetLocalSwitchUI(UI_MESSAGE.SortDefault),
        1 => GetLocalSwitchUI(UI_MESSAGE.SortDown),
        -1 => GetLocalSwitchUI(UI_MESSAGE.SortUp),
        _ => label.Text,
    };

    private static Tween? Rewound(Tween? tween)
    {
        if (tween == null) return Missing<Tween>("Tween is NULL!");
        tween.Reset();
        return tween;
    }
}
