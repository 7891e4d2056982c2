namespace Game.Lobby;

/// <summary>Where the piece lies while the smith works. Its clip "AnvilStrike" swings the hammer and calls <see cref="Hit"/>.</summary>
public sealed class Anvil : Component
{
    private const string Clip = "AnvilStrike";
    private const float FlightSeconds = 0.4f;

    public CardSlot Piece;
    public Sprite Halo;
    public Particles Sparks;
    public ClipPlayer Stage;

    private bool hasHit;

    public bool IsPlaying => Stage.IsPlaying(Clip);

    public ItemCard Show(vt_PlayerItem piece)
    {
        Halo.Colour = Palette.Rank(piece.Rank);
        return Piece.Show(piece);
    }

    /// <summary>Draws the cards into the piece, and ends as the hammer lands; the sparks fly on.</summary>
    public IEnumerator Strike(IEnumerable<CardSlot> fed)
    {
        hasHit = false;
        Stage.Rewind(Clip);
        Stage.Play(Clip);
        SoundController.I.playOneShot("UI", "UI_Enchant", 0);
        List<CardSlot> flying = [.. fed.Where(slot => slot.Card && slot.Card.Owner.IsActive)];
        for (var time = 0f; !hasHit && IsPlaying; time += Clock.FrameTime)
        {
            var share = MathF.Pow(Math.Min(1, time / FlightSeconds), 2);
            foreach (var slot in flying)
            {
                slot.Card!.Transform.Position = Vec3.Lerp(slot.Transform.Position, Piece.Transform.Position, share);
                slot.Card.Transform.LocalScale = Vec3.One * (1.01f - share * share);
            }
            yield return null;
        }
        foreach (var slot in flying) slot.Card!.CreateSetting(slot.Transform);
    }

    public void Hit()
    {
        hasHit = true;
        Sparks.Play();
    }
}
