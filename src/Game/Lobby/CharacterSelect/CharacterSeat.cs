/*
 * Shows one build of character, as a card and as a seated figure. ShowPlayer fills the card from
 * the cache alone, so it can run at any time; MakePlayer needs LinkPoint to be set and fetches or
 * creates the figure through ModelManager. StandUp and SitDown play on whatever figure is there
 * and do nothing without one. Release gives the figure back, and has to run before the seat is
 * left or takes another.
 */
namespace Game.Lobby;

using static SkeletalModel.Human;

/// <summary>One of an account's two places for a character: its card, and the figure on its seat. A stranger keeps an empty one.</summary>
public sealed class CharacterSeat : Component
{
    public BodyType Body;
    public SceneObject Profile, NotMake;
    public Label PlayerName, Level, GuildName;

    private SkeletalModel? model;

    public Transform? LinkPoint { get; set; }
    /// <summary>Where the camera goes while the figure has stood up.</summary>
    public Transform? Viewpoint { get; set; }
    /// <summary>
    /// Looked up in the cache at each call, so a character made or deleted shows here without the
    /// seat being told.
    /// </summary>
    public vt_Player? Player => Cache.Me.GetPlayerForType(Body);

    /// <summary>A figure has come.</summary>
    public bool IsTaken => model is not null;

    public void ShowPlayer()
    {
        var player = Player;
        (Profile.IsActive, NotMake.IsActive) = (player is not null, player is null);
        if (player is null) return;
        var guild = Cache.Me.GetGuildInfoWithPlayerId(player.PlayerId);
        PlayerName.Text = UIHelper.GetNationalAthleteName(player);
        Level.Text = $"Lv.{player.Level}";
        (GuildName.Text, GuildName.Owner.IsActive) = (ForeignText.Line(guild?.Name), guild is not null);
    }

    public void MakePlayer()
    {
        var next = Player is { } player ? FigureOf(player) : Stranger();
        // The same figure is left as it is, so seating everybody again does not restart its
        // animation. After a deletion the stranger differs from the old figure and takes its
        // place.
        if (next == model) return;
        Release();
        model = next;
        model.IsFacingCameraEnable = false;
        var figure = model.SkeletalSceneObject;
        figure.Transform.MoveUnder(LinkPoint, false);
        SkeletalModel.InitializeTransform(figure.Transform);
        figure.IsActive = true;
        ModelManagerUtil.ChangeAnim(figure, GameStateManager.GameState.GOTO_LOBBY);
        model.SetLobbyAnimation();
        model.PlaySkillAnimation(SitAnimation);
        ShowFace("Lobby");
        OptionInfo.I.ResetShadows();
    }

    public void StandUp()
    {
        model?.PlayAnimation(StandUpAnimation, 0.05f);
        ShowFace(Facial.SelectAnimation);
    }

    public void SitDown() => model?.PlayAnimation(SitDownAnimation, 0.05f);

    /// <summary>The figure stays with the <see cref="ModelManager"/>.</summary>
    public void Release()
    {
        model?.SetModelActive(false, "");
        model?.SkeletalSceneObject.Transform.MoveUnder(null, false);
        // With no model the seat counts as not taken, and the next MakePlayer places even the same
        // figure anew.
        model = null;
    }

    private void ShowFace(string look) => model?.SkeletalSceneObject.Get<PlayerAnimationFacial>().OrNull()?.PlayAnimationByName(look);

    /// <summary>
    /// Takes the figure kept for this player, or dresses a new one from his costume and items and
    /// keeps it under his id. A stranger standing in for him is not kept under that id, so the next
    /// MakePlayer tries again.
    /// </summary>
    private SkeletalModel FigureOf(vt_Player player)
    {
        var models = ModelManager.I;
        if (models.GetCharModel(player.PlayerId) is { } known) return known;
        var (costume, items) = (Cache.Me.GetCostumeForPlayerIdx(player.PlayerId, player.CurrentSkillPages), Cache.Me.ListPlayerItem);
        // The lobby has not told what he wears.
        if (costume is null || !items.Exists(item => item.PlayerId == player.PlayerId)) return Stranger();
        // The look is also left in Cache.Practice.SavedLook, so the player dressed last is the one
        // found there.
        var made = models.CreateHumanModel(player, Cache.Practice.SavedLook = vt_PlayerCostume.GetPlayerLook(costume, items, player));
        models.AddCharModel(player.PlayerId, made);
        return made;
    }

    private SkeletalModel Stranger()
    {
        // One stranger for each build is kept and used again; it is created in the base look only
        // when there is none yet.
        var stranger = ModelManager.I.GetDummyCharModel(Body) ?? ModelManager.I.CreateHumanModel(getBaseLook());
        ModelManager.I.AddDummyCharModel(Body, stranger);
        return stranger;
    }

    private NetLookInfo getBaseLook() => new()
    {
        bodyType = (int)Body,
        face = vt_PlayerCostume.GetBasicFaceId(Body),
        helmet = vt_PlayerCostume.GetBasicHairId(Body),
        weapon = l_Equip.GetBaseLookItemId(Body, EquipSlotType.Weapon),
        boots = l_Equip.GetBaseLookItemId(Body, EquipSlotType.Boots),
        arms = l_Equip.GetBaseLookItemId(Body, EquipSlotType.Arms),
    };
}
