namespace Game.Ui;

public sealed class GetArenaBoxCutSceen : RewardCutScene
{
    /// <summary>The box, and its image in the floor.</summary>
    public GameUITexture BoxRender, PlaneRender;
    public Label BoxNameLabel;

    /// <summary>An unknown box looks as the template has it.</summary>
    public void SetBox(int boxItemId, Action? onClose)
    {
        Begin(onClose);
        if (l_Item.Find(boxItemId) is not { } box) return;
        StagePrize.Show(BoxNameLabel, BoxRender, box);
        UIHelper.ShowImage(PlaneRender, box.AssetName);
    }
}
