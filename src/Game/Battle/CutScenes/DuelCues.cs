namespace Game.Battle;

/// <summary>What the clips of a duel's ending tell. They speak of winner and loser, so that one clip serves victory and defeat.</summary>
public sealed class DuelCues : Component
{
    public Transform Winner, Loser;

    public void WinnerDoes(string trigger) => Fire(Winner, trigger);

    public void LoserDoes(string trigger) => Fire(Loser, trigger);

    /// <summary>The winner's last arrow lies on his weapon.</summary>
    public void Nock() => ShowArrow(true);

    public void Loose() => ShowArrow(false);

    /// <param name="name">An event of the bank "Character".</param>
    public void Sound(string name) => SoundController.I.playOneShot("Character", name, 0);

    private static void Fire(Transform place, string trigger)
    {
        foreach (var animator in place.AllBelow<StateAnimator>()) animator.SetTrigger(Names.Hash(trigger));
    }

    private void ShowArrow(bool isShown)
    {
        if (Winner.Below<TheCharacter>() is var rider && !rider) return;
        foreach (var point in new[] { rider.LinkPointArrow, rider.LinkPointCbArrow, rider.LinkPointCbArrowL })
            point.OrNull()?.LinkedObject.OrNull()?.Owner.IsActive = isShown;
    }
}
