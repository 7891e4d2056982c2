namespace Game.Lobby;

/// <summary>The two ways into a fight. The golden one is the arena, or the campaign in a game that has no arena.</summary>
public sealed class LobbyWays : Component
{
    public SceneObject GoldenArena, GoldenCampaign, QuietArena, QuietCampaign;
    public Label NextStage;

    public void Show()
    {
        var hasArena = FormCatalogue.Has(EFormType.PVPMatchingRoomForm);
        GoldenArena.IsActive = QuietCampaign.IsActive = hasArena;
        GoldenCampaign.IsActive = QuietArena.IsActive = !hasArena;
        NextStage.Text = LocalSwitch.GetLocalStageMessage(PVEDataHelper.NextStage.Id).Name;
    }
}
