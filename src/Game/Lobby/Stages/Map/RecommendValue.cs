namespace Game.Lobby;

/// <summary>The strength that a fight asks for, beside the player's own: damage a second, and how much he bears.</summary>
public sealed class RecommendValue : Component
{
    public Label[] RecommendArry = [], MyStatArry = [];

    private readonly float[] owned = new float[2];

    public void Show(l_Stage stage) => Show(stage.RecommandAtt, stage.RecommandHp + stage.RecommandVigor);

    public void Show(int attack, int viability)
    {
        var status = Cache.Me.PlayerStatus;
        var weapon = Cache.Me.SelectedPlayerEquipItem.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon);
        weapon?.calcWeaponAtk();
        Compare(0, attack, weapon is null ? 0 : UIHelper.getDPS(weapon, status));
        Compare(1, viability, UIHelper.getViabilityNum(status));
    }

    /// <summary>For a fight that no strength is advised for. After <see cref="Show(int, int)"/>.</summary>
    public void HideAdvice()
    {
        foreach (var (row, own) in owned.Index()) (RecommendArry[row].Text, MyStatArry[row].Text) = ("?", $"{own:#,0.#}");
    }

    private void Compare(int row, int wanted, float own)
    {
        owned[row] = own;
        var difference = UIHelper.GetLocalSwitchUI(own >= wanted ? UI_MESSAGE.NumUp : UI_MESSAGE.NumDown, Math.Abs(own - wanted));
        (RecommendArry[row].Text, MyStatArry[row].Text) = ($"{wanted:#,0}", $"{own:#,0.#} {difference}");
    }
}
