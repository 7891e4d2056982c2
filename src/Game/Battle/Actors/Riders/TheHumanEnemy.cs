/*
 * Shows the opposing rider from the opening to the ending cut scene. The constructor ties the
 * shoot and reload states of his animator to callbacks, so a shot runs in two parts: OnFire
 * remembers the skill and hands it to the body, and the animation then drives the arrow in his
 * hand, the weapon layer and the reload. OnBattleStart must come before the first blow to his
 * mount, since it works out how long the stars last. Cut scenes switch off his turning towards the
 * player and switch it on again.
 */
namespace Game.Battle;

/// <summary>The opposing rider of a duel, a person or the bot. He decides nothing: the battle's notices tell all that he does.</summary>
public sealed partial class TheHumanEnemy : TheBasePlayer
{
    /// <summary>Holds the weapon's own sway, which rests during a bow's shot.</summary>
    private const int WeaponLayer = 1;

    private readonly RiderBody body;
    private readonly TransformCache vehicleHeadTr, humanFaceTr;
    /// <summary>
    /// The entry callback and the reload speed both hang on this state, so they have to use the
    /// same one.
    /// </summary>
    private readonly int reloadState;
    /// <summary>
    /// Kept for the shoot callback, which has no argument to tell it the shot. Null until he first
    /// shoots.
    /// </summary>
    private c_BattleFiredSkill? lastFiredSkill;

    public TheHumanEnemy(TheCharacter creature, c_BattlePlayer battlePlayer)
    {
        // The base class leaves these to the derived constructor; BattlePlayer finds its row by
        // PLAYERID.
        Creature = MyCharacter = creature;
        (PLAYERID, Transform, Type) = (battlePlayer.playerId, creature.Transform, PlayerType.PLAYER);
        body = new(creature, battlePlayer);
        (vehicleHeadTr, humanFaceTr) = (new VehicleHeadTransformCache(Transform), new HumanFaceTransformCache(Transform));
        InitHP(battlePlayer.Ability!.CalcHealth, battlePlayer.Ability.CalcShield);
        ReloadTimeSec = battlePlayer.Ability.CalcReloadTime * 0.001f;

        var crossbow = body.Category.IsCrossbowType() ? CrossbowMoves.Of(body.Category) : null;
        // A crossbow may have several shooting states, and each needs both callbacks; other
        // weapons have the one.
        foreach (var shot in crossbow?.Shots ?? [AnimationConstants.stringHash_Shoot])
        {
            creature.SetStateEnterCallback(shot, SHOOT_OnStartAnimation);
            creature.SetStateEndCallback(shot, SHOOT_OnEndAnimation);
        }
        reloadState = crossbow?.Reload ?? AnimationConstants.stringHash_Reload;
        creature.SetStateEnterCallback(reloadState, RELOAD_OnStartAnimation);

        BattleField.I.AddPlayer(Transform, false);
        SceneObjectAllocator.InitializeTransform(Transform, true);
        MoveUtil.ApplyHumanEnemeyParameters(battlePlayer.Status!);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.Enemy);
        AimSpace.I.TargetTr = creature.ViewPointTransform.OrNull() ?? Transform;
        // One who enters without a shield gets his weak point shown at once.
        if (battlePlayer.Status!.shield < 1) UpdatePvpPartsVisiblity();
    }

    public TheCharacter MyCharacter { get; }
    public Transform WeaponTransform => body.Weapon;

    /// <summary>Seconds that stars circle his mount's head after a fully drawn shot at it.</summary>
    public float StunTimeSec { get; set; }

    public float ReloadTimeSec { get; }

    private bool HasBow => body.WeaponType == AnimationWeaponType.Bow;

    public override void PreloadAssets()
    {
        // The base picks the effect variant by Type, which the constructor has set by now.
        base.PreloadAssets();
        EffectUtil.PreloadEffect(WorkaroundUtil.RemoteStunEffect);
        PvpPartsUtil.PreloadNakedBody(body.Model.ModelBodyType);
        PvpPartsUtil.PreloadCrackTexture(body.Model.ModelBodyType, body.Model.BodyPartName);
    }

    /// <summary>
    /// Nothing to do per frame: notices and animation callbacks move him.
    /// </summary>
    public override void Update() { }

    public override void OnBattleEntry()
    {
        MyCharacter.SetWeaponType(body.WeaponType);
        AdjustAnimationSpeed();
    }

    public override void OnBattleStart()
    {
        // The player's stun time, less the share that his rival resists: 2000 ms and a value of
        // 0.25 give 2 - 0.5 = 1.5 seconds. A value of 1 or more ends at 0, not below.
        var stun = Cache.Room.Me!.Ability!.CalcStunTime * 0.001f;
        StunTimeSec = Math.Max(0, stun - stun * BattlePlayer!.Ability!.GetStatValueNotMultiplied(StatOption.DecStunTimePer));
        UpdatePvpPartsVisiblity();
    }

    public override void OnBattleEnd()
    {
        MyCharacter.EnableRunEffect(false);
        MyCharacter.ClearPvpWeakPoint();
    }

    public override void OnBattleStartCutSceneStart() => FacePlayer(false);

    public override void OnBattleStartCutSceneEnd()
    {
        // First: it begins the figures anew, and their controllers forget what they were told.
        MyCharacter.TriggerPlayBattle();
        AdjustAnimationSpeed();
        FacePlayer(true);
        MyCharacter.StartLoopSound();
    }

    public override void OnBattleEndCutSceneStart()
    {
        // The duel can end in the middle of a shot, while the layer is still at 0; the weapon's
        // sway is given back here.
        if (HasBow && MyCharacter.GetLayerWeight(WeaponLayer) == 0) MyCharacter.SetLayerWeight(WeaponLayer, 1);
        MyCharacter.TriggerStopBattle();
        // Off until OnBattleEndCutSceneEnd turns it on again.
        MyCharacter.EnableSaddleAnimation(false);
        FacePlayer(false);
        // The index follows his body type and is used only when the player has won; a defeat plays
        // index 0.
        var voice = body.Model.ModelBodyType switch { BodyType.Small => 2, BodyType.Normal => 1, _ => 0 };
        if (Cache.Room.isWin) SoundController.I.playOneShot("CutScene", "Cut_Scene_PVP_Win", voice);
        else SoundController.I.playOneShot("CutScene", "Cut_Scene_PVP_Lose", 0);
    }

    public override void OnBattleEndCutSceneEnd() => MyCharacter.EnableSaddleAnimation(true);

    public override void UnLinkPlayerOnSaddle() => MyCharacter.UnLinkPlayerOnSaddle(Transform);

    public override void OnPlayerRevival(long playerId, int curHealth, int curShield) => MyCharacter.StartLoopSound();

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut) => body.Cast(skillId);

    /// <summary>The shot that ends the duel is not flown: the ending shows it.</summary>
    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        if (firedSkill.isDead)
        {
            // The arrival is reported at once, with zero vectors and arrow id 0, so that whoever
            // waits for the arrow still hears of it. The remembered skill stays as it was.
            targetInfo.OnArrowArrived?.Invoke(firedSkill, targetInfo, Vec3.Zero, 0, null, Vec3.Zero, ShooterType.HumanEnemy);
            return;
        }
        // Set before the body fires, because the shoot state reads it on entry to decide about the
        // reload.
        lastFiredSkill = firedSkill;
        body.Fire(firedSkill, targetInfo, ShooterType.HumanEnemy);
    }

    /// <summary>What an item does comes as its hit.</summary>
    public override void OnUseItem(c_BattleFiredSkill firedSkill, c_BattlePlayerSkill playerSkill) { }

    public override void SpecialOptionEffect(string effectName, int specialOptionID, long playerID, long skillInstanceID) =>
        body.ShowSpecialOption(effectName, specialOptionID, playerID, skillInstanceID);

    /// <summary>Whatever would tell him from his double goes.</summary>
    public override void OnSummonStart()
    {
        MyCharacter.CrossFade("BattleIdle");
        // Hidden only: they stay in the list and still count towards its limit.
        HideStuckArrows();
        EffectUtil.SetSummonModeTrackingPanel(true);
        EffectPlayer.I.StopAllEffectOne();
        SpOptEffectUtility.I.HideEffects(PLAYERID);
        // Id 0 is the one under which OnHitBuff showed the spur.
        body.ShowSpur(SkillStatus.End, 0);
        UpdatePvpPartsVisiblity();
        ShowDividing(Transform);
    }

    public override void OnSummonEnd() => EffectUtil.SetSummonModeTrackingPanel(false);

    public void UpdatePvpPartsVisiblity() => body.ShowWeakPoint();

    private void FacePlayer(bool isOn)
    {
        MyCharacter.EnableTargetSpineAngle(isOn);
        MyCharacter.EnableBottomLayer(isOn);
    }

    /// <summary>
    /// Called at the entry and once more after the opening, because TriggerPlayBattle makes the
    /// controllers forget the speed.
    /// </summary>
    private void AdjustAnimationSpeed() => MyCharacter.SetReloadAnimationSpeed(reloadState, ReloadTimeSec);

    private void SHOOT_OnStartAnimation()
    {
        // The arrow in his hand is a dummy and has to vanish as the shot begins; the reload brings
        // it back.
        ShowDummyArrow(false);
        MyCharacter.TriggerFireStart();
        // SHOOT_OnEndAnimation sets it to 1 again, so the two callbacks belong together.
        if (HasBow) MyCharacter.SetLayerWeight(WeaponLayer, 0);
        // Before any shot the pattern fails on null and no reload starts.
        if (lastFiredSkill is { needReload: true }) MyCharacter.TriggerReload();
    }

    private void SHOOT_OnEndAnimation()
    {
        if (HasBow) MyCharacter.SetLayerWeight(WeaponLayer, 1);
        MyCharacter.TriggerFireFinish();
        body.LoadDefaultArrow();
    }

    private void RELOAD_OnStartAnimation() => GameManager.I.StartRoutine(ShowDelayDummyArrow());

    /// <summary>When his hand has reached the quiver.</summary>
    private IEnumerator ShowDelayDummyArrow()
    {
        // A third of the reload: 1.5 seconds of reloading show the arrow after 0.5.
        yield return Wait.Seconds(ReloadTimeSec / 3);
        // He may be gone by the time the wait is over.
        if (MyCharacter) ShowDummyArrow(true);
    }

    /// <summary>
    /// A model without a link point for the arrow is left alone.
    /// </summary>
    private void ShowDummyArrow(bool isShown) => MyCharacter.LinkPointArrow.OrNull()?.Owner.IsActive = isShown;
}
