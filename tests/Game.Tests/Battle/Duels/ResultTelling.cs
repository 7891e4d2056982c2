namespace Game.Tests.Battle.Duels;

public static class ResultTelling
{
    /// <summary>Closes what a duel's result shows at the moment: news come one after the other before the ways out.</summary>
    /// <returns>Whether all has been told.</returns>
    public static bool TellOn(this PVPResultForm result)
    {
        result.Root!.GetActiveForm<BasePopupForm>().OrNull()?.OnClose();
        Scenes.First<ResultCutScene>().OrNull()?.OnClose();
        return result.IsTold;
    }
}
