namespace Game.Ui;

/// <summary>How the body of a message box is laid out, and how many texts that takes.</summary>
public enum E_LABELSTYLE
{
    LABEL_ONLY,
    /// <summary>With a smaller line.</summary>
    LABEL_CAPTION,
    /// <summary>With a point to note and a smaller line.</summary>
    LABEL_POINT,
    /// <summary>The same as a warning.</summary>
    LABEL_BAN,
    /// <summary>With a smaller line, a price and its currency.</summary>
    LABEL_BUYHASICON,
}

public enum E_BUTTONSTYLE
{
    BUTTON_OKCLOSE, BUTTON_PRICE, BUTTON_QUEST, BUTTON_OKONLY, BUTTON_START, BUTTON_SYSTEM, BUTTON_PERMISSION, BUTTON_LOAD,
    BUTTON_WITHDRAWAL, BUTTON_OKCANCEL, BUTTON_BUYCANCEL, BUTTON_GOTOMATERIAL,
}

/// <summary>What the player answered.</summary>
public enum E_POPUPRESULT { Ok, Cancel, Close }
