namespace Game.Ui;

/// <summary>Messages below each other: a new one enters at the top and moves the older ones down, as far as the first free line.</summary>
public class UIBattleMessageContainer : Component
{
    [Filled] private UIBattleMessageControler[] msgControlerList = [];

    public void UpdateMessage(string text) => Push(msgControlerList, text);

    public static void Push(IReadOnlyList<UIBattleMessageControler> lines, string text)
    {
        if (lines.Count == 0) return;
        var (carried, left) = (text, lines[0].time);
        foreach (var line in lines)
        {
            var (former, formerLeft) = (line.CurMessage, line.CurTime);
            line.UpdateData(carried, left);
            if (formerLeft <= 0) return;
            (carried, left) = (former, formerLeft);
        }
    }
}
