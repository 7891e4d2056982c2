public sealed class PlayerAudio : Component
{
    public void StartLoopSound(bool isHud) => throw new NotImplementedException();
    public void TriggerHitHUD(HitPoint hitPoint) => throw new NotImplementedException();
}
