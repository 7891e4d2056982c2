namespace Game.Lobby;

/// <summary>In a lesson the smith works on made-up pieces, and the server hears nothing of it.</summary>
public abstract partial class ForgeForm
{
    /// <summary>The player's own piece, which waits meanwhile, and the made-up spares.</summary>
    private (vt_PlayerItem Own, List<vt_PlayerItem> Spares)? lesson;

    protected bool IsStaged => lesson is not null;

    public void Stage(vt_PlayerItem piece, List<vt_PlayerItem> spares)
    {
        lesson = (lesson?.Own ?? Target, spares);
        Replace(piece);
    }

    public void Unstage()
    {
        if (lesson is not { Own: var own }) return;
        lesson = null;
        Replace(own);
    }

    /// <summary>The made-up piece has become this, and what was chosen for it is used up.</summary>
    protected void ShowStagedOutcome(vt_PlayerItem piece)
    {
        if (lesson is not { Spares: var spares }) return;
        spares.RemoveAll(Chosen.Contains);
        Replace(piece);
    }

    private List<vt_PlayerItem> Offered(InvenFilter wish) => lesson is { Spares: var staged } ? [.. staged] : Spares(wish);

    private void Replace(vt_PlayerItem piece)
    {
        Target = piece;
        UpdateEquipState();
        RefreshInfo();
    }
}
