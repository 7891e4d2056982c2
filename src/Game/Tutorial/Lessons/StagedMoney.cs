namespace Game.Tutorial;

/// <summary>A sum that a lesson pretends the player has. The server never hears of it.</summary>
public sealed class StagedMoney(Func<vt_Player, long> read, Action<vt_Player, long> write)
{
    /// <summary>A record that the server has sent meanwhile is right as it is, so only this one is put back.</summary>
    private (vt_Player Record, long Sum)? real;

    public static StagedMoney Gold() => new(static player => player.Gold, static (player, sum) => player.Gold = sum);
    public static StagedMoney Fragments() => new(static player => player.FragmentCount, static (player, sum) => player.FragmentCount = sum);

    /// <summary>Lends what is missing for a price. Who has enough sees his own.</summary>
    public void Lend(long price)
    {
        if (read(Cache.Me.SelectedPlayer!) < price) Show(price);
    }

    public void Show(long sum)
    {
        var player = Cache.Me.SelectedPlayer!;
        if (real?.Record != player) real = (player, read(player));
        write(player, sum);
        ShowInBar();
    }

    public void PutBack()
    {
        if (real is not var (record, sum)) return;
        write(record, sum);
        real = null;
        ShowInBar();
    }

    private static void ShowInBar()
    {
        if (UIManager.BaseScene.OrNull()?.topHud is var bar && !bar) return;
        bar.MoneyInfoUpdate(Cache.Me.SelectedPlayer!.Gold, Cache.Me.TotalCash);
        bar.FragmentInfoUpdate();
    }
}
