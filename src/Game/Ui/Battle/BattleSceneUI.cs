/// <summary>The interface of a battle. What happens there reaches the HUD through here.</summary>
public partial class BattleSceneUI : BaseFormScene
{
    /// <summary>Arrows, missions and the click area; off while the HUD is hidden.</summary>
    public Transform HUD;
    public BattleTimer BattleTimer;
    /// <summary>The player's controls for either hand.</summary>
    public SceneObject LeftMode, RightMode;

    public BattlePartBreakGroup? partsBreakGroup { get; set; }

    public override void Initialize() { }
}
