namespace Game.Battle;

/// <summary>The black bars of an ending between riders. They glide in once; from then on they come and go with the cuts.</summary>
public sealed partial class BattleEndCutSceneManager
{
    /// <summary>The share of the picture's height that stays, and the share of their way that the bars make in a second.</summary>
    private const float LetterBoxHeight = 0.8f, GlideSpeed = 1.5f;

    private ViewPortTransition viewPortTrans;

    private enum ViewPortTransition { None, SizeDownDone, SizeUpDone }

    /// <summary>The picture opens for the result.</summary>
    public void BattleEndingStart()
    {
        CameraUtil.ShowLetterBoxCameraView(false);
        if (CurCutSceneInst is var scene && scene) ChangeViewPortValue(scene.AllBelow<Camera>(), 1);
    }

    public void ChangeViewPortValue(Camera[] cams, float height)
    {
        if (viewPortTrans != ViewPortTransition.None) DirectViewPort(cams, height);
        else
            GameManager.I.StartRoutine(InterpolateViewPort(cams, (1 - height) / 2, height,
                (from, to) => viewPortTrans = from < to ? ViewPortTransition.SizeUpDone : ViewPortTransition.SizeDownDone));
    }

    public static void DirectViewPort(Camera[] cams, float targetHeight)
    {
        foreach (var camera in cams) camera.Viewport = new(0, (1 - targetHeight) / 2, 1, targetHeight);
    }

    /// <summary>One camera after another, up to the first that has the height already.</summary>
    /// <param name="onDone">After each, with the height that it had and has.</param>
    public static IEnumerator InterpolateViewPort(Camera[] cams, float targetTop, float targetHeight, Action<float, float> onDone)
    {
        foreach (var camera in cams)
        {
            if (!camera || camera.Viewport.Height == targetHeight) yield break;
            var from = camera.Viewport;
            for (var t = Clock.FrameTime * GlideSpeed; camera; t += Clock.FrameTime * GlideSpeed)
            {
                camera.Viewport = new(0, Maths.Lerp(from.Y, targetTop, t), 1, Maths.Lerp(from.Height, targetHeight, t));
                if (t >= 1) break;
                yield return null;
            }
            onDone(from.Height, targetHeight);
        }
    }
}
