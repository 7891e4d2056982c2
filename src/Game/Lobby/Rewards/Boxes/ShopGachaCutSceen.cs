namespace Game.Lobby;

/// <summary>A box falls, shakes and bursts.</summary>
public sealed class ShopGachaCutSceen : Component
{
    private const float SecondsUnplayed = 0.1f;

    public AnimationWrapper CutSceenAni;
    /// <summary>The box, its image in the floor, and the two halves into which it bursts.</summary>
    public GameUITexture BoxRender, PlaneRender, Lid, Trunk;
    /// <summary>The box, the light behind it, and the floor.</summary>
    public SceneObject b, bBg, iconBg;

    private static bool MayPlay => BaseDialog.CanPlayAnim(EPopUpType.ShopGatchyaPopup);

    /// <summary>An unknown box looks as the template has it.</summary>
    public void SetBox(int boxItemId)
    {
        b.IsActive = bBg.IsActive = iconBg.IsActive = MayPlay;
        if (!MayPlay || l_Item.Find(boxItemId) is not { } box) return;
        foreach (var picture in new[] { BoxRender, PlaneRender, Lid, Trunk }) UIHelper.ShowImage(picture, BaseItem.PictureOf(box));
    }

    /// <param name="next">Does not run when the cut scene is hidden before its end.</param>
    public void Play(Action next)
    {
        Owner.Restart();
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            if (MayPlay) CutSceenAni.Play();
            yield return Wait.Seconds(MayPlay ? CutSceenAni.Clip!.Length : SecondsUnplayed);
            next();
            Owner.IsActive = false;
        }
    }
}
