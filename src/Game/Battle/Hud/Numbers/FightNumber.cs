namespace Game.Battle;

/// <summary>A number over the fight: its clip brings it in and takes it away again, with everything that stands around it.</summary>
public sealed class FightNumber : Component
{
    public Label Amount;

    /// <summary>The word for a hit on a weak point, with how many of them that player has landed in a row.</summary>
    public static string WeakTag(long? playerId)
    {
        var word = LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleWeakPoint);
        return Cache.Room.BattleWeakCombo?.Find(combo => combo.userId == playerId) is { ComboCount: > 1 and var count }
            ? $"{word} ×{count}"
            : word;
    }

    public bool IsShown => Owner.IsActive;

    /// <param name="fromStart">Else one that is still seen only takes the new text.</param>
    public void Show(string text, bool fromStart = true)
    {
        Amount.Text = text;
        if (fromStart) Hide();
        Owner.IsActive = true;
    }

    public void Hide() => Owner.IsActive = false;

    /// <summary>Its clip looks for what it moves now, and not with the first hit.</summary>
    public void Prepare()
    {
        var movement = this.Require<ClipPlayer>();
        movement.SampleAt(movement.Clips[0].Name, 0);
    }

    protected override void OnCreated() => Hide();

    protected override void OnEnabled() => CallLater(Hide, this.Require<ClipPlayer>().Clips[0].Length);

    protected override void OnDisabled() => CancelLater();
}
