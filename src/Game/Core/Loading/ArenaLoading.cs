/// <summary>The picture behind a duel's loading, and at its end the player's run before it.</summary>
public sealed partial class ArenaLoading : Component
{
    /// <summary>Length of the run in seconds, and how far the picture moves away meanwhile.</summary>
    public float PlayTime = 1, BackDistance = 30;

    /// <summary>When the rider goes back to where he was taken from, as a share of the run.</summary>
    private const float ReturnAt = 0.9f;
    /// <summary>The veil before the picture comes late and fast.</summary>
    private const int additiveSpeed = 5;

    private static readonly int MainTexture = Names.Hash("_MainTex"), Tint = Names.Hash("_TintColor");

    [Filled] private Renderer BackGround;
    [Filled] private SceneObject PlayerAnim;
    [Filled] private Renderer? glow;
    [Filled] private Renderer alphaAnimPlane;
    [Filled] private Transform Model;
    [Filled] private Transform start;
    [Filled] private Transform end;

    private Vec3 backStartPosition;
    private float periodTime, elaspedTime;
    private bool bStart, bCharLink;

    public void SetImage(Texture? picture) => BackGround.Material!.Set(MainTexture, picture);

    public void PlayLoadingAnim(float delayTime)
    {
        (bStart, bCharLink, elaspedTime, periodTime) = (true, true, 0, delayTime);
        backStartPosition = BackGround.Transform.LocalPosition;
        PlayerAnim.IsActive = true;
        Model.Position = start.Position;
        BorrowRider();
    }

    protected override void OnCreated()
    {
        PlayerAnim.IsActive = false;
        if (glow) glow.IsOn = false;
    }

    protected override void OnFrame()
    {
        if (!bStart) return;
        elaspedTime += Clock.FrameTime;
        var share = Math.Min(1, elaspedTime / periodTime);
        BackGround.Transform.LocalPosition = backStartPosition - new Vec3(0, 0, BackDistance * share);
        var plane = alphaAnimPlane.Material!;
        plane.Set(Tint, plane.Colour(Tint) with { A = MathF.Pow(share, additiveSpeed) });
        Model.Position = Vec3.Lerp(start.Position, end.Position, share);
        if (share > ReturnAt) ReturnOnce();
    }

    /// <summary>A screen that is closed early takes nobody with it.</summary>
    protected override void OnDestroyed() => ReturnOnce();

    private void ReturnOnce()
    {
        if (!bCharLink) return;
        bCharLink = false;
        ReturnRider();
    }

    /// <summary>Puts the player's rider and mount below <see cref="Model"/>, running, in the light of this picture.</summary>
    partial void BorrowRider();
    partial void ReturnRider();
}
