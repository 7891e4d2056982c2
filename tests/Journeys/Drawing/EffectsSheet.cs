namespace Journeys;

/// <summary>Six views of one place: as it is, grey, sepia, blurred around a rider, blurred, shining.</summary>
public sealed class EffectsSheet : Sheet
{
    private static readonly Type[] Effects = [typeof(DepthOfFieldEffect), typeof(GreyEffect), typeof(SepiaEffect), typeof(RadialBlurEffect), typeof(BackgroundBlurEffect), typeof(BloomEffect)];

    public override IEnumerator Show()
    {
        yield return RiderSheet.Meadow();
        var main = Camera.Main!;
        for (int i = 0; i < Effects.Length; i++)
        {
            var view = main.Owner.Copy().Require<Camera>();
            view.Viewport = new Rect(i % 3 / 3f, i / 3 / 2f, 1 / 3f, 0.5f);
            view.Owner.Add(Effects[i]);
        }
        main.IsOn = false;
    }
}
