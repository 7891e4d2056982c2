namespace Game.Lobby;

/// <summary>Tells what a claim has brought, each kind of thing once, and whether it has to be fetched from the mail.</summary>
public static class RewardToast
{
    public readonly record struct Reward(int ItemId, int Count);

    public static void Show(IEnumerable<Reward> rewards, Func<l_Item, bool> isMailed, Action? callback = null)
    {
        Queue<string> messages = [], pictures = [];
        foreach (var kind in rewards.GroupBy(reward => reward.ItemId))
        {
            if (l_Item.Find(kind.Key) is not { } item) continue;
            var count = kind.Sum(reward => reward.Count);
            var name = ItemMessage.GetItemMessage(item.Id).Name;
            messages.Enqueue(isMailed(item)
                ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.RewardInTheMail, name, UIHelper.TextCommaFormat(count))
                : ContinuousToastPopup.CreateMsg(item, count, out _));
            pictures.Enqueue(BaseItem.PictureOf(item));
        }
        if (ContinuousToastPopup.CreateContinuousToastPopup(messages, pictures, callback)) UISoundPlayer.PlayRewardSound();
    }
}
