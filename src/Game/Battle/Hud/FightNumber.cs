/// <summary>A number over the fight: its clip brings it in and takes it away again, with everything that stands around it.</summary>
public sealed class FightNumber : Component
{
    public Label Amount;

    public bool IsShown => Owner.IsActive;

    /// <param name="fromStart">Else one that is still seen only takes the new text.</param>
    public void Show(string text, bool fromStart = true)
    {
        Amount.Text = text;
        if (fromStart) Owner.IsActive = false;
        Owner.IsActive = true;
    }

    protected override void OnCreated() => Owner.IsActive = false;

    protected override void OnEnabled() => CallLater(Hide, this.Require<ClipPlayer>().Clips[0].Length);

    protected override void OnDisabled() => CancelLater();

    private void Hide() => Owner.IsActive = false;
}
