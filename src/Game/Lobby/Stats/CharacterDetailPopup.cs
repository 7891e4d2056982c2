namespace Game.Lobby;

/// <summary>The rider's name, guild and level.</summary>
public sealed class CharacterDetailPopup : BasePopupForm
{
    public Label nameLabel, guildNameLabel, levelLabel;
    public Slider expSlider;

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public void Refresh() => ArenaRpcHelper.EnterArena(this.ThenQuietly<vEnterArena>(_ =>
    {
        var rider = Cache.Me.SelectedPlayer!;
        (nameLabel.Text, levelLabel.Text) = (UIHelper.GetMyNationalAthleteName(), $"Lv.{rider.Level}");
        if (Cache.Me.GetSelectedGuildInfo() is { } guild) guildNameLabel.Text = ForeignText.Line(guild.Name);
        expSlider.Value = l_Character.ExpShare(rider.Level, rider.Exp);
    }));

    public void OnCloseButtonClicked() => OnClose();
}
