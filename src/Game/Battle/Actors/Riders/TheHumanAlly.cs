namespace Game.Battle;

/// <summary>Another rider of the player's party, a person or a bot. He decides nothing: the battle's notices tell what he does.</summary>
public sealed partial class TheHumanAlly : TheBasePlayer
{
    private const float FallSeconds = 1;
    private const string RevivalEffect = "FX_Rebirth";

    private readonly RiderBody body;
    private readonly ExclusiveRoutine falling = new();

    public TheHumanAlly(TheCharacter creature, c_BattlePlayer battlePlayer)
    {
        Creature = theCharacter = creature;
        (PLAYERID, Transform, Type) = (battlePlayer.playerId, creature.Transform, PlayerType.PLAYER);
        body = new(creature, battlePlayer);
        InitHP(battlePlayer.Ability!.CalcHealth, battlePlayer.Ability.CalcShield);
        creature.SetWeaponType(body.WeaponType);
        BattleField.I.AddPlayer(Transform, true);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.Ally);
        SetReverseTransform();
    }

    public TheCharacter theCharacter { get; }

    /// <summary>His line is lost: he has fallen, and no news raises him.</summary>
    public bool HasLeft { get; set; }

    public override void Update() { }
    public override void OnBattleEnd() => theCharacter.EnableRunEffect(false);
    public override void UnLinkPlayerOnSaddle() => theCharacter.UnLinkPlayerOnSaddle(Transform);

    /// <summary>After a victory he reins in beside the player; after a defeat he rides on.</summary>
    public override void OnBattleEndCutSceneStart()
    {
        theCharacter.EnableTargetSpineAngle(false);
        if (Cache.Room.isWin) theCharacter.TriggerStopBattle();
    }

    public override void OnBattleStartCutSceneStart()
    {
        FaceGiant(false);
        theCharacter.EnableSaddleAnimation(false);
    }

    public override void OnBattleStartCutSceneEnd()
    {
        // First: it begins the figures anew, and their controllers forget what they were told.
        theCharacter.TriggerPlayBattle();
        theCharacter.EnableSaddleAnimation(true);
        Ride();
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut)
    {
        body.LoadDefaultArrow();
        theCharacter.TriggerCast();
    }

    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast) =>
        body.Fire(firedSkill, targetInfo, ShooterType.HumanAlly);

    /// <summary>What an item does comes as its hit.</summary>
    public override void OnUseItem(c_BattleFiredSkill firedSkill, c_BattlePlayerSkill playerSkill) { }

    public override void SpecialOptionEffect(string effectName, int specialOptionID, long playerID, long skillInstanceID) =>
        body.ShowSpecialOption(effectName, specialOptionID, playerID, skillInstanceID);

    public override void OnPlayerDead(long skillInstanceId)
    {
        ClearHP();
        theCharacter.EnableTargetSpineAngle(false);
        theCharacter.TriggerRequestAnimation("FallDown", null);
        falling.Start(GameManager.I, PlayerDead());
    }

    /// <summary>Also in the middle of his fall.</summary>
    public override void OnPlayerRevival(long playerId, int curHealth, int curShield)
    {
        if (HasLeft) return;
        falling.Stop();
        (NowHP, Shield) = (curHealth, curShield);
        SetVisible(true);
        GameManager.I.StartRoutine(PlayRevivalEffect());
        if (Cache.Room.BattleMultiSlot.Find(slot => slot.playerId == PLAYERID) is { } place)
        {
            Transform.LocalPosition = BattleField.I.GetSlotPositionByOneBasedIndex(place.slotId);
            theCharacter.ResetVehicleTransform();
        }
        theCharacter.TriggerBattleIdle();
        Ride();
    }

    /// <summary>Riders' movements shoot to the right, and a party has the giant on its left.</summary>
    private void SetReverseTransform()
    {
        Transform.LocalScale = new(-1, 1, 1);
        theCharacter.RiderInstance!.Below<PlayerTargetSpine>().OrNull()?.IsMirrored = true;
        foreach (var zone in theCharacter.VehicleInstance!.AllBelow<Collider>(true)) zone.IsOn = false;
    }

    private void Ride()
    {
        theCharacter.SetWeaponType(body.WeaponType);
        FaceGiant(true);
        theCharacter.StartLoopSound();
    }

    private void FaceGiant(bool isOn)
    {
        theCharacter.EnableTargetSpineAngle(isOn);
        theCharacter.EnableBottomLayer(isOn);
    }

    private void SetVisible(bool isVisible)
    {
        theCharacter.SetVehicleVisible(isVisible);
        theCharacter.SetRiderVisible(isVisible);
    }

    private IEnumerator PlayerDead()
    {
        yield return Wait.Seconds(FallSeconds);
        if (theCharacter) SetVisible(false);
    }

    private IEnumerator PlayRevivalEffect()
    {
        if (Pools.Spawn(RevivalEffect, SystemResourcePath.SceneBattleAssetBundle, Transform) is var effect && !effect) yield break;
        effect.LocalPosition = Vec3.Zero;
        yield return Wait.Seconds(effect.AllBelow<Particles>().Max(particles => particles.Duration));
        if (effect) Pools.Despawn(effect);
    }
}
