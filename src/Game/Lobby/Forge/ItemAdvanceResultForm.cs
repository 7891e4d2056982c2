namespace Game.Lobby;

/// <summary>The piece as it was, until its clip "EvolutionReveal" turns it into what it has become.</summary>
public sealed class ItemAdvanceResultForm : BaseForm
{
    public CardSlot _ItemPos;
    public SceneObject _before, _after, _afterLabel;
    public FigureRow Rank;
    public PieceFigures Figures;
    public Sprite Rays, Halo;
    public Particles Burst;

    private (vt_PlayerItem Was, vt_PlayerItem Is)? change;

    /// <summary>The evolution screen's, so that the way back leaves that out.</summary>
    public override EFormType Type => EFormType.ItemAdvancementForm;

    public override void Show()
    {
        base.Show();
        (_before.IsActive, _after.IsActive, _afterLabel.IsActive) = (true, false, false);
        SoundController.I.playOneShot("Effect_Lobby", "Evolution_Gather", 0);
    }

    /// <param name="former">A copy of the piece from before the work began.</param>
    public void SetAdvanceItem(vt_PlayerItem evolved, vt_PlayerItem former)
    {
        change = (former, evolved);
        _ItemPos.Show(former);
    }

    public void AfterItemEvent()
    {
        if (change is not var (former, piece)) return;
        (_before.IsActive, _after.IsActive, _afterLabel.IsActive) = (false, true, true);
        _ItemPos.Show(piece);
        Rays.Colour = Halo.Colour = Palette.Rank(piece.Rank);
        Rank.ShowRank(former, piece);
        Figures.Show(former, piece);
        Burst.Play();
        SoundController.I.playOneShot("Effect_Lobby", "Evolution_Reveal", 0);
    }

    public void ClickButton() => Root!.OnBack();

    public override void OnClose()
    {
        base.OnClose();
        if (Root is var root && root) root.StartRoutine(TellQuest(root));
    }

    /// <summary>The next screen closes every dialog when it opens.</summary>
    private static IEnumerator TellQuest(BaseFormScene root)
    {
        do yield return null;
        while (root.IsLoadingUI);
        QuestHelper.TellSuccess();
    }
}
