using System.Runtime.CompilerServices;

namespace Game.Support;

/// <summary>What materials and animators know by a number, under its own name.</summary>
public static class ShaderPropertyIDs
{
    public static readonly int
        _Tint = Id(), _RimColor = Id(), _TintColor = Id(), _Color = Id(), _linecolor = Id(), _Glowcolor = Id(), _GlowColor = Id(),
        _ShininessVal = Id(), _SpecPowerVal = Id(), ReloadMultiplier = Id(), _PlaneHeight = Id(), _shakeScaleFactor = Id(),
        _AddTint = Id(), _outline = Id(), _BaseLight = Id(), _RimPower = Id(), _TimeRate = Id(), _SliceAmount = Id(),
        _MainTex = Id(), _SpecMap = Id(), _ClipRange = Id(), _ClipArgs = Id(), _shakePivotPos = Id(), _forceDir = Id(),
        _shakeOffsetDir = Id();

    private static int Id([CallerMemberName] string name = "") => Names.Hash(name);
}
