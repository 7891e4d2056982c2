namespace Game.Battle;

/// <summary>One number in the scene: it travels one of its ways, fades, and is free again.</summary>
public sealed class DamageDisplay3DUI : Component
{
    private const int c_nEnemyFontSize = 480, c_nEnemyTypeC = 640, c_nEnemyTypeD = 1000;

    private static readonly Colour c_ColRed = new(1, 0, 0);

    /// <summary>Over the time of the travel, 0 to 1.</summary>
    public Curve heightCurv = Curve.Straight(0, 0, 1, 1), widthCurv = Curve.Straight(0, 0, 1, 1), alphaCurv = Curve.Straight(0, 0, 1, 1);
    public float playTime = 5;
    public List<MovePattern> patternList = [];

    private Label label;
    private Transform? targetTrans;
    private Vec3 pos, travel;
    private float checkTime;
    private bool start;

    public int patternIdx { get; private set; }

    public void SetPosition(float x, float y, float z) => Transform.Position = pos = new(x, y, z);

    /// <summary>From now until its end it follows the target.</summary>
    public void SetPosition(float x, float y, float z, Transform target)
    {
        (pos, targetTrans) = (new(x, y, z), target);
        Transform.Position = target.Position + pos;
    }

    public void ChangePatternIndex(int idx)
    {
        patternIdx = patternList.Count == 0 ? 0 : Math.Max(0, idx) % patternList.Count;
        travel = patternList.Count == 0 ? Vec3.Zero : new(patternList[patternIdx].w, patternList[patternIdx].h, 0);
    }

    /// <summary>
    /// Large beasts stand far away and get larger figures. The player does not see his own; those of somebody who has left are red.
    /// </summary>
    public void SetDamageType(c_BattleFiredSkill firedSkill)
    {
        var target = Cache.Room.GetPlayer(firedSkill.targetId);
        label.Colour = target is null ? c_ColRed : Colour.White;
        var size = (CharacterSizeType?)(target is { isMonster: true } ? target.Monster?.SizeType : null);
        label.FontSize = Cache.Room.IsMe(firedSkill.targetId) ? 0 : size switch
        {
            CharacterSizeType.Ctype => c_nEnemyTypeC,
            CharacterSizeType.Dtype => c_nEnemyTypeD,
            _ => c_nEnemyFontSize,
        };
    }

    public void SetText(string text) => label.Text = text;
    public void ChangeDepthOffset(int depth) => label.Depth = depth;

    public void PlayAnimation()
    {
        DataReset();
        start = true;
    }

    public void DataReset() => (start, checkTime, Transform.Position) = (false, 0, pos);

    public void End()
    {
        start = false;
        checkTime = 0;
        targetTrans = null;
        Owner.IsActive = false;
    }

    protected override void OnCreated()
    {
        Transform.LocalEuler = new(0, 180, 0);
        (label, pos) = (this.Require<Label>(), Transform.Position);
    }

    protected override void OnFrame()
    {
        if (!start) return;
        checkTime += Clock.FrameTime;
        var share = checkTime < playTime ? checkTime / playTime : 1;
        Transform.Position = pos + new Vec3(widthCurv.At(share) * travel.X, heightCurv.At(share) * travel.Y, 0)
            + (targetTrans ? targetTrans.Position : Vec3.Zero);
        label.Alpha = alphaCurv.At(share);
        if (checkTime > playTime) End();
    }

    /// <summary>How far a number travels to the side and upwards, in metres.</summary>
    [Filled]
    public sealed class MovePattern
    {
        public float w, h;
    }
}
