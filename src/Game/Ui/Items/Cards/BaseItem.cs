namespace Game.Ui;

/// <summary>Draws one kind of item on a card whose marks are hidden. The kinds stand in ItemKinds.cs.</summary>
public abstract class BaseItem
{
    private static readonly Colour MasteredFoot = Colour.Parse("FF9A3C");

    private ItemCardSimple? simpleCard;

    public ItemCard.Info Infos { get; set; } = null!;
    public vt_PlayerItem playerItem { get; private set; } = null!;
    public BodyType CardPlayerBodyType { get; private set; }
    public bool IsRawardItem { get; set; }

    private string AssetName => PictureOf(playerItem.Item, CardPlayerBodyType);
    private string ItemName => ItemMessage.GetItemMessage(playerItem.ItemId).Name;

    /// <summary>The screens whose small cards have room for a name below them.</summary>
    private static bool NamesSmallCards => CurrentScreen is EFormType.PatrolHuntForm or EFormType.ChallengeForm || EventModulePopup.IsAlive;

    private static EFormType? CurrentScreen => UIManager.BaseScene.OrNull()?.currentForm.OrNull()?.Type;

    /// <summary>None, and an error in the log, for what no card can show.</summary>
    public static BaseItem? For(vt_PlayerItem? item, BodyType bodyType)
    {
        if (item is null) EngineLog.Write(LogKind.Error, "_PlayerItem is NULL!");
        var icon = item is null ? null : ItemCard.CreateBaseItemWith(item.Item);
        if (icon is null) EngineLog.Write(LogKind.Error, "_baseItem is NULL!");
        else (icon.playerItem, icon.CardPlayerBodyType) = (item!, bodyType);
        return icon;
    }

    public static BodyType OwnUnlessGiven(BodyType bodyType) =>
        bodyType != BodyType.None ? bodyType : Cache.Me.SelectedPlayer?.BodyType ?? BodyType.Normal;

    /// <summary>Clothes have a picture for each build.</summary>
    public static string PictureOf(l_Item item, BodyType bodyType = BodyType.None) =>
        item.AssetName.Replace("{bodyType}", UIHelper.ConvertBodyType(OwnUnlessGiven(bodyType)));

    public static void ShowFrame(Picture frame, int rank)
    {
        var name = ItemInfoParser.GetWeaponRankTextureName(rank, Equip_BowItem.BowIconType.Small);
        if (UIHelper.LoadImage(name)) UIHelper.ShowImage(frame, name);
        else EngineLog.Write(LogKind.Warning, "Item Texture Bg not found! Check it!");
    }

    /// <summary>From now on it draws only picture and frame, on this card.</summary>
    public void Simplize(ItemCardSimple card) => simpleCard = card;

    public void OnInit()
    {
        var (picture, frame) = simpleCard ? (simpleCard.IconTexture, simpleCard.BgTexture) : (Infos.IconTexture, Infos.BgTexture);
        ShowFrame(frame, playerItem.Item.Rank);
        UIHelper.ShowImage(picture, AssetName);
        if (!simpleCard) ItemSetting();
    }

    /// <summary>Fills the labels that this kind of item has.</summary>
    protected abstract void ItemSetting();

    protected void SetCountLabel() => Show(Infos.CountLabel, playerItem.Count > 1 ? $"{playerItem.Count}" : "");

    protected void SetEnchantLabel()
    {
        if (playerItem.Elv < 1) return;
        Show(Infos.EnchantLabel, $"Lv.{playerItem.Elv}");
        Infos.EnchantLabel.Gradient = playerItem.Elv >= l_SystemVariable.GetData<int>("EnchantMaxLevel") ? MasteredFoot : null;
    }

    protected void SetGradeAndName() => ShowBand(UIHelper.GetGradeText(playerItem.Item.Rank), NamesSmallCards);

    protected void SetQualityLabel()
    {
        if (l_ItemClass.Find(playerItem.Quality) is not { } quality) return;
        Infos.Quality.Owner.IsActive = true;
        UIHelper.ReplaceImage(Infos.Quality, quality.AssetName);
        Infos.S_EffectFx.IsActive = IsRawardItem && playerItem.Quality > (int)ItemQuality.Rank_A;
    }

    /// <summary>A single one shows its name in place of a count.</summary>
    protected void SetEtcCount(UI_MESSAGE format)
    {
        if (playerItem.Count <= 1) NameOnly();
        else ShowBand(UIHelper.GetLocalSwitchUI(format, playerItem.Count), NamesSmallCards || CurrentScreen == EFormType.PostForm);
    }

    protected void NameOnly()
    {
        Infos.GradeOnly.IsActive = true;
        Infos.NameOnlyLabel.Text = ItemName;
    }

    private void ShowBand(string text, bool namesSmallCard)
    {
        Infos.GradeLabelObj.IsActive = true;
        Show(Infos.GradeLabel, text);
        if (Infos.Size == ItemCard.ItemCardSize.Big || namesSmallCard) Show(Infos.NameLabel, ItemName);
    }

    private static void Show(Label label, string text) => (label.Owner.IsActive, label.Text) = (true, text);
}
