namespace Game.Core;

/// <summary>A table that is kept as an asset of its own.</summary>
public class GameDataTable<TRow> : SettingsAsset where TRow : BaseData
{
    public List<TRow> Entries = [];

    public TRow? Find(int id) => Entries.Find(row => row.Id == id);
}

[Filled]
public class BaseData
{
    public int Id;
    public string Name = "";
}
