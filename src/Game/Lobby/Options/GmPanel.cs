namespace Game.Lobby;

/// <summary>Sends a game master's numbered command with five values. Whether he may is for the server to say.</summary>
public sealed class GmPanel : Component
{
    /// <summary>The command first.</summary>
    public TextInput[] Inputs;

    public void CloseTestGM() => Owner.IsActive = false;

    public void PostGM()
    {
        if (!DeveloperBuild.IsOn) return;
        if (Inputs[0].Value == "")
        {
            SimpleToastPopup.Tell(UI_MESSAGE.OptionGmNoCommand);
            return;
        }
        var values = new int[Inputs.Length];
        foreach (var (i, input) in Inputs.Index())
            if (input.Value != "" && !int.TryParse(input.Value, out values[i])) return;
        GMToolsRpcHelper.GmSendCommand(values[0], values[1], values[2], values[3], values[4], values[5], (_, failure) =>
        {
            if (failure is not null) return;
            ShopRpcHelper.ProductDisplays();
            PassBattelRpcHelper.GetBattlePassInfo();
            SimpleToastPopup.Tell(UI_MESSAGE.PayCompleted);
            if (this) CloseTestGM();
        });
    }
}
