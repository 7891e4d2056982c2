/*
 * Looks at the textures in memory twice, before and after the inventory form opens, so that the
 * second look has something to differ from.
 */
namespace Journeys;

public sealed class MemoryPanelSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        DeveloperRoom.Open();
        var panel = DeveloperRoom.Current!.Show<MemoryStateDisplayer>();
        yield return Wait.Seconds(1);
        panel.Look(MemoryUsageProfiler.Profile<Texture>);
        Root.ShowFormType(EFormType.InventoryForm, false);
        yield return Wait.Seconds(1);
        panel.Look(MemoryUsageProfiler.Profile<Texture>);
        yield return null;
    }
}
