namespace Game.Battle;

/// <summary>What the player shoots with: shows the arrow in hand and hears his finger.</summary>
public abstract class UIArrowLoader : Component
{
    private l_ArrowResource? defaultArrowResource;
    private string activeFxName = "";

    public long WeaponId { get; set; }

    /// <summary>The seconds that each shot took, for the battle's report.</summary>
    public List<string> ShootTimes { get; } = [];

    public virtual bool IsPulling => false;

    /// <summary>The finger on it holds the string, and does not turn the view.</summary>
    public virtual bool IsBowDrop => false;

    /// <summary>Seconds of the shot that is being made.</summary>
    protected float _time { get; set; }

    public abstract void Active();
    public abstract void InActive();
    public abstract void Disable();

    /// <summary>The pause between two bolts of a magazine; a bow has none.</summary>
    public virtual void BeginCoolTime() { }

    /// <inheritdoc cref="BeginCoolTime"/>
    public virtual void EndCoolTime() { }

    /// <summary>Does what a recording, a key or a device says that the player does.</summary>
    public abstract void InvokeByReplay(ReplayManager.EUiKind kind);

    /// <param name="look">None for the plain arrow.</param>
    public void ChangeArrowLoader(l_ArrowResource? look)
    {
        var (effect, place) = Wear(look ?? defaultArrowResource!);
        if (effect == activeFxName) return;
        if (activeFxName != "") EffectPlayer.I.TryEndEffect(activeFxName, "", 0);
        EffectPlayer.I.TryStartEffect(activeFxName = effect, place, "", Vec3.Zero, 0);
    }

    /// <summary>Says what the plain arrow looks like.</summary>
    public void UpdateDefaultResourceData(c_BattlePlayerSkill? plainArrow)
    {
        if (plainArrow is null) throw new Orin2ClientException("Null c_BattlePlayerSkill");
        defaultArrowResource = l_ArrowResource.Find(plainArrow.skillId)
            ?? throw new Orin2ClientException($"l_ArrowResource({plainArrow.skillId}) Not Found");
        ChangeArrowLoader(null);
    }

    /// <summary>Takes an arrow's colours, and answers which effect runs on the pad while it is chosen.</summary>
    protected abstract (string Effect, Transform Place) Wear(l_ArrowResource look);

    protected void NoteShot()
    {
        ShootTimes.Add($"{_time:f2}");
        _time = 0;
    }

    protected static Colour ColourOf(string text, string what, l_ArrowResource look) =>
        text != "" ? Colour.Parse(text) : throw new Orin2ClientException($"{what} is Null or Empty. skillID:{look.SkillId}");
}
