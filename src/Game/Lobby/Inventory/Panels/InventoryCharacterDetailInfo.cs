namespace Game.Lobby;

/// <summary>Lines of a name and a number, which are collected first and then shown together.</summary>
public sealed class InventoryCharacterDetailInfo : Component
{
    public List<StatOptionLabelPair> optionLabels = [];

    private readonly List<(string Name, int Value)> optionDatas = [];

    public void AddOptionData(string name, int value) => optionDatas.Add((name, value));

    /// <summary>What has no line of its own is dropped.</summary>
    public void ApplyOptionDatas()
    {
        foreach (var (line, (name, value)) in optionLabels.Zip(optionDatas)) line.UpdateText(name, value);
        optionDatas.Clear();
    }
}
