namespace Journeys;

/// <summary>A rider alone: with his bones, and then his arms as he sees them.</summary>
public sealed class FigurePanelSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        DeveloperRoom.Open();
        var panel = DeveloperRoom.Current!.Show<HumanScenePreviewer>();
        panel.Enter();
        yield return Wait.Until(static () => HumanScenePreviewer.IsHere);
        yield return Wait.Seconds(1);
        panel.Pull();
        yield return Wait.Seconds(1);
        Snap();
        panel.ChangeBodyType(BodyType.Small);
        panel.ShowArms(true);
        panel.Pull();
        yield return Wait.Seconds(1);
    }
}

/// <summary>Effects beside a figure, one of them on its way to the player's eyes.</summary>
public sealed class EffectPanelSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        DeveloperRoom.Open();
        DeveloperRoom.Current!.Show<HumanScenePreviewer>().Enter();
        var panel = DeveloperRoom.Current.Show<FxTestTool>();
        yield return Wait.Until(static () => HumanScenePreviewer.IsHere);
        yield return Wait.Seconds(1);
        panel.Show("FX_Buff_Fire", true);
        yield return Wait.Seconds(0.9f);
        panel.Show("FX_Use_Heal", false);
        yield return Wait.Seconds(0.2f);
    }
}
