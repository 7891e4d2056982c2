namespace Journeys;

public sealed class AdventureSheet : ScreenSheet<AdventureForm>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.AdventureForm, null);
}

public sealed class LeisureSheet : ScreenSheet<LeisureModeForm>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.LeisureModeForm, null);
}

public sealed class QuickMenuSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        yield return Root.AsyncShowFormType(EFormType.AdventureForm, null);
        Root.topHud!.OnShowQuickMenu();
        yield return base.ShowInLobby();
    }
}

/// <summary>Everything that the bar can hold at once.</summary>
public sealed class FullTopBarSheet : LobbySheet
{
    protected override void Prepare(OfflineAccount saved) => saved.Selected.Player.GoldenArrow = 75;

    protected override IEnumerator ShowInLobby()
    {
        yield return Root.AsyncShowFormType(EFormType.LeisureModeForm, null);
        var bar = Root.topHud!;
        foreach (var item in bar.TopObject.SkipLast(2)) item.OrNull()?.IsActive = true;
        bar.SetFriendlyMatch(true);
        (Cache.Me.GoldArrowNextTime, Cache.Me.GoldArrowAllTime, Cache.Me.GoldArrowTimesTold) = (214, 7414, ServerClock.Now);
        bar.ShowGoldArrowGetTime();
        yield return base.ShowInLobby();
    }
}

public sealed class GoldArrowOfferSheet : DialogSheet<Popup_LabelOnlyPopup>
{
    protected override void Ask() => Root.topHud!.HonorShopOpen();
}

public sealed class PortraitsSheet : ScreenSheet<ChoosePictureForm>
{
    public override Type[] Shows => [.. base.Shows, typeof(ChooseProfilePhotoTab)];

    public override IEnumerator Open()
    {
        yield return Root.AsyncShowFormType(EFormType.ChoosePictureForm, null);
        yield return null;
        var wolf = Shown.AllBelow<PictureItem>().ElementAt(1);
        wolf.toggle.Value = true;
        wolf.Click_Picture();
    }
}

public sealed class PortraitFramesSheet : ScreenSheet<ChooseProfileFrameTab>
{
    public override IEnumerator Open()
    {
        Cache.Me.ListPlayerItem.Add(vt_PlayerItem.CreateItem(0, 18002, 1, false)!);
        Cache.Me.SelectedPlayer!.ProfileFrame = 18002;
        BaseTabForm.currentType = 1;
        return Root.AsyncShowFormType(EFormType.ChoosePictureForm, null);
    }
}
