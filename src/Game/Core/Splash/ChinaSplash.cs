namespace Game.Core;

/// <summary>A notice that comes and goes, with a logo before it where one is wanted.</summary>
public sealed class ChinaSplash : Component
{
    [Filled] private AlphaTween? ChinaLogo;
    [Filled] private AlphaTween ChinaHelthNotice;

    public Action? EndCallback;

    public void PlaySplash() => NoticeSplash();

    public void LogoSplash()
    {
        if (ChinaLogo) Play(ChinaLogo, NoticeSplash);
        else NoticeSplash();
    }

    private void NoticeSplash() => Play(ChinaHelthNotice, () => EndCallback?.Invoke());

    /// <summary>Showing its object plays the tween.</summary>
    private static void Play(AlphaTween picture, Action done)
    {
        picture.Finished.Set(() =>
        {
            picture.Owner.IsActive = false;
            done();
        });
        picture.Owner.IsActive = true;
    }
}
