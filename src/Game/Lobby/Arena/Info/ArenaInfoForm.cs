/*
 * Shows one arena at a time, with CurArenaRank as the number that all its parts go by. Show and
 * the two step buttons settle that number; SetData then fills labels, offers and chests, destroys
 * the old land and names the next one in modelPrefab. InitModel needs that land to exist as
 * modelGo: it raises the banner there and, the first time, places the camera.
 */
namespace Game.Lobby;

using static ArenaShowUtil;

/// <summary>The arenas, one at a time: its banner in the lobby's land, its chests, and what is worth having there.</summary>
public sealed class ArenaInfoForm : BaseModelForm
{
    private const int MinRankId = 1;

    /// <summary>From the banner's place on the main screen to where the rider stands there.</summary>
    private static readonly Vec3 FlagOffset = new(0.9f, 0, -5.6f);

    public SceneObject PrevButtonObj, NextButtonObj, LockObj;
    /// <summary>Marks the arena in which the player rides now.</summary>
    public SceneObject ArenaFlagEffectObj;
    public Label ArenaNameLabel, ArenaLabel;
    public Picture Emblem;
    public ScrollView ArenaInfoScroll;
    public ArenaInfoRightItem Offers;
    public UIDraggablePanel2 ArenaBoxScroll;

    private SceneObject? ArenaFlagObj;
    private bool IsInit;

    public override EFormType Type => EFormType.ArenaInfoForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.PVPBattleReadyFormTab_16;

    /// <summary>The number of the arena that is shown; it is no rank.</summary>
    public int CurArenaRank { get; private set; }

    private static int maxArena => GetArenaId(TopRank);
    /// <summary>
    /// Without a selected player the rank counts as 0; whatever arena comes of that is raised to 1
    /// at least.
    /// </summary>
    private static int OwnArena => Math.Max(MinRankId, GetArenaId(Cache.Me.SelectedPlayer?.ArenaRank ?? 0));

    public override void Show()
    {
        // The number is 0 until the first showing, which picks the player's own arena; later
        // showings of this form keep the arena that was browsed last.
        if (CurArenaRank < MinRankId) CurArenaRank = OwnArena;
        SetData();
        base.Show();
    }

    public void PrevButton() => Step(-1);
    public void NextButton() => Step(1);

    public void OnShowChestInfo() =>
        (rootMain!.ShowFormType(EFormType.ArenaChestInfoPopup, false) as ArenaChestInfoPopup).OrNull()?.SetData(CurArenaRank);

    public void OnShowDailyRewards() => rootMain!.ShowFormType(EFormType.ArenaDailyPopup, false);

    public override void InitModel()
    {
        if (modelGo == null) return;
        // Nobody stands here who could strike a pose.
        modelGo.Require<LobbyMainAction>().IsOn = false;
        MakeArenaFlag(CurArenaRank);
        if (IsInit) return;
        // Set once and not reset: a step to another arena replaces the banner but does not place
        // the camera again.
        IsInit = true;
        MainSceneManager.CameraHandler!.SetRootTransform(Place("DummyCameraRoot"));
        MainSceneManager.CameraHandler.SetTransform(Place("CameraStart"));
        ModelManager.I.SkeletalObjectDisable();
    }

    private void Step(int by)
    {
        // At arena 1 a step back gives 0, which is clamped to 1; the same arena is then filled and
        // built anew.
        CurArenaRank = Math.Clamp(CurArenaRank + by, MinRankId, maxArena);
        SetData();
        StartRoutine(ShowModel());
    }

    private void SetData()
    {
        (PrevButtonObj.IsActive, NextButtonObj.IsActive) = (CurArenaRank > MinRankId, CurArenaRank < maxArena);
        SetArenaData(CurArenaRank);
        Offers.SetData(l_RewardUI.List.FindAll(row => row.ContentsId == CurArenaRank));
        ArenaInfoScroll.ResetPosition();
        var chests = ArenaChestInfoPopup.ChestsOf(CurArenaRank);
        ArenaBoxScroll.Fill<ArenaChest>(chests.Count, (cell, i) => cell.SetTexture(chests[i], true));
        MakeArenaBackground(CurArenaRank);
    }

    private void SetArenaData(int arena)
    {
        (ArenaNameLabel.Text, ArenaLabel.Text) = (NameOfArena(arena), UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaNumber, arena));
        ShowEmblem(Emblem, ArenaRanks.FirstOf(arena));
        // Open is whatever lies up to the higher of the present and the best arena: riding in 3
        // after once reaching 5 leaves 5 open and locks 6.
        LockObj.IsActive = arena > Math.Max(OwnArena, GetArenaId(Cache.Me.SelectedPlayer!.TopArenaRank));
        ArenaFlagEffectObj.IsActive = arena == OwnArena;
    }

    private void MakeArenaBackground(int arena)
    {
        if (modelGo) SceneObjectAllocator.DestroyModel(modelGo);
        // Padded to two digits, so arena 3 asks for Lobby03.
        modelPrefab = $"Lobby{arena:00}";
    }

    private void MakeArenaFlag(int arena)
    {
        ArenaFlagObj.OrNull()?.Destroy();
        ArenaFlagObj = RaiseBanner(ArenaRanks.FirstOf(arena), Place("Dummy_Flag"));
        if (ArenaFlagObj) ArenaFlagObj.Transform.LocalPosition = FlagOffset;
    }

    private Transform Place(string name) => GetChildObj(modelGo!, name)!.Transform;
}
