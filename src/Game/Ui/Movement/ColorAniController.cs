namespace Game.Ui;

/// <summary>Leads an object through a list of colours, while another one fades.</summary>
public sealed class ColorAniController : Component
{
    public Widget ChangeColorObj;
    public List<Colour> colorList = [];
    public SceneObject? FxObj;
    public float animationTime = 1;

    private int colorChangeIdx;

    public void StartAnimation()
    {
        colorChangeIdx = -1;
        ChangeColor();
        if (FxObj == null) return;
        AlphaTween.Begin(FxObj, 0, animationTime).From = 1;
    }

    /// <summary>On to the next colour.</summary>
    public void ChangeColor()
    {
        if (++colorChangeIdx >= colorList.Count - 1) return;
        ChangeColorObj.Colour = colorList[colorChangeIdx];
        ColourTween.Begin(ChangeColorObj.Owner, colorList[colorChangeIdx + 1], animationTime / (colorList.Count - 1), ChangeColor);
    }

    protected override void OnCreated()
    {
        if (colorList.Count > 1) ChangeColorObj.Colour = colorList[0];
        if (FxObj) AlphaTween.Begin(FxObj, 0, 0).Factor = 1;
    }
}
