namespace Game.Lobby;

/// <summary>A frame for rankings with a search. No request fills its pages, and nothing opens it.</summary>
public sealed class PvpTotalRankingForm : BaseTabForm
{
    public TextInput m_SearchName;

    public override EFormType Type => EFormType.PvpTotalRankingForm;
    public override E_STYLE Style => E_STYLE.POPUP;

    public void RankingListReset()
    {
        m_SearchName.Value = "";
        UpdateData();
    }

    public void SearchButton() => UpdateData();
}
