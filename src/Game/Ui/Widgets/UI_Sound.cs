namespace Game.Ui;

/// <summary>The sounds that buttons may name.</summary>
public enum UI_Sound
{
    UI_None, UI_Shop_Gold, UI_Tab, UI_Basic_Return, UI_Charge, UI_Basic_Button, UI_Lobby_Battle,
    UI_Post_Take, UI_Delete, UI_Post_Send, UI_Slide,
}
