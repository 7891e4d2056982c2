namespace Game.Ui;

/// <summary>The small jobs that all screens share. Here: settings from the tables.</summary>
public static partial class UIHelper
{
    /// <summary>0 for a setting that the table lacks.</summary>
    public static int GetSystemVariable(SystemVariable type) => StringUtilEx.ToInt32(l_SystemVariable.Find((int)type)?.Data);
}
