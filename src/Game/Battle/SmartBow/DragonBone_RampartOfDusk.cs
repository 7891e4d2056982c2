namespace Game.Battle;

/// <summary>
/// A bow of wood and string that tells by Bluetooth how it is drawn and let go, and when its two buttons are pressed. The first one in
/// reach is taken, once for the whole run.
/// </summary>
public sealed class DragonBone_RampartOfDusk : Component
{
    private const string DeviceName = "DragonBone", Service = "FFF0", Reports = "FF03";
    private const string NotEnabled = "Bluetooth LE Not Enabled";
    private const float RetrySeconds = 0.5f;

    // Where a report says what, and how it names the string's state. It takes some reports to make a draw.
    private const int LowerButton = 4, UpperButton = 5, StringState = 9, ReportLength = 10, Drawing = 2, LetGo = 3, ReportsOfADraw = 6;

    /// <summary>A bow shows all of these, by service and characteristic, before it can be heard.</summary>
    private readonly HashSet<string> m_serviceCharacteristics = ["FFF0FF01", "FFF0FF02", "FFF0FF03", "FFF0FF05", "FFF0FF07", "FFF0FF08"];

    private Action? m_shoot, m_draw, m_buttonUpPressed, m_buttonUpReleased, m_buttonDownPressed, m_buttonDownReleased;
    private bool m_started, complete, isDrawn, upButtonLastState, downButtonLastState;
    /// <summary>Reports of a draw since the last shot.</summary>
    private int drawCount;

    /// <summary>None on a desktop, which then looks for no bow.</summary>
    internal static IBluetoothLE? Bluetooth { get; set; }

    public void RegisterCallbacks(
        Action? shoot, Action? draw, Action? upPressed, Action? upReleased, Action? downPressed, Action? downReleased)
    {
        (m_shoot, m_draw) = (shoot, draw);
        (m_buttonUpPressed, m_buttonUpReleased) = (upPressed, upReleased);
        (m_buttonDownPressed, m_buttonDownReleased) = (downPressed, downReleased);
    }

    /// <param name="registerEvents">Runs when there is Bluetooth, before the search for a bow.</param>
    public void InitBluetooth(Action registerEvents)
    {
        if (m_started || Bluetooth is not { } port) return;
        m_started = true;
        SavedObjectUtil.CallDontDestoryOnLoad(this);
        Initialize(port, registerEvents);
    }

    /// <summary>A player may switch Bluetooth on later; a device without it is not asked again.</summary>
    private void Initialize(IBluetoothLE port, Action registerEvents) => port.Initialize(
        () =>
        {
            registerEvents();
            port.ScanForPeripherals((id, name) => ScanResult(port, id, name));
        },
        error =>
        {
            if (error == NotEnabled) port.DeInitialize(() => CallLater(() => Initialize(port, registerEvents), RetrySeconds));
        });

    private void ScanResult(IBluetoothLE port, string id, string name)
    {
        if (name != DeviceName) return;
        port.StopScan();
        port.ConnectToPeripheral(id, (service, characteristic) => Discover(port, id, ShortId(service) + ShortId(characteristic)),
            static () => EngineLog.Write(LogKind.Message, "The smart bow is out of reach"));
    }

    private void Discover(IBluetoothLE port, string id, string characteristic)
    {
        m_serviceCharacteristics.Remove(characteristic);
        if (complete || m_serviceCharacteristics.Count > 0) return;
        complete = true;
        port.SubscribeCharacteristic(id, Service, Reports, BluetoothMsgHandler);
    }

    /// <summary>The four digits in which the bow's ids differ: "0000FFF0-…" is "FFF0".</summary>
    private static string ShortId(string id) => id.Length < 8 ? "" : id[4..8].ToUpperInvariant();

    private void BluetoothMsgHandler(byte[] report)
    {
        if (report.Length < ReportLength)
        {
            EngineLog.Write(LogKind.Message, $"The smart bow said '{SmartBowCommon.BytesToHexString(report, " ")}', which is too short");
            return;
        }
        if (!isDrawn && report[StringState] == Drawing && ++drawCount == ReportsOfADraw)
        {
            isDrawn = true;
            m_draw?.Invoke();
        }
        else if (isDrawn && report[StringState] == LetGo)
        {
            (drawCount, isDrawn) = (0, false);
            m_shoot?.Invoke();
        }
        Follow(report[UpperButton], ref upButtonLastState, m_buttonUpPressed, m_buttonUpReleased);
        Follow(report[LowerButton], ref downButtonLastState, m_buttonDownPressed, m_buttonDownReleased);
    }

    private static void Follow(byte state, ref bool isPressed, Action? pressed, Action? released)
    {
        if (state != (isPressed ? 0 : 1)) return;
        isPressed = !isPressed;
        (isPressed ? pressed : released)?.Invoke();
    }
}
