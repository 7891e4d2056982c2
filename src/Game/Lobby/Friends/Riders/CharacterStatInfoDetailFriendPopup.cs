namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>Another rider among his gear, beside his standing in the arena.</summary>
public sealed class CharacterStatInfoDetailFriendPopup : BaseDialog
{
    private const int Pixels = 512;

    /// <summary>A narrower window sees him from a wider angle.</summary>
    private static readonly (float Aspect, float Degrees)[] FieldsOfView =
        [(16f / 9, 18.4f), (5f / 3, 19.4f), (1.6f, 20.4f), (1.5f, 21.4f), (4f / 3, 24.4f), (1.25f, 25.4f)];

    public Label TitleLabel, CharName, CharLevel, CharExpPer, CosInvenLabel;
    public Slider CharExpSli;
    /// <summary>Shows what the stage's camera sees.</summary>
    public Picture Figure;
    public Transform LeftItemDetailPositionObj;
    public StatInfoItem StatInfo;

    private FriendInfo FriendDetailInfo = null!;
    private SceneObject? FriendModel;
    private SkeletalModel? FriendSkeletalModel;
    private ItemDetailInfoPopup_FriendItem2? detail;
    private bool bCostume;

    public override EPopUpType Type => EPopUpType.CharacterStatInfoDetailFriendPopup;

    private vt_Player Rider => FriendDetailInfo.Player;
    private List<vt_PlayerItem> Gear => FriendDetailInfo.EquipItem ?? [];

    public void SetFriendInfo(string title, FriendInfo info)
    {
        FriendDetailInfo = info;
        var share = l_Character.ExpShare(Rider.Level, Rider.Exp);
        (TitleLabel.Text, CharName.Text) = (title, ForeignText.Line(Rider.PlayerName));
        CharLevel.Text = UIHelper.GetLocalSwitchUI(LevelNum, Rider.Level);
        (CharExpSli.Value, CharExpPer.Text) = (share, $"{share * 100:0.0}%");
        ShowSlots(false);
        StatInfo.UpdateData(new(), Rider.ArenaRank, info.PlayerArena?.ArenaPoint ?? 0, info.PlayerArena?.SeasonWinCount ?? 0);
        // Last: a server may leave out a piece that he wears, and then nobody can dress him.
        BuildStage();
    }

    public void ClickCosInvenSwitch() => ShowSlots(!bCostume);

    public void ClickEquip(object? item, ItemCard? card)
    {
        detail = detail.OrNull() ?? SceneObjectAllocator.AllocatePool(nameof(ItemDetailInfoPopup_FriendItem2),
            SystemResourcePath.NewUIAssetBundle, LeftItemDetailPositionObj)!.Require<ItemDetailInfoPopup_FriendItem2>();
        detail.SetDetailItem(item as vt_PlayerItem, ShowFriendModel);
        FriendModel!.IsActive = false;
    }

    public void ShowFriendModel()
    {
        FriendModel!.IsActive = true;
        FriendSkeletalModel!.PlaySkillAnimation(SkeletalModel.Human.StandEntryAnimation);
    }

    /// <summary>He is heard and seen to put on, or take off, a piece of this kind.</summary>
    public void RefreshModel(ItemMainCategory category, bool isEquip) =>
        FittingRoom.React(FriendSkeletalModel, category, ItemSubCategory.None, isEquip);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveStage();
    }

    private void ShowSlots(bool costume)
    {
        bCostume = costume;
        CosInvenLabel.Text = UIHelper.GetLocalSwitchUI(costume ? UIInven_EquipTab_05 : UIInven_EquipTab_03);
        foreach (var slot in this.AllBelow<EquipSlot>(true)) slot.ShowPiece(Gear, costume, Rider.BodyType, ClickEquip);
    }

    private void BuildStage()
    {
        RemoveStage();
        FriendModel = SceneObjectAllocator.AllocatePool("Friend", SystemResourcePath.ModelUIAssetBundle, null)!;
        FriendModel.Transform.LocalPosition = FittingRoom.FarFromTheLand;
        FriendSkeletalModel = ModelManager.I.CreateHumanModel(
            Rider, vt_PlayerCostume.GetPlayerLook(FriendDetailInfo.CostumeItem ?? new(), Gear, Rider));
        FittingRoom.Place(FriendSkeletalModel, BaseForm.GetChildObj(FriendModel, "Dummy_Character")!.Transform);

        var camera = FriendModel.Below<Camera>()!;
        if (Array.Find(FieldsOfView, view => (float)Window.Width / Window.Height >= view.Aspect).Degrees is > 0 and var degrees)
            camera.FieldOfView = degrees;
        Figure.Texture = camera.Target = new(Pixels, Pixels);
    }

    private void RemoveStage()
    {
        ModelManager.I.FreeModel(FriendSkeletalModel);
        FriendModel.OrNull()?.Destroy();
        (FriendSkeletalModel, FriendModel) = (null, null);
    }
}
