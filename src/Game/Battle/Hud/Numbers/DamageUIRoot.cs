namespace Game.Battle;

/// <summary>The numbers over the fight, what plays before the player's eyes, and the edge of the picture.</summary>
public sealed class DamageUIRoot : ComponentSingleton<DamageUIRoot>
{
    public enum E_HUDState { Normal, Danager }

    private const float ResetSeconds = 0.1f;
    /// <summary>Over before an ending's first cut, and before anything is said about a defeat.</summary>
    private const float LastBlowSeconds = 1.4f;
    private const string DangerEffect = "FX_HUD_Danger";

    /// <summary>What plays before the player's eyes hangs here; 720 units are the height of the picture.</summary>
    public Transform EffectTrans;
    public Camera cam;
    [Filled] private MyDamagePanel MyDamage;
    [Filled] private HPPanel HpPanel;
    [Filled] private EdgeShade Vignette;

    /// <summary>By the id of the body that the numbers follow.</summary>
    private readonly Dictionary<int, Tracking3DPanel> dictTrackingPanel = [];

    /// <summary>The edge in quiet moments, and in the middle of a flash the colour and the time that it began with.</summary>
    private Colour originColor = Colour.Clear, oldColor;
    private float elapsedTime, periodTime;

    public E_HUDState hudState { get; private set; }

    /// <summary>Made for the first ally.</summary>
    public AllyPanel AllyPanel => field
        ? field
        : field = SceneObjectAllocator.AllocatePool("Panel_Ally", SystemResourcePath.SceneBattleAssetBundle, Transform)!
            .Require<AllyPanel>();

    public void ShowUI(bool isShown) => cam.IsOn = isShown;

    /// <summary>The map's own colour at the edge.</summary>
    public void SetVignetteColor(Colour colour) => originColor = colour;

    /// <summary>Flashes, and fades back to the map's colour.</summary>
    public void HudColor(Colour colour, float seconds) => (oldColor, elapsedTime, periodTime) = (colour, 0, seconds);

    /// <summary>Cuts a flash short.</summary>
    public void HudColorReset() => HudColor(Vignette.Colour, ResetSeconds);

    /// <summary>Little life is left.</summary>
    public void ChangeDangerHUD(bool isDanger)
    {
        var next = isDanger ? E_HUDState.Danager : E_HUDState.Normal;
        if (next == hudState) return;
        hudState = next;
        if (isDanger) EffectPlayer.I.StartHUDEffect(DangerEffect);
        else EffectPlayer.I.EndEffect(DangerEffect, "", 0);
    }

    public void ShowMyDamageByType(MyDamagePanel.GotHitType type, int amount) => MyDamage.SetMyDamageText(type, amount);
    public void ShowHpUpByType(HPPanel.HPType type, int amount) => HpPanel.SetHPUpText(type, amount);

    public void AssignAllySlotByPlayerId(long playerId) => AllyPanel.AssignAllySlotByPlayerId(playerId);

    public void ShowSlotDamageTextByType(long playerId, AllySlot.SlotType type, int amount) =>
        AllyPanel.SetSlotDamageTextByType(playerId, type, amount);

    /// <param name="instanceId">Of the body that the numbers follow.</param>
    public void Make3DTrackingPanel(int instanceId, string name)
    {
        if (dictTrackingPanel.ContainsKey(instanceId)) return;
        var made = SceneObjectAllocator.AllocatePool("DamagePanel", SystemResourcePath.SceneBattleAssetBundle, Transform).OrNull()
            ?? throw new EngineException("The template DamagePanel is missing");
        made.Name = $"DamagePanel[{name}:{instanceId}]";
        (dictTrackingPanel[instanceId] = made.Require<Tracking3DPanel>()).InstanceId = instanceId;
    }

    public Tracking3DPanel? GetTrackingPanel(int instanceId) => dictTrackingPanel.GetValueOrDefault(instanceId);

    /// <summary>While an opponent hides among his likenesses, no number may give him away.</summary>
    public void SetSummonModeTrackingPanel(bool isOn)
    {
        foreach (var panel in dictTrackingPanel.Values) panel.EnableSummonMode = isOn;
    }

    public void ShowTracking3DdamageByType(Tracking3DPanel.GiveDamageType type, int amount, Transform target, Vec3 offset, int instanceId)
    {
        if (dictTrackingPanel.TryGetValue(instanceId, out var panel)) panel.SetGiveDamageText(type, amount, target, offset);
    }

    public void ShowTracking3DHeadshotCombo(int index, Transform target, Vec3 offset, int instanceId)
    {
        if (dictTrackingPanel.TryGetValue(instanceId, out var panel)) panel.SetHeadshotComboText(index, target, offset);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) BattleAllEvent.EvtBattleEnd += OnBattleEnd;
    }

    protected override void OnFrame()
    {
        EffectTrans.LocalScale = Vec3.One * (this.Require<InterfaceRoot>().Size.Y / InterfaceRoot.DesignHeight);
        elapsedTime += Clock.FrameTime;
        Vignette.Colour = elapsedTime < periodTime ? Colour.Lerp(oldColor, originColor, elapsedTime / periodTime) : originColor;
        Vignette.IsOn = hudState == E_HUDState.Normal && OptionInfo.I.Quality != 0;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BattleAllEvent.EvtBattleEnd -= OnBattleEnd;
    }

    /// <summary>
    /// The battle ends in the frame of its last blow, whose number is still to be read; but a duel's film begins at once, and takes the
    /// rider elsewhere with the number over him.
    /// </summary>
    private void OnBattleEnd()
    {
        var panels = dictTrackingPanel.Values.ToArray();
        dictTrackingPanel.Clear();
        HpPanel.Release();
        if (CutSceneManager.I.SkipsBattleScenes || Cache.Status.CurrentBattleMode.IsVersus()) End();
        else CallLater(End, LastBlowSeconds);

        void End()
        {
            foreach (var panel in panels) panel.OrNull()?.Owner.Destroy();
            ShowUI(false);
        }
    }
}
