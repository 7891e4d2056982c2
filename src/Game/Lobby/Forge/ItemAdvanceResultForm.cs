namespace Game.Lobby;

/// <summary>The piece as it was, until its clip "EvolutionReveal" turns it into what it has become.</summary>
public sealed class ItemAdvanceResultForm : BaseForm
{
    public CardSlot _ItemPos;
    public SceneObject _before, _after, _afterLabel;
    public PieceFigures Figures;
    public Sprite Rays, Halo;
    public Particles Burst;

    private vt_PlayerItem? _targetItem;

    /// <summary>The evolution screen's, so that the way back leaves that out.</summary>
    public override EFormType Type => EFormType.ItemAdvancementForm;

    public override void Show()
    {
        base.Show();
        (_before.IsActive, _after.IsActive, _afterLabel.IsActive) = (true, false, false);
        SoundController.I.playOneShot("Effect_Lobby", "Evolution_Gather", 0);
    }

    public void SetAdvanceItem(vt_PlayerItem evolved, int oldItemId)
    {
        _targetItem = evolved;
        _ItemPos.Show(new vt_PlayerItem { ItemId = oldItemId });
    }

    public void AfterItemEvent()
    {
        if (_targetItem is not { } piece) return;
        (_before.IsActive, _after.IsActive, _afterLabel.IsActive) = (false, true, true);
        _ItemPos.Show(piece);
        Rays.Colour = Halo.Colour = Palette.Rank(piece.Rank);
        Figures.Show(piece, null);
        Burst.Play();
        SoundController.I.playOneShot("Effect_Lobby", "Evolution_Reveal", 0);
    }

    public void ClickButton() => Root!.OnBack();
}
