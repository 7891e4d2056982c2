/*
 * Shows a rider's stats as a panel, as a full view and as single pieces. The panel is opened
 * through the root; the full view is allocated by hand beside the current form; the pieces are
 * laid out on one table, each filled with sample values.
 */
namespace Journeys;

public sealed class StatPanelSheet : PromptSheet<CharacterStatInfoDetailPopup>
{
    protected override void Ask() =>
        ((CharacterStatInfoDetailPopup)Root.ShowFormType(EFormType.CharacterStatInfoDetailPopup, false)!).UpdateData(true);
}

/// <summary>It has no type by which the root could open it.</summary>
public sealed class StatRiderSheet : LobbySheet
{
    /// <summary>
    /// Named here because the sheet's base class has no type parameter that would tell it.
    /// </summary>
    public override Type[] Shows => [typeof(CharacterDetailPopup)];

    protected override IEnumerator ShowInLobby()
    {
        // Goes under the parent of the current form, so it becomes that form's neighbour and not
        // its child.
        UIManager.Allocate(nameof(CharacterDetailPopup), SystemResourcePath.NewUIAssetBundle, Root.currentForm!.Transform.Parent!)!
            .Require<CharacterDetailPopup>().Show();
        return base.ShowInLobby();
    }
}

/// <summary>The rows and small panels that tell of a rider's stats.</summary>
public sealed class StatPiecesSheet : CardTableSheet
{
    protected override void Lay()
    {
        // Shared by three rows, with levels from both equipment and passive skills, so each row
        // has two sources to show.
        var stat = new CharacterStatInfo(StatOption.AttackPer) { EquipStatLevel = 2, PassiveStatLevel = 1 };
        Piece<CharacterStatGroup>(-250, 240).UpdateStat(stat);
        Piece<CharacterStatGroupWithDescription>(-250, 160).UpdateStat(stat);
        Piece<CharacterDetailListItem>(-250, 70).UpdateStat(stat);
        // The same two numbers in both orders show the slider once for a rise and once for a fall.
        Piece<InventoryOptionSldier>(-250, -20).UpdateSlider(120, 80, true);
        Piece<InventoryOptionSldier>(-250, -60).UpdateSlider(80, 120, true);
        Piece<InventoryMainTabButton>(-250, -140).Require<Toggle>().OnClick();
        Piece<InventoryCharacterMiniInfo>(250, 200).UpdateInfo();
        var lines = Piece<InventoryCharacterDetailInfo>(250, 30);
        // The negative speed shows how a loss is written.
        foreach (var (name, value) in new[] { ("Attack", 224), ("Health", 2139), ("Speed", -5) }) lines.AddOptionData(name, value);
        // The added lines are only gathered until this call, so it has to come last.
        lines.ApplyOptionDatas();
    }

    /// <summary>
    /// The prefab is looked up under the name of the class, so the two must stay the same.
    /// </summary>
    private T Piece<T>(float x, float y) where T : Component => Put<T>(typeof(T).Name, x, y, SystemResourcePath.NewUIAssetBundle);
}
