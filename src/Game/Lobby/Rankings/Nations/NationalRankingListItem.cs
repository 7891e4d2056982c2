namespace Game.Lobby;

/// <summary>The place and the points of a nation.</summary>
public sealed class NationalRankingListItem : UIScrollListBase
{
    public PlaceView Place;
    public Label Label_Point;

    public void OnSetData(vNationRanking nation)
    {
        Place.Show(nation.Ranking);
        Label_Point.Text = $"{nation.Point:n0}";
    }
}
