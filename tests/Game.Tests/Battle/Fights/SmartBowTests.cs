namespace Game.Tests.Battle.Fights;

using SkillState = TheLocalBow.SkillState;

/// <summary>A bow of wood and string in the player's hands, over a Bluetooth of the tests.</summary>
public sealed class SmartBowTests : FightTest, IBluetoothLE
{
    private const string Idle = "00000000000000000000", Drawing = "00002A00000000000002", LetGo = "00000000000000000003",
        UpperDown = "00000000000100000000", LowerDown = "00000000010000000000";

    private static readonly string[] characteristics = ["FF08", "ff01", "FF02", "FF03", "FF05", "FF07"];

    private readonly List<string> asked = [];
    private string? fault;
    private Action<string, string>? found, discovered;
    private Action? lost;
    private Action<byte[]>? heard;

    [Fact]
    public void It_draws_and_shoots_and_its_buttons_are_the_first_two_slots()
    {
        SetOut(8);
        Connect();
        AwaitArrow();
        Say(Drawing, 5);
        Say(LetGo);
        Host.Run(3);
        Assert.Equal(SkillState.IDLE, Hand.Bow.GetCurState());

        Say(UpperDown, 2);
        Draw();
        Assert.Equal(SkillIds.Fire, MyShots().Single().skillId);
        Say(Idle);
        AwaitArrow();
        Say(LowerDown);
        Draw();
        Assert.Equal(Room.Me!.SkillList!.Find(skill => skill.slotId == 2)!.skillId, MyShots()[1].skillId);
    }

    [Fact]
    public void A_button_is_the_trigger_of_a_crossbow()
    {
        Wear(21057);
        SetOut(8);
        Connect();
        Say(UpperDown);
        Assert.Empty(MyShots());
        Host.Until(() => Hand.Crossbow.CanFire, "a bolt", 20);
        Say(LowerDown);
        Assert.Single(MyShots());
        Say(Idle);
        Say(LowerDown);
        Assert.Single(MyShots());
        Assert.Equal(2, BattleUIManager.BaseScene.SkillSlot.ActiveSkillIndex);
    }

    [Theory, InlineData(""), InlineData("0000"), InlineData("FFFFFFFFFFFFFFFFFFFF"), InlineData("000000000000000003")]
    public void Garbage_does_nothing(string report)
    {
        SetOut();
        Connect();
        AwaitArrow();
        Say(report, 9);
        Host.Run(3);
        Assert.Equal((SkillState.IDLE, 0), (Hand.Bow.GetCurState(), BattleUIManager.BaseScene.SkillSlot.ActiveSkillIndex));
        Draw();
        Assert.Single(MyShots());
    }

    /// <summary>The arm gives way in the end, and the mouse has the string again.</summary>
    [Fact]
    public void One_that_goes_out_of_reach_gives_the_string_back()
    {
        SetOut();
        Connect();
        AwaitArrow();
        Say(Drawing, 6);
        lost!();
        Host.Until(() => MyShots().Count == 1, "the shot that nobody let go", 20);
        AwaitArrow();
        Host.Press("frameSlider");
        Host.Until(() => MyShots().Count == 2, "a shot by mouse");
    }

    [Fact]
    public void In_a_pause_and_outside_the_fight_it_is_not_heard()
    {
        Connect();
        Say(Drawing, 6);
        Say(LetGo);
        Say(UpperDown);
        SetOut();
        AwaitArrow();
        GamePause.I.OnPauseButton();
        Host.Run(2);
        Say(Drawing, 6);
        GamePause.I.OnResumeButton();
        Host.Run(20);
        Assert.Equal((SkillState.IDLE, 0), (Hand.Bow.GetCurState(), BattleUIManager.BaseScene.SkillSlot.ActiveSkillIndex));
    }

    /// <summary>Only Bluetooth that is switched off is asked for again.</summary>
    [Theory, InlineData("Bluetooth LE Not Enabled", true), InlineData("none", false)]
    public void Bluetooth_may_be_switched_on_later(string why, bool isAskedAgain)
    {
        (fault, DragonBone_RampartOfDusk.Bluetooth) = (why, this);
        new SceneObject("SmartBow").Add<TestSmartBowSDK>();
        Host.Run(10);
        fault = null;
        Host.Run(20);
        Assert.Equal(isAskedAgain ? ["start", "end", "start", "scan"] : ["start"], asked);
    }

    void IBluetoothLE.Initialize(Action ready, Action<string> failed)
    {
        asked.Add("start");
        Ports.Answer(() =>
        {
            if (fault is null) ready();
            else failed(fault);
        });
    }

    void IBluetoothLE.DeInitialize(Action done)
    {
        asked.Add("end");
        Ports.Answer(done);
    }

    void IBluetoothLE.ScanForPeripherals(Action<string, string> found)
    {
        asked.Add("scan");
        this.found = found;
    }

    void IBluetoothLE.StopScan() => found = null;

    void IBluetoothLE.ConnectToPeripheral(string id, Action<string, string> discovered, Action disconnected)
    {
        asked.Add(id);
        (this.discovered, lost) = (discovered, disconnected);
    }

    void IBluetoothLE.SubscribeCharacteristic(string id, string service, string characteristic, Action<byte[]> notified)
    {
        asked.Add($"{id} {service} {characteristic}");
        heard = notified;
    }

    /// <summary>Others in reach have similar names, and a bow shows what it has in any order.</summary>
    private void Connect()
    {
        DragonBone_RampartOfDusk.Bluetooth = this;
        new SceneObject("SmartBow").Add<TestSmartBowSDK>();
        Host.Run(3);
        foreach (var name in new[] { "dragonbone", "DragonBone2", "DragonBone" }) found!($"id of {name}", name);
        foreach (var one in characteristics)
        {
            Assert.Null(heard);
            discovered!("0000fff0-0000-1000-8000-00805f9b34fb", $"0000{one}-0000-1000-8000-00805f9b34fb");
            discovered("", "FF");
        }
        Assert.Equal(["start", "scan", "id of DragonBone", "id of DragonBone FFF0 FF03"], asked);
    }

    private void Say(string report, int times = 1)
    {
        for (var i = 0; i < times; i++) heard!(SmartBowCommon.HexStringToBytes(report));
    }

    private void AwaitArrow() => Host.Until(() => Hand.Bow.GetCurState() == SkillState.IDLE, "an arrow", 20);

    private void Draw()
    {
        var before = MyShots().Count;
        AwaitArrow();
        Say(Drawing, 6);
        Host.Until(() => Hand.Bow.GetCurState() == SkillState.MAX_ZOOM, "the full draw");
        Say(LetGo);
        Host.Until(() => MyShots().Count > before, "the shot", 2);
    }
}
