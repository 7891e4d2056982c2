namespace Game.Lobby;

/// <summary>A phone's billing service. It keeps what was paid until that is consumed, also from one run to the next.</summary>
public interface IBillingPlugin
{
    public sealed record Product(string Id, string Title, string Description, string Price, string Currency, long PriceMicros);

    /// <param name="Json">The whole purchase, as the store has signed it.</param>
    public sealed record Order(string ProductId, string? OrderId, string Signature, string Json);

    public interface IListener
    {
        void BillingSupported();
        void BillingNotSupported(string error);
        void InventoryAnswered(List<Order> unfinished, List<Product> details);
        void InventoryFailed(string error);
        void Purchased(Order order);
        void NotPurchased(string error, int code);
        void Consumed(Order order);
        void NotConsumed(string error);
    }

    /// <summary>Answers whether billing is supported.</summary>
    void Init(IListener listener, string publicKey, bool verifiesSignatures);
    /// <summary>The listener hears no more.</summary>
    void Unbind();
    void QueryInventory(string[] productIds);
    void Purchase(string productId);
    void Consume(string[] productIds);
}
