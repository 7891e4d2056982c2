namespace Game.Lobby;

/// <summary>One reward of a level, on the track or at length in its popup.</summary>
public sealed class PassSlot : Component
{
    /// <summary>How strongly a reward glows that is reached but cannot be claimed.</summary>
    private const float BehindLock = 0.35f;

    public Picture IconTexture, BgTexture;
    public Label NameLabel, CountLabel;
    public SceneObject ReceiveObj, LockObj;

    /// <summary>Only on the track.</summary>
    public Widget? UnclaimedObj;

    /// <summary>Only in the popup.</summary>
    public Label? LevelLabel, DescLabel;

    public void Show(PassTrack track, int position, int slot)
    {
        var reward = track.Reward(position, slot);
        Owner.IsActive = reward is not null;
        if (reward is null) return;
        var texts = ItemMessage.GetItemMessage(reward.Item.Id);
        BaseItem.ShowFrame(BgTexture, reward.Item.Rank);
        UIHelper.ShowImage(IconTexture, BaseItem.PictureOf(reward.Item));
        (NameLabel.Text, CountLabel.Text) = (texts.Name, UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustHowmuch, reward.Count));
        (ReceiveObj.IsActive, LockObj.IsActive) = (track.IsClaimed(position, slot), track.IsLocked(slot));
        if (UnclaimedObj)
            (UnclaimedObj.Owner.IsActive, UnclaimedObj.Alpha) = (track.IsWaiting(position, slot), LockObj.IsActive ? BehindLock : 1);
        DescLabel.OrNull()?.Text = texts.Desc;
        LevelLabel.OrNull()?.Text = UIHelper.GetLocalSwitchUI(
            slot == PassTrack.FreeSlot ? UI_MESSAGE.PassLevelFree : UI_MESSAGE.PassLevelPremium, track.Levels[position].Level);
    }
}
