/*
 * Passes the level's position to each slot, whose place in Items tells it which reward to show.
 */
namespace Game.Lobby;

/// <summary>The page of one level.</summary>
public sealed class PassRewardInfoPopup_Item : UIScrollListBase
{
    public PassSlot[] Items = [];

    public void SetData(PassTrack track, int position)
    {
        foreach (var (slot, item) in Items.Index()) item.Show(track, position, slot);
    }
}
