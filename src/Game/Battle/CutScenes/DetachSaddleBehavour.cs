namespace Game.Battle;

/// <summary>The opposing riders leave their saddles when this state begins: they fall by themselves, whatever their mounts do.</summary>
public sealed class DetachSaddleBehavour : StateHook
{
    public override void Entered(StateAnimator animator, AnimatorState state, int layer)
    {
        foreach (var rider in PlayerManager.I.GetEnemyList().Where(CutSceneCast.IsOpposingRider)) rider.UnLinkPlayerOnSaddle();
    }
}
