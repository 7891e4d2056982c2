namespace Game.Ui;

public enum UIMakeType { None, BaseScene, BaseNormal, BasePopup, BaseDialog, ScrollView, Button, Label, Sprite, Texture }

/// <summary>Notes in a template what kind of thing an object is meant to be.</summary>
public class UIMaker : Component
{
    public int SelectUIType;
    public string[] UIType = Enum.GetNames<UIMakeType>();
}
