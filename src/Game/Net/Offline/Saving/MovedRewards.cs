namespace Game.Net;

/// <summary>
/// Rewards that have changed places on the road. Who stood between the two places would get them from neither, so they come by mail.
/// </summary>
internal static class MovedRewards
{
    /// <summary>A bow, which came with the later stage and comes with the earlier one now.</summary>
    private const int EveningHawk = 21021, ItsStage = 11, ItsOldStage = 14;

    /// <summary>Two quests in the tenth stage stood the other way round. The first brings the frame, which nobody can sell.</summary>
    private const int Antlers = 110, Crossing = 111, AntlerFrame = 18003;

    /// <param name="isFromOldRoad">The stages were won for their old rewards. Otherwise nobody knows, and what he owns decides.</param>
    public static void Send(OfflineCharacter character, OfflineAccount account, bool isFromOldRoad)
    {
        if (HasWon(ItsStage) && !(isFromOldRoad ? HasWon(ItsOldStage) : OwnsInAnyRank(EveningHawk)))
            character.Post(EveningHawk, 1, account, UI_MESSAGE.GiftForTheRoad);

        if (l_Quest.Find(Antlers) is not { } antlers || !character.QuestsDone.Contains(Antlers) || Owns(AntlerFrame)) return;
        character.PostReward(antlers, account);
        if (character.QuestsDone.Contains(Crossing)) return;
        // What he has done under this number was the crossing.
        character.QuestsDone.Add(Crossing);
        character.QuestCount = 0;

        bool HasWon(int stageId) => character.Stages.Exists(stage => stage is { ClearCount: > 0 } && stage.StageId == stageId);

        bool Owns(int itemId) =>
            character.Items.Exists(item => item?.ItemId == itemId) || character.Gifts.Exists(gift => gift?.ItemId == itemId);

        bool OwnsInAnyRank(int itemId) => itemId != 0 && (Owns(itemId) || OwnsInAnyRank(l_Item.Find(itemId)?.EvolutionItemId ?? 0));
    }
}
