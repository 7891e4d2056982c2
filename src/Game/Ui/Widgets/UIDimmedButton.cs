namespace Game.Ui;

/// <summary>A button with a cover for the time in which it cannot be pressed.</summary>
public class UIDimmedButton : Button
{
    public SceneObject? dimmedSpr;

    public void SetActivate(bool isOn)
    {
        IsOn = isOn;
        if (dimmedSpr) dimmedSpr.IsActive = !isOn;
    }
}
