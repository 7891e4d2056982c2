namespace Journeys;

public abstract class FriendSheet(int tab) : ScreenSheet<FriendForm>
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.FriendForm, false);
        Shown.OnTab(tab);
        yield break;
    }
}

public sealed class FriendListSheet() : FriendSheet(FriendForm.ListTab)
{
    public override Type[] Shows => [typeof(FriendForm), typeof(FriendListTab)];
}

public sealed class FriendRequestsSheet() : FriendSheet(FriendForm.RequestTab)
{
    public override Type[] Shows => [typeof(FriendRequestTab)];
}

public sealed class FriendSuggestionsSheet() : FriendSheet(FriendForm.SuggestTab)
{
    public override Type[] Shows => [typeof(FriendSuggestTab)];
}

public sealed class FriendsWithoutServerSheet() : FriendSheet(FriendForm.ListTab)
{
    public override bool IsOnline => false;
}

public sealed class FriendSearchSheet() : FriendSheet(FriendForm.ListTab)
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        Shown.SearchInput.Value = "in";
        Shown.SearchFriend();
    }
}

public sealed class FriendMenuSheet : ScreenSheet<FriendDetailButtonPopup>
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.FriendForm, false);
        yield return Unseen(Wait.RealSeconds(0.5f));
        if (Scenes.First<Friend_ListItem>() is var row && row) row.OnDetailButtonPopup();
        else Root.ShowPopUpType(EPopUpType.FriendDetailButtonPopup);
    }
}

public sealed class FriendNoticeSheet : DialogSheet<NoticeFriendPopup>
{
    protected override void Ask() => FriendActions.AskToRemove(new() { FriendPlayerName = "WindWalkerXL" }, _ => { });
}

public sealed class FriendlyWaitSheet : DialogSheet<FriendlyMatchWaitPopup>
{
    public override bool IsOnline => true;

    protected override void Ask() => FriendActions.Challenge(Server.World["Batu"].PlayerId);
}

public sealed class FriendlyInvitationSheet : DialogSheet<FriendlymatchSettingPopup>
{
    public override bool IsOnline => true;

    protected override void Ask()
    {
        new FriendlyMatchNotiRpcProcessor().FriendlyMatchRequestNoti(Server.World["WindWalkerXL"].MatchInfo);
        Root.topHud!.ClickFriendlyMatch();
    }
}

public sealed class FriendInvitedInListSheet() : FriendSheet(FriendForm.ListTab)
{
    /// <summary>The invitation stands on the top bar, which the screen's veil has shut off already.</summary>
    public override string[] Meant => ["covered by RootUI/Edges/Centre/InvitationInFront"];

    public override IEnumerator Open()
    {
        yield return base.Open();
        new FriendlyMatchNotiRpcProcessor().FriendlyMatchRequestNoti(Server.World["Batu"].MatchInfo);
    }
}

public sealed class FriendGearSheet : DialogSheet<CharacterStatInfoDetailFriendPopup>
{
    public override bool IsOnline => true;

    protected override void Ask() => Made().SetFriendInfo(LocalSwitch.GetLocalUIString(UI_MESSAGE.FriendProfile),
        Server.Player.Service<FriendService>().GetFriendInfo(0, Server.World["Batu"].PlayerId));
}

public sealed class FriendCardSheet : LobbySheet
{
    public override bool IsOnline => true;

    protected override IEnumerator ShowInLobby()
    {
        foreach (var (x, name, isFriend) in new[] { (-180, "Batu", true), (180, "Wren", false) })
        {
            var card = UIManager.Allocate(nameof(PlayerInfoTips), SystemResourcePath.NewUIAssetBundle, Root.popupPanel)!;
            card.Transform.LocalPosition = new(x, 220, 0);
            card.Require<PlayerInfoTips>().OnSetData(Server.World[name].Profile, isFriend);
            if (!isFriend) card.Require<PlayerInfoTips>().LookOther();
        }
        return base.ShowInLobby();
    }
}
