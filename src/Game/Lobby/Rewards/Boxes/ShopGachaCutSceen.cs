namespace Game.Lobby;

/// <summary>A box falls, shakes and bursts.</summary>
public sealed class ShopGachaCutSceen : Component
{
    private const float SecondsUnplayed = 0.1f;

    /// <summary>How much of a box's picture lies below its lid, or below the neck of a purse, by the beginning of its name.</summary>
    private static readonly (string Picture, float Share)[] Trunks =
    [
        ("Box_Purse", 0.73f), ("Box_Pouch", 0.73f), ("Box_Spoils", 0.73f), ("Box_Traveller", 0.667f), ("Box_Smith", 0.667f),
        ("Box_Mount", 0.667f), ("Box_Free", 0.52f), ("Box_Choice", 0.52f), ("", 0.479f),
    ];

    public AnimationWrapper CutSceenAni;
    /// <summary>The box, its image in the floor, and the two halves into which it bursts.</summary>
    public GameUITexture BoxRender, PlaneRender, Lid, Trunk;
    /// <summary>The light in the gap between the halves, and what flies out of it.</summary>
    public Transform Seam, Sparks;
    /// <summary>The box, the light behind it, and the floor.</summary>
    public SceneObject b, bBg, iconBg;

    private static bool MayPlay => BaseDialog.CanPlayAnim(EPopUpType.ShopGatchyaPopup);

    /// <summary>An unknown box looks as the template has it.</summary>
    public void SetBox(int boxItemId)
    {
        b.IsActive = bBg.IsActive = iconBg.IsActive = MayPlay;
        if (!MayPlay || l_Item.Find(boxItemId) is not { } box) return;
        var name = BaseItem.PictureOf(box);
        foreach (var picture in new[] { BoxRender, PlaneRender, Lid, Trunk }) UIHelper.ShowImage(picture, name);
        Cut(Array.Find(Trunks, row => name.StartsWith(row.Picture, StringComparison.Ordinal)).Share);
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

    /// <summary>The halves lie where the whole box did.</summary>
    private void Cut(float share)
    {
        var (side, foot) = (BoxRender.Size.X, BoxRender.Transform.LocalPosition.Y - BoxRender.Size.Y / 2);
        Place(Trunk, 0, share, foot);
        Place(Lid, share, 1 - share, foot - Lid.Transform.Parent!.LocalPosition.Y);
        Seam.LocalPosition = new(0, foot + side * share, 0);
        Sparks.LocalPosition = new(0, side * share / 2, 0);

        void Place(GameUITexture half, float from, float height, float ground)
        {
            (half.Part, half.Size) = (new(0, from, 1, height), new(side, side * height));
            half.Transform.LocalPosition = new(0, ground + side * (from + height / 2), 0);
        }
    }
}
