namespace Game.Battle;

/// <summary>A creature's voice, hoofbeats and the sound of blows on it. Its sounds go where it goes.</summary>
public sealed class PlayerAudio : Component, IPooled
{
    private const string HudBank = "Character";

    public MonsterAudioData? loopRunAudio, hitHeadAudio, hitBodyAudio, voiceHitHeadAudio, voiceHitBodyAudio;
    /// <summary>Sounds that belong to movements.</summary>
    public List<MonsterAudioData> audioDatas = [];

    private readonly List<long> eventList = [];
    private SoundBox? loopRunAudioObj;
    /// <summary>How the player's own mount sounds; none before it was looked up.</summary>
    private float? vehicleType;

    public void StartLoopSound(bool IsHUD)
    {
        if (!loopRunAudioObj) return;
        if (IsHUD) loopRunAudioObj.ParamValue = GetVehicleType(OwnMount);
        // Horses of one size would run in step, and be heard as a single one that is too loud.
        else if (loopRunAudio is { audioBank: HudBank })
            loopRunAudioObj.ParamValue = 0.2f + 0.6f * (MathF.Abs(Transform.Position.X) % 1);
        // Great beasts have a run of their own, which no ground changes.
        if (loopRunAudio is { audioBank: HudBank } run && MapEngine.CanGetInstance())
            loopRunAudioObj.SoundName = run.audioName + MapEngine.I.Footing;
        loopRunAudioObj.IsOn = true;
        // It may have been on all along, and stopped with the other loops.
        if (Owner.InScene) loopRunAudioObj.PlaySound();
    }

    public void StopLoopSound()
    {
        if (loopRunAudioObj) loopRunAudioObj.IsOn = false;
    }

    /// <param name="bodyType">Whose voice it is; None keeps the last one's.</param>
    public void TriggerHit(HitPoint hp, BodyType bodyType)
    {
        var (voice, blow) = hp switch
        {
            HitPoint.Head or HitPoint.HorseHead or HitPoint.PvpWeak => (voiceHitHeadAudio, hitHeadAudio),
            HitPoint.Body or HitPoint.HorseBody => (voiceHitBodyAudio, hitBodyAudio),
            _ => (null, null),
        };
        if (voice is not null && bodyType != BodyType.None) voice.paramValue = ValueOf((int)bodyType);
        Play(voice);
        Play(blow);
    }

    /// <summary>The player himself was hit, or his mount.</summary>
    public void TriggerHitHUD(HitPoint hp)
    {
        if (hp.IsVehicleHit()) TriggerHitHUDHorse(hp, OwnMount);
        else TriggerHit(hp, Cache.Me.SelectedPlayer?.BodyType ?? BodyType.None);
    }

    public void TriggerHitHUDHorse(HitPoint hp, long VehicleUiId)
    {
        if (!hp.IsVehicleHit()) return;
        var part = hp == HitPoint.HorseHead ? "Head" : "Body";
        var kind = GetVehicleType(VehicleUiId);
        SoundController.I.playOneShot(HudBank, $"Ani_Hit_Horse_{part}_HUD", kind, Transform.Position);
        SoundController.I.playOneShot(HudBank, $"Voice_Horse_Hit{part}_HUD", kind, Transform.Position);
    }

    public void TriggerBattleState(StateSoundPlayer.STATE state, float value) =>
        Follow(SoundController.I.PlayBattleStateSound(state, Transform.Position, value));

    public void OnDespawned() => StopLoopSound();

    protected override void OnCreated()
    {
        MonsterAudioData?[] always = [loopRunAudio, hitHeadAudio, hitBodyAudio, voiceHitHeadAudio, voiceHitBodyAudio];
        foreach (var sound in always.OfType<MonsterAudioData>().Concat(audioDatas)) SoundController.I.Prepare(sound);
        if (this.Get<AnimationSystem>() is var system && system)
            foreach (var sound in audioDatas)
                if (sound.audioName != "") system.AddAudioEvent(sound);
        if (loopRunAudio is not { audioBank: not "", audioName: not "" } run) return;
        loopRunAudioObj = Owner.Add<SoundBox>();
        loopRunAudioObj.IsOn = false;
        loopRunAudioObj.SetSoundInfo(run);
    }

    protected override void OnFrame()
    {
        for (var i = eventList.Count - 1; i >= 0; i--)
        {
            Mixer.Place(eventList[i], Transform.Position);
            if (Mixer.StateOf(eventList[i]) != SoundState.Stopped) continue;
            Mixer.Release(eventList[i]);
            eventList.RemoveAt(i);
        }
    }

    /// <summary>Another mount may come while it is away.</summary>
    protected override void OnDisabled() => vehicleType = null;

    /// <summary>What still sounds ends by itself, at its last place.</summary>
    protected override void OnDestroyed() => eventList.ForEach(Mixer.Release);

    private static long OwnMount => Cache.Me.SelectedPlayerCostume?.Vehicle ?? 0;

    private static float ValueOf(int bodyType) => bodyType switch { (int)BodyType.Big => 1, (int)BodyType.Small => 2, _ => 0 };

    private float GetVehicleType(long VehicleUiId)
    {
        if (vehicleType is { } known) return known;
        var mount = ReplayManager.I.MeThen is { } then
            ? then.Worn(static row => row.MainCategory == ItemMainCategory.Vehicle)
            : Cache.Me.ListPlayerItem.Find(item => item.ItemUiid == VehicleUiId);
        var build = (int)(l_Item.Find(mount?.ItemId ?? 0)?.BodyType ?? 0);
        vehicleType = build == (int)VehicleBodyType.Dragon ? 3 : ValueOf(build);
        return vehicleType.Value;
    }

    private void Play(MonsterAudioData? data)
    {
        if (data is null) return;
        var sound = SoundController.I.playSound(data, Transform);
        if (data.isNot3DSound) Mixer.Release(sound);
        else Follow(sound);
    }

    private void Follow(long sound)
    {
        if (sound != 0) eventList.Add(sound);
    }
}
