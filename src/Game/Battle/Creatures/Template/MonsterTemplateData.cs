namespace Game.Battle;

/// <summary>What a creature's template tells of its sounds, effects, shots and hit zones.</summary>
[Filled]
public sealed class MonsterAudioData
{
    public bool isAddition, isLoopSound, isNot3DSound, isSoundBlending;
    /// <summary>The state during which it sounds.</summary>
    public string aniName = "";
    public string audioBank = "", audioName = "";
    public float paramValue;
    /// <summary>As written; <see cref="delayTime"/> follows the speed of the creature.</summary>
    public float originalDelayTime;
    public float delayTime;
}

[Filled]
public sealed class MonsterVibData
{
    public string aniName = "";
    public float start;
    /// <summary>Milliseconds.</summary>
    public int length;
    public float originalStart;
    public int originalLength;
}

[Filled]
public sealed class MonsterFxData
{
    /// <summary>The effect's object.</summary>
    public string fxName = "";
    public bool oneShot;
    public float start;
}


[Filled]
public sealed class MonsterSkillProjectileData
{
    public WeaponType skillType;
    public string skillName = "", shootStateName = "", aimStateName = "", reloadStateName = "";
    public ProjectileEffectData? projectile;
    public bool needReload;
    public float reloadPointTime, damagePointTime;
}

[Filled]
public class MonsterColliderData
{
    public Collider Collider = null!;
    public HitPoint PartType;
    /// <summary>How the creature takes a hit there.</summary>
    public string HitState = "";
}

/// <summary>A weak spot, and the part that it belongs to.</summary>
[Filled]
public sealed class MonsterColliderWeakData : MonsterColliderData
{
    public HitPoint ConnectedPartsType;
    public bool Use;
}

/// <summary>A hit zone as the battle knows it: by a number that all players share.</summary>
public sealed class MonsterColliderInfo(int index, MonsterColliderData data)
{
    public readonly int index = index;
    public readonly Collider collider = data.Collider;
    public readonly HitPoint partType = data.PartType;
    public readonly int hitState = Names.Hash(data.HitState);
}
