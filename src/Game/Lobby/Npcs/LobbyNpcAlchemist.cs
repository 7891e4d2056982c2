/*
 * Pairs each clip with the scene objects that go with it. Begin, which serves resting, brewing,
 * stirring, greeting and vanishing, clears the stage with InitFX, shows what it was given and
 * plays the clip. Work, which serves the two strengthening clips, clears just the idle and brewing
 * effects, sets the pot and blends the clip in.
 */
namespace Game.Lobby;

/// <summary>Brews and strengthens things over his pot.</summary>
public sealed class LobbyNpcAlchemist : LobbyNpc
{
    /// <summary>Shown while he rests, and while he brews.</summary>
    public SceneObject[] fx_idle = [], fx_alchemist = [];
    /// <summary>A figure may do without any of them.</summary>
    public SceneObject? fx_hello, fx_hello_pot, fx_Disappear;
    public SceneObject potObj;
    public float HelloPotHideTimeSec;

    public bool IsPlaying() => NPCAnimation.IsPlaying();

    public void InitFX() => Switch(false, [potObj, fx_hello, fx_hello_pot, fx_Disappear, .. fx_idle, .. fx_alchemist]);
    public void HidePot() => Switch(false, fx_hello_pot, potObj);

    public override void Idle() => Begin(IdleClip, fx_idle);
    public void Alchemist() => Begin("alchemist", fx_alchemist);
    public void Stir() => Begin("Stir", potObj);
    public void Disappear() => Begin("Disappear", fx_Disappear);

    public void Hello()
    {
        Begin("Hello", potObj, fx_hello, fx_hello_pot);
        // The pot and its effect leave after this many seconds, while fx_hello stays until a later
        // InitFX.
        CallLater(HidePot, HelloPotHideTimeSec);
    }

    public void Enchant() => Work("Strengthen", hasPot: true);

    public void Successive()
    {
        Work("Consecutive", hasPot: false);
        // Only the clip returns to idling here; fx_idle stays dark until Idle is called.
        NPCAnimation.Queue(IdleClip);
    }

    private void Begin(string clip, params SceneObject?[] shown)
    {
        InitFX();
        Switch(true, shown);
        NPCAnimation.Play(clip);
    }

    private void Work(string clip, bool hasPot)
    {
        potObj.IsActive = hasPot;
        Switch(false, [.. fx_idle, .. fx_alchemist]);
        NPCAnimation.Blend(clip);
    }

    private static void Switch(bool isShown, params SceneObject?[] things)
    {
        foreach (var thing in things) thing.OrNull()?.IsActive = isShown;
    }
}
