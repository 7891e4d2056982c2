using Game.Tests.Battle;

namespace Game.Tests.Ui;

/// <summary>A new player, and the root of the lobby's interface with nothing on it.</summary>
public abstract class ItemTest : WholeContent
{
    protected ItemTest()
    {
        l_TableLoaderHelper.LoadDictionaries();
        PlayerEntry.SignIn();
        MakeRoot();
        foreach (var shown in Root.AllBelow<Sprite>()) shown.Owner.IsActive = false;
        Root.Initialize();
        Table = new SceneObject("Table").Add<Panel>().Transform;
        Table.MoveUnder(Root.Transform, keepWorld: false);
        Host.Run();
    }

    protected Transform Table { get; }

    protected static vt_PlayerItem Item(int id, int count = 1) => vt_PlayerItem.CreateItem(0, id, count, isFirst: true)!;

    /// <summary>All that can be read on it, in the order of its template.</summary>
    protected static string Texts(Component shown) =>
        string.Join('|', shown.AllBelow<Label>().Select(label => Markup.Strip(label.Text)).Where(text => text != ""));
}
