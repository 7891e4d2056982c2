namespace Game.Lobby;

/// <summary>The strength that a fight asks for, beside the player's own: damage a second, and how much he bears.</summary>
public sealed class RecommendValue : Component
{
    public Label[] RecommendArry = [], MyStatArry = [];

    private (int Attack, int Viability, bool IsAdvised) wanted;
    private c_PlayerStatus? shownStatus;

    public void Show(l_Stage stage) => Show(stage.RecommandAtt, stage.RecommandHp + stage.RecommandVigor);

    /// <param name="isAdvised">False for a fight that no strength is advised for.</param>
    public void Show(int attack, int viability, bool isAdvised = true)
    {
        (wanted, shownStatus) = ((attack, viability, isAdvised), Cache.Me.PlayerStatus);
        var weapon = Cache.Me.SelectedPlayerEquipItem.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon);
        // One that is newer than the game does damage that nobody here can tell.
        Compare(0, attack, weapon is null ? null : UIHelper.getDPS(weapon, shownStatus));
        Compare(1, viability, UIHelper.getViabilityNum(shownStatus));
    }

    /// <summary>The last look before a battle may change gear and skills while this stays in view.</summary>
    protected override void OnFrame()
    {
        if (shownStatus is not null && shownStatus != Cache.Me.PlayerStatus) Show(wanted.Attack, wanted.Viability, wanted.IsAdvised);
    }

    private void Compare(int row, int advised, float? known)
    {
        RecommendArry[row].Text = wanted.IsAdvised ? $"{advised:#,0}" : "?";
        MyStatArry[row].Text = known is { } own ? $"{own:#,0.#}" : "?";
        if (!wanted.IsAdvised || known - advised is not { } gain) return;
        var difference = UIHelper.GetLocalSwitchUI(gain >= 0 ? UI_MESSAGE.NumUp : UI_MESSAGE.NumDown, Math.Abs(gain));
        MyStatArry[row].Text += $" {difference}";
    }
}
