namespace Game.Lobby;

/// <summary>One message on the rivals' board. One that is too long for it slides until its end can be read.</summary>
public sealed class ElectronicDisplayHud : Component
{
    private const string FromLeft = "Animation_ElectronicDisPlay1", FromRight = "Animation_ElectronicDisPlay2";
    private const float EndMargin = 20;

    /// <summary>Seconds before the slide, and of one slide.</summary>
    public float StartDelay = 0.8f, MoveTime = 1.5f;
    /// <summary>Every second slide goes back.</summary>
    public int PingpongCount = 1;
    public Panel panel;
    public Label DisplayMsgLabel;
    public ClipPlayer Anim;

    private float seconds, startX, way;

    public bool IsPlaying => Owner.IsActive && Anim.IsPlaying();

    public void SetMessage(string message)
    {
        var isFromRight = LocalSwitch.CurLocal != LocalLanguage.UG;
        var (room, direction) = (panel.Clip!.Value.Size.X, isFromRight ? -1 : 1);
        Owner.IsActive = true;
        (DisplayMsgLabel.Pivot, DisplayMsgLabel.Text) = (new(isFromRight ? 0 : 1, 0.5f), message);
        var overflow = DisplayMsgLabel.Size.X - room;
        (seconds, startX, way) = (0, direction * room / 2, overflow > 0 ? direction * (overflow + EndMargin) : 0);
        Slide(0);
        Anim.Play(isFromRight ? FromRight : FromLeft);
    }

    public void Stop()
    {
        Anim.Stop();
        Owner.IsActive = false;
    }

    protected override void OnFrame()
    {
        if (!Anim.IsPlaying()) Stop();
        var passes = Math.Clamp(((seconds += Clock.FrameTime) - StartDelay) / MoveTime, 0, PingpongCount);
        Slide(1 - Math.Abs(passes % 2 - 1));
    }

    private void Slide(float share) => DisplayMsgLabel.Transform.LocalPosition = new(startX + way * share, 0, 0);
}
