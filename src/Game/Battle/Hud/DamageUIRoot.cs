/// <summary>The numbers over the fight, and the edge of the screen.</summary>
public sealed class DamageUIRoot : ComponentSingleton<DamageUIRoot>
{
    /// <summary>What plays before the eyes of the player hangs here.</summary>
    public Transform EffectTrans => throw new NotImplementedException();
    public void ShowUI(bool show) => throw new NotImplementedException();
    public void HudColor(Colour colour, float seconds) => throw new NotImplementedException();
    public void ChangeDangerHUD(bool isDanger) => throw new NotImplementedException();
    public void ShowMyDamageByType(MyDamagePanel.GotHitType type, int amount) => throw new NotImplementedException();
    public void ShowHpUpByType(HPPanel.HPType type, int amount) => throw new NotImplementedException();
    /// <param name="instanceId">Of the body that the numbers follow.</param>
    public void Make3DTrackingPanel(int instanceId, string name) => throw new NotImplementedException();
    public void ShowTracking3DdamageByType(Tracking3DPanel.GiveDamageType type, int amount, Transform target, Vec3 offset, int instanceId,
        long sourceId) => throw new NotImplementedException();
    public void ShowTracking3DHeadshotCombo(int index, Transform target, Vec3 offset, int instanceId) => throw new NotImplementedException();
}
