namespace Game.Developer;

/// <summary>Lists clothes by name, each in a copy of the one line that its template has.</summary>
public sealed class CostumeTestTool : Component
{
    private Transform panel, item;

    public void NewItem(string text)
    {
        var line = item.Owner.Copy(panel);
        line.IsActive = true;
        line.Below<Label>()!.Text = text;
    }

    protected override void OnStarted()
    {
        var list = Transform.FindChildSurely("ArmorPanel/ScrollRect");
        (panel, item) = (list.FindChildSurely("Panel"), list.FindChildSurely("Item"));
        item.Owner.IsActive = false;
    }
}
