namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The first tab of a profile: the rider among his gear, beside his season, his strength and his skills.</summary>
public sealed partial class CharacterDetail : Component
{
    public Label CharGuildName, CharName, CharLevel, CharAttack, CharDefense, CharHealth, CharExpPer, CosInvenLabel;
    public Slider CharExpSli;
    public ModelView Turntable;

    public Picture ArenaIcon;
    public Label ArenaRankLabel, ArenaPointLabel, ArenaWinCountLabel, ArenaWinPerLabel;
    public Label SkillPageNumLabel, AttackPerSecLabel, ViabilityLabel, ShootingPointLabel, SurvivePointLabel, TechniquePointLabel;
    public List<CharDetailSkillIcon> SkillIconScripts = [];

    private RiderRecord rider = null!;
    private SkeletalModel? CharacterModel;

    /// <summary>The slots show the costume in place of the armour.</summary>
    private bool BCostume;

    /// <param name="room">Where the figure stands; without one there is no figure.</param>
    public void Init(RiderRecord shown, FittingRoom? room)
    {
        rider = shown;
        ShowSlots(false);
        LeftInfo();
        RightInfo();
        RenameButton.IsActive = rider.IsMine;
        // Last: a server may leave out a piece that he wears, and then nobody can dress him.
        if (room && CharacterModel is null) ShowModel(room);
    }

    public void ClickCosInvenSwitch() => ShowSlots(!BCostume);

    public void ReleaseModel()
    {
        ModelManager.I.FreeModel(CharacterModel);
        (CharacterModel, Turntable.model) = (null, null);
    }

    private static string Text(UI_MESSAGE id, params object[] args) => UIHelper.GetLocalSwitchUI(id, args);

    private void ShowModel(FittingRoom room)
    {
        CharacterModel = ModelManager.I.CreateHumanModel(
            rider.Player, vt_PlayerCostume.GetPlayerLook(rider.Info.CostumeItem ?? new(), rider.Gear, rider.Player));
        room.Receive(CharacterModel);
        Turntable.model = CharacterModel.SkeletalSceneObject.Transform;
    }

    private void ShowSlots(bool costume)
    {
        BCostume = costume;
        CosInvenLabel.Text = Text(costume ? UIInven_EquipTab_05 : UIInven_EquipTab_03);
        foreach (var slot in this.AllBelow<EquipSlot>(true)) slot.ShowPiece(rider.Gear, costume, rider.Player.BodyType, OnShowItemDetail);
    }

    private void OnShowItemDetail(object? pressed, ItemCard? card)
    {
        if (pressed is vt_PlayerItem item)
            (UIManager.BaseScene!.ShowFormType(EFormType.ItemDetailInfoPopup, false) as ItemDetailInfoPopup)
                .OrNull()?.SetDetailItem(item, null, false, null, true, rider.Player.BodyType);
    }

    private void LeftInfo()
    {
        var (player, status) = (rider.Player, rider.PlayerStatus);
        (CharName.Text, CharGuildName.Text) = (UIHelper.GetNationalAthleteName(player), ForeignText.Line(rider.Info.GuildName));
        var share = l_Character.ExpShare(player.Level, player.Exp);
        (CharLevel.Text, CharExpSli.Value, CharExpPer.Text) = (Text(LevelNum, player.Level), share, $"{share * 100:00.00}%");
        (CharAttack.Text, CharDefense.Text, CharHealth.Text) =
            ($"{status.CalcAttack:N0}", $"{status.CalcShield:N0}", $"{status.CalcHealth:N0}");
    }

    private void RightInfo()
    {
        var season = rider.Season;
        if (l_ArenaRank.Find(season.ArenaRank) is { } rank) UIHelper.ShowImage(ArenaIcon, rank.AssetName);
        ArenaRankLabel.Text = ArenaShowUtil.GetArenaName(season.ArenaRank);
        (ArenaPointLabel.Text, ArenaWinCountLabel.Text) = ($"{ArenaShowUtil.GetArenaStar(season.ArenaPoint)}", $"{season.WinCount}");
        ArenaWinPerLabel.Text = $"{WeaponFigures.Percent(season.WinCount, season.TotalBattleCount)}%";
        (AttackPerSecLabel.Text, ViabilityLabel.Text) = ($"{rider.Dps:#,0.0}", $"{rider.Viability:#,0.0}");
        SkillPageNumLabel.Text = Text(Info_StatPage, rider.Player.CurrentSkillPages + 1);
        (ShootingPointLabel.Text, SurvivePointLabel.Text, TechniquePointLabel.Text) =
            (rider.PointsIn(1), rider.PointsIn(2), rider.PointsIn(3));
        foreach (var slot in SkillIconScripts)
        {
            slot.SetSkills(rider.Skills);
            var (icon, held) = (slot.Below<Picture>(true)!, rider.Skills.Find(skill => skill.Equipped == slot.SlotNumber));
            icon.Owner.IsActive = held is not null;
            if (held is not null) SkillLook.ShowIcon(held.StatType, icon);
        }
    }
}
