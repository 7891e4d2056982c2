namespace Game.Battle;

/// <summary>What a shot is meant to hit, and who hears when it lands.</summary>
public sealed class ArrowTargetInfo
{
    public HitPoint HitPointResult;

    /// <summary>One target, or all of them for a shot at everybody.</summary>
    public List<TheBasePlayer> ListTargetPlayer = [];

    /// <summary>Special options whose effect shows when the arrow lands.</summary>
    public List<int> ListSpecialOptionID = [];

    /// <summary>Which of the target's colliders was struck, counted from 1.</summary>
    public byte ColliderIndex;

    /// <summary>From the followed transform to where the arrow flies, along the world's axes.</summary>
    public Vec3 TargetOffsetPos;

    /// <summary>What the arrow follows against riders and small monsters.</summary>
    public Transform? CharColliderTransform;

    /// <summary>What the arrow follows against bigger ones, and where it sticks.</summary>
    public Transform? CharAnimationColliderTransform;

    /// <summary>Made for this shot alone; goes with its arrow.</summary>
    public Transform? Anchor;

    /// <summary>How long it sticks; 0 for not at all.</summary>
    public int RemainSecondToDelete;

    public Vec3 HitNormal;
    public bool IsSummonClone;
    public List<c_BattleFiredSkill> FiredSkillList = [];

    /// <summary>Where a missing arrow flies.</summary>
    public Vec3 MissedAimPosition;

    public OnArrowArrivedDelegate? OnArrowArrived;

    public delegate void OnArrowArrivedDelegate(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId,
        ColorVal4? hitcolor, Vec3 hitDir, ShooterType shooterType);

    /// <exception cref="Orin2ClientException">The shot has no single target.</exception>
    public TheBasePlayer TargetPlayer => ListTargetPlayer is [var only]
        ? only
        : throw new Orin2ClientException($"Exception: ListTArgetPlayer is not One. Count={ListTargetPlayer.Count}");

    public bool ContainsTargetPlayer(long playerId) => ListTargetPlayer.Exists(player => player.PLAYERID == playerId);
}

public enum ShooterType { Me, HumanAlly, HumanEnemy, Monster, SummonClone }
