namespace Game.Lobby;

/// <summary>A tab with one look for on and another for off.</summary>
public sealed class InventoryMainTabButton : Component
{
    public SceneObject TapEquipON, TapEquipOFF;

    public void UpdateTabState()
    {
        var isOn = this.Require<Toggle>().Value;
        (TapEquipON.IsActive, TapEquipOFF.IsActive) = (isOn, !isOn);
    }
}
