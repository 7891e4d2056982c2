namespace Game.Battle;

/// <summary>What cut scenes do with the player's eyes: black bars above and below, and the last look at whoever has won.</summary>
public sealed class CutSceneCameraController : Component
{
    /// <summary>The share of the picture's height that stays.</summary>
    public float LetterBoxHeight = 0.76f;
    /// <summary>Degrees at which the last look ends, and degrees a second on the way there.</summary>
    public int EndZoomInFOV = 12;
    public float EndZoomInSpeed = 45;

    private SceneObject? letterBoxCamObj;
    private Camera mainCamera;
    private float originalFOV, viewBeforeFilming;
    private bool hasFilmBars;

    /// <summary>A cut scene has the eyes: neither hand nor blows move them, and the own arms are not seen.</summary>
    public bool IsFilming { get; private set; }

    public void BeginFilming()
    {
        (IsFilming, viewBeforeFilming, mainCamera.IsOn) = (true, mainCamera.FieldOfView, true);
        this.Require<CooperativeTransformModifier>().IsOn = false;
        this.Get<DepthOfFieldEffect>().OrNull()?.IsOn = false;
    }

    /// <param name="view">Degrees of the picture's height.</param>
    public void Frame(float view, bool hasBars)
    {
        mainCamera.FieldOfView = view;
        if (hasBars) ShowLetterBoxView();
        else if (hasFilmBars) HideLetterBoxView();
        hasFilmBars = hasBars;
    }

    public void EndFilming()
    {
        Frame(viewBeforeFilming, false);
        IsFilming = false;
        this.Require<CooperativeTransformModifier>().IsOn = true;
    }

    public void ShowLetterBoxView()
    {
        if (letterBoxCamObj) return;
        mainCamera.Viewport = new(0, (1 - LetterBoxHeight) / 2, 1, LetterBoxHeight);
        letterBoxCamObj = new SceneObject("LetterBoxBGCam");
        letterBoxCamObj.Transform.MoveUnder(Transform.Parent, false);
        var bars = letterBoxCamObj.Add<Camera>();
        bars.Clear = CameraClear.Colour;
        bars.ClearColour = Colour.Black;
        bars.CullMask = 0;
        bars.Depth = mainCamera.Depth - 1;
    }

    public void HideLetterBoxView()
    {
        mainCamera.Viewport = new(0, 0, 1, 1);
        letterBoxCamObj.OrNull()?.Destroy();
    }

    /// <param name="sourceId">Whose head is looked at.</param>
    /// <param name="done">At once for a body without a head.</param>
    public void DoZoomIn(long sourceId, Action? done)
    {
        var heads = PlayerManager.I.GetPlayerSurely(sourceId).Creature.OrNull()?.FindColliderByHitpoint(HitPoint.Head);
        if (heads is [var head, ..]) StartRoutine(ZoomIn(head.Transform, done));
        else done?.Invoke();
    }

    protected override void OnCreated()
    {
        mainCamera = this.Require<Camera>();
        originalFOV = mainCamera.FieldOfView;
    }

    private IEnumerator ZoomIn(Transform head, Action? done)
    {
        var composer = this.Require<CooperativeTransformModifier>();
        composer.IsOn = false;
        while (head)
        {
            Transform.LookAt(head.Position);
            mainCamera.FieldOfView -= EndZoomInSpeed * Clock.FrameTime;
            if (mainCamera.FieldOfView < EndZoomInFOV) break;
            yield return null;
        }
        mainCamera.FieldOfView = originalFOV;
        composer.IsOn = true;
        done?.Invoke();
    }
}
