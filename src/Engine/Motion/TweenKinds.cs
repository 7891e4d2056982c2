namespace Engine;

public class PositionTween : Tween
{
    public Vec3 From, To;
    protected override void Show(float factor) => Transform.LocalPosition = Between(From, To, factor);
}

/// <summary>Each angle runs by itself, so that more than one whole turn is possible.</summary>
public class RotationTween : Tween
{
    public Vec3 From, To;
    protected override void Show(float factor) => Transform.LocalEuler = Between(From, To, factor);
    public static RotationTween Begin(SceneObject o, Vec3 localEuler, float seconds, Action? done = null) =>
        Begin<RotationTween>(o, seconds, done, t => (t.From, t.To) = (o.Transform.LocalEuler, localEuler));
}

public class ScaleTween : Tween
{
    public Vec3 From = Vec3.One, To = Vec3.One;
    protected override void Show(float factor) => Transform.LocalScale = Between(From, To, factor);
    public static ScaleTween Begin(SceneObject o, Vec3 scale, float seconds, Action? done = null) =>
        Begin<ScaleTween>(o, seconds, done, t => (t.From, t.To) = (o.Transform.LocalScale, scale));
}

/// <summary>Of a widget, a panel, or the material of a renderer.</summary>
public class AlphaTween : Tween
{
    public float From = 1, To = 1;
    protected override void Show(float factor) => Look.SetAlpha(Owner, Maths.Lerp(From, To, factor));
    public static AlphaTween Begin(SceneObject o, float alpha, float seconds, Action? done = null) =>
        Begin<AlphaTween>(o, seconds, done, t => (t.From, t.To) = (Look.AlphaOf(o), alpha));
}

/// <summary>Of a widget, a light, or the tint of a renderer.</summary>
public class ColourTween : Tween
{
    public Colour From = Colour.White, To = Colour.White;
    protected override void Show(float factor) => Look.SetColour(Owner, Colour.Lerp(From, To, factor));
    public static ColourTween Begin(SceneObject o, Colour colour, float seconds, Action? done = null) =>
        Begin<ColourTween>(o, seconds, done, t => (t.From, t.To) = (Look.ColourOf(o), colour));
}
