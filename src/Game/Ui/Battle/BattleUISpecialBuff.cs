namespace Game.Ui;

/// <summary>Sign and name of a special option that has just begun to work.</summary>
public class BattleUISpecialBuff : Component
{
    [Filled] private Picture IconSprite;
    [Filled] private Label SpecialOptionName;

    public int SpecialID { get; private set; }
    public long PlayerID { get; private set; }

    /// <summary>False for an option that no table knows: there is nothing to show.</summary>
    public bool SetData(c_BattleFiredSpecialOption? firedSpecialOption)
    {
        if (firedSpecialOption is null || l_SpecialOption.List.Find(row => row.Id == firedSpecialOption.SpecialID) is not { } option)
            return false;
        (SpecialID, PlayerID) = (option.Id, firedSpecialOption.PlayerID);
        UIHelper.ShowImage(IconSprite, option.AssetName);
        SpecialOptionName.Text = LocalSwitch.GetSpecialOptionMessage(option.Category).NAME;
        return true;
    }
}
