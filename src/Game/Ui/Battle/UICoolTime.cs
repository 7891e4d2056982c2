/*
 * Counts a cool-time down each frame and shows what is left as the fill of a sprite and as whole
 * seconds in a label. StartCoolTime copies coolTime into checkTime and switches the object on;
 * OnFrame, or ReduceCollTime from outside, brings checkTime down to 0, where StopCoolTime switches
 * the object off and tells the listeners which slot ended. SetCoolTime only stores the length and
 * the slot, so a running count keeps its checkTime.
 */
namespace Game.Ui;

/// <summary>Lies over a button while its cool-time runs, and keeps touches from it.</summary>
public class UICoolTime : Component
{
    public enum CoolTimeType { FillNone, FIllRadial360 }

    public delegate void CoolTimeEndDelegate(int slotIndex);

    public float coolTime = 1;
    [Filled] private CoolTimeType coolType = CoolTimeType.FIllRadial360;
    [Filled] private Label? cooltimelabel;

    private Sprite? sprite;
    private float checkTime;
    private int m_slotindex;

    /// <summary>Also when a cool-time is stopped that did not run.</summary>
    public event CoolTimeEndDelegate? OnCoolTimeEnd;

    public bool IsPlayCoolTime => checkTime > 0;

    public void SetCoolTime(float seconds, int endIndex) => (coolTime, m_slotindex) = (seconds, endIndex);
    public void SetCoolTimeLabel(Label label) => cooltimelabel = label;

    public void SetCoolTimeType(CoolTimeType type)
    {
        // Before OnCreated has found the sprite a call is dropped, coolType included.
        if (sprite == null) return;
        coolType = type;
        sprite.Fill = type == CoolTimeType.FillNone ? SpriteFill.Whole : SpriteFill.Radial;
    }

    public void StartCoolTime(int endIndex)
    {
        (checkTime, m_slotindex) = (coolTime, endIndex);
        Owner.IsActive = true;
        ShowTime();
    }

    public void StopCoolTime()
    {
        // Zeroed before the event, so a listener that asks IsPlayCoolTime hears false.
        checkTime = 0;
        Owner.IsActive = false;
        OnCoolTimeEnd?.Invoke(m_slotindex);
    }

    public void ReduceCollTime(float seconds)
    {
        // With 3 seconds left, 5 gives -2, and StopCoolTime sets that back to 0.
        checkTime -= seconds;
        if (checkTime <= 0) StopCoolTime();
    }

    protected override void OnCreated()
    {
        sprite = this.Get<Sprite>();
        if (sprite == null) return;
        this.GetOrAdd<BoxCollider>();
        SetCoolTimeType(coolType);
        StopCoolTime();
    }

    protected override void OnFrame()
    {
        if (coolTime <= 0 || checkTime <= 0) return;
        checkTime = Math.Max(0, checkTime - Clock.FrameTime);
        ShowTime();
        // The exact comparison holds because Math.Max above returns 0 itself once the time is used
        // up.
        if (checkTime == 0) StopCoolTime();
    }

    private void ShowTime()
    {
        // With 2 of 8 seconds left the fill is 0.25. The label below cuts off fractions: 2.9 reads
        // 2, and the last second reads 0.
        if (sprite && coolType == CoolTimeType.FIllRadial360) sprite.FillAmount = checkTime / coolTime;
        if (cooltimelabel) cooltimelabel.Text = $"{(int)checkTime}";
    }
}
