namespace Game.Battle;

/// <summary>Takes its rider out of the saddle when a cut scene says so.</summary>
public sealed class CutSceneEventDetachVehicle : Component
{
    public void DetachVehicle() => this.Above<TheCharacter>().OrNull()?.Player?.UnLinkPlayerOnSaddle();
}
