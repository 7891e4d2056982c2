namespace Game.Tests;

public class StoreFileTests : GameTest
{
    private const string Sound = """[{ "productId": "bars", "purchaseResult": { "Success": true, "Payload": "7" } }]""";

    [Fact]
    public void The_form_of_the_file_stays()
    {
        new PendingPurchases().Set("bars", "7");
        Assert.Equal(
            $$"""[{"productId":"bars","purchaseResult":{"Success":false,"Receipt":"{{new string('0', 10240)}}","FailureReason":0,"""
            + """ "CurrencyCode":null,"PriceString":null,"PayType":null,"Payload":"7"},"transactionId":""}]""".TrimStart(),
            File.ReadAllText(PendingPurchases.DataPath));
    }

    [Theory, InlineData("[{\"productId\":\"ba", null, 0), InlineData("{}", null, 0), InlineData("null", null, 0), InlineData("", null, 0)]
    [InlineData("[null, {}, {\"productId\":null}]", null, 0), InlineData("\0\0", Sound, 1)]
    [InlineData("[", "[", 0), InlineData(Sound, "[", 1)]
    public void A_damaged_file_gives_way_to_its_backup_and_hinders_no_purchase(string file, string? backup, int kept)
    {
        File.WriteAllText(PendingPurchases.DataPath, file);
        if (backup is not null) File.WriteAllText(PendingPurchases.BackupDataPath, backup);
        Assert.True(new PendingPurchases().Set("pass", "8"));
        Assert.Equal((kept + 1, false), (new PendingPurchases().GetJsonPendingKeys().Count, File.Exists(PendingPurchases.BackupDataPath)));
    }

    [Fact]
    public void The_bridge_keeps_its_payments_by_player()
    {
        StoreLogic_Sarv.addPendingTransaction(new("bars", "2"));
        StoreLogic_Sarv.addPendingTransaction(new("pass", "7"));
        Assert.Equal(["2", "7"], Assert.Single(StoreLogic_Sarv.getAllPendingTransactions()).Value.Values.Select(paid => paid.price));
    }
}
