namespace Game.Ui;

/// <summary>Only an item's picture on the frame of its rank, in any size. Its lower left corner stays where the card was put.</summary>
public sealed class ItemCardSimple : Component
{
    private const float PictureShare = 0.95f;

    public Picture IconTexture, BgTexture;

    private BaseItem? icon;
    private Vec2 corner;

    public vt_PlayerItem? PlayerItem { get; private set; }

    /// <param name="bodyType">Whose clothes are shown; none means the player's own.</param>
    public void UpdateItem(int size, vt_PlayerItem? item, BodyType bodyType = BodyType.None)
    {
        if (PlayerItem is not null && ReferenceEquals(item, PlayerItem)) return;
        PlayerItem = item;
        this.Require<Widget>().Size = BgTexture.Size = new(size, size);
        IconTexture.Size = Vec2.One * (int)(size * PictureShare);
        Transform.LocalPosition = new(corner.X + size / 2, corner.Y + size / 2, 0);
        icon = BaseItem.For(item, bodyType);
        icon?.Simplize(this);
        RefreshUI();
    }

    public void RefreshUI() => icon?.OnInit();

    protected override void OnCreated() => corner = Transform.LocalPosition;
}
