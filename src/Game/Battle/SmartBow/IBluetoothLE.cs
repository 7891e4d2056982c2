namespace Game.Battle;

/// <summary>The port to a device's Bluetooth. Its answers come between two steps of the game, never inside a call.</summary>
public interface IBluetoothLE
{
    /// <param name="failed">Hears why there is no Bluetooth.</param>
    void Initialize(Action ready, Action<string> failed);
    void DeInitialize(Action done);
    /// <param name="found">Hears id and name, once or more often for the same device.</param>
    void ScanForPeripherals(Action<string, string> found);
    void StopScan();
    /// <param name="discovered">Hears a service and a characteristic of it, by their full ids.</param>
    void ConnectToPeripheral(string id, Action<string, string> discovered, Action disconnected);
    void SubscribeCharacteristic(string id, string service, string characteristic, Action<byte[]> notified);
}
