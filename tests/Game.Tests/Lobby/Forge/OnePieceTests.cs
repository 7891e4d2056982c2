using Game.Tests.Battle.Fights;

namespace Game.Tests;

public sealed class OnePieceTests : FightTest
{
    /// <summary>The first win of this stage brings a bow.</summary>
    private const int Stage = 3;

    private static OfflineAccount Account => Rpc.I.LobbyOfflineProxy!.Me;

    [Fact]
    public void A_bow_that_was_won_worn_strengthened_and_evolved_hits_as_hard_as_promised()
    {
        var bowId = l_Stage.Find(Stage)!.Reward;
        // A level more would hit harder too.
        l_Stage.List.ForEach(static stage => stage.Exp = 0);
        var known = Account.Selected.Items.ConvertAll(item => item.ItemUiid);
        SetOut(Stage);
        Win();
        GoToLobby();
        var bow = Cache.Me.ListPlayerItem.First(item => item.ItemId == bowId && !known.Contains(item.ItemUiid));
        InventoryRpcHelper.Equip(bow.ItemUiid, Assert.Null);
        var before = BodyShot();

        var step = ItemGrowth.NextRankOf(bow)!;
        Account.Selected.Receive(bowId, 7, Account);
        Account.Selected.Receive(step.MaterialId1, step.MaterialCount1, Account);
        Account.Selected.Receive(step.MaterialId2, step.MaterialCount2, Account);
        Account.Selected.Player.Gold = Cache.Me.SelectedPlayer!.Gold = 10_000;
        InventoryRpcHelper.GetInventoryItem(Assert.Null);

        Root.ShowFormType(EFormType.InventoryForm, false);
        var enchanting = Bench("UI_Basic_Button_Enchant_On", spares: 6);
        var strengthened = Promise(enchanting, "_EnchantBtn");
        Assert.Equal((3, strengthened), (Account.Selected.Item(bow.ItemUiid).Elv, Account.Selected.Item(bow.ItemUiid).BaseStatValue));

        Root.OnBack();
        var evolving = Bench("Advancement", spares: 1);
        var promisedDps = evolving.Figures.Dps.After.Text;
        var evolved = Promise(evolving, "EvolveButton");
        Host.Run(75);
        var result = Root.GetActiveForm<ItemAdvanceResultForm>()!.Figures;
        Assert.Equal(($"{evolved}", promisedDps), (result.Main.After.Text, result.Dps.After.Text));
        Assert.Equal(evolved, Account.Selected.Item(bow.ItemUiid).BaseStatValue);

        Host.Press("Done");
        Host.Until(() => Root.GetActiveForm<InventoryForm>() != null, "the bag");
        Host.Run(60);
        Root.OnBack();
        Host.Until(() => Root.GetActiveForm<LobbyMainForm>() != null, "the main screen");
        AwaitLobby();
        var after = BodyShot();
        Assert.Equal(evolved - bow.BaseStatValue, after.Attack - before.Attack);
        // Each shot strays from the attack by at most its weapon's spread.
        Assert.InRange((float)after.Damage / before.Damage,
            (after.Attack - after.Spread) / (before.Attack + before.Spread) - 0.02f,
            (after.Attack + after.Spread) / (before.Attack - before.Spread) + 0.02f);
    }

    /// <summary>From the bag, by a button in the details of the worn bow.</summary>
    private ForgeForm Bench(string button, int spares)
    {
        Host.Run(60);
        Host.Press("_Weapon/Card/ItemCardSmall");
        Host.Run(30);
        Host.Press($"BottomButtons/{button}");
        var form = Root.GetActiveForm<ForgeForm>()!;
        foreach (var spare in form.Shelf.Items.Take(spares)) form.OnClickInven(spare);
        Host.Run(30);
        return form;
    }

    /// <summary>Reads the attack that the screen promises, and has the work done.</summary>
    private int Promise(ForgeForm form, string button)
    {
        var promised = int.Parse(form.Figures.Main.After.Text);
        Host.Press(button);
        OpenBox().OrNull()?.Click_ButtonOK();
        Host.Until(() => form == null || !form.IsBusy, "the smith");
        return promised;
    }

    /// <summary>In a fight of its own, from the lobby and back.</summary>
    private (float Attack, float Spread, int Damage) BodyShot()
    {
        SetOut();
        var shot = Enumerable.Range(0, 6).Select(_ => Shoot(HitPoint.Body)).First(landed => landed.hitPoint == HitPoint.Body);
        var (attack, weapon) = (Room.Me!.Ability!.CalcAttack, Room.Me.Weapon!);
        Win();
        GoToLobby();
        return (attack, weapon.RandomDmgRate * 0.01f * weapon.BaseOptionValueMax, shot.damage);
    }
}
