namespace Game.Lobby;

/// <summary>A smaller screen that one of the guild's views opens, and that closes when that view goes.</summary>
public abstract class GuildPopup : BasePopupForm
{
    public Action? OnCloseCallBack { get; set; }

    /// <summary>Does nothing while another screen is being opened.</summary>
    public static void Open<T>(Action<T>? fill = null) where T : GuildPopup
    {
        if (UIManager.BaseScene!.ShowFormType(Enum.Parse<EFormType>(typeof(T).Name), false) is T popup) fill?.Invoke(popup);
    }

    public override void OnClose()
    {
        base.OnClose();
        OnCloseCallBack?.Invoke();
    }

    /// <summary>For an answer: the player may have closed it meanwhile, and opened another.</summary>
    protected void CloseIfOpen()
    {
        if (Root!.currentForm == this) OnClose();
    }
}
