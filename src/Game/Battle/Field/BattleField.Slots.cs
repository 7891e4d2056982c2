namespace Game.Battle;

/// <summary>The places of a team that rides side by side. Slots count from 1.</summary>
public sealed partial class BattleField
{
    /// <summary>Paces by which a rider swings out of the line while he changes his place.</summary>
    private const float TransferArc = 2;

    /// <summary>The allies' side; none on a field for one player.</summary>
    public SceneObject? MultiSlotHolder;
    public Vec3[] DefaultSlotPosition = [];
    /// <summary>Seconds of the way to another slot, and of one drift on the own.</summary>
    public float timeTakenDuringLerp_btwSlot = 5, timeTakenDuringLerp_onSlot = 1;
    /// <summary>Riders drift ahead of their slot and behind it: how many paces, and every how many seconds.</summary>
    public int PositionOffsetRange = 3, PositionOffsetChangeFrequency = 3;

    private readonly List<MultiSlotEachPlayerInfo> listSlotEachPlayerInfo = [];
    private double startTime;

    private sealed class MultiSlotEachPlayerInfo
    {
        public long PlayerID;
        public int CurrentSlotIndex_1based, PositionOffset;
        public required Transform PlayerTr;
        public bool IsMovingToOtherSlot;
    }

    /// <summary>Those whose slot this field has: the numbers come from the server.</summary>
    private IEnumerable<MultiSlotEachPlayerInfo> Seated => listSlotEachPlayerInfo.Where(player =>
        IsMultiPlay() && player.CurrentSlotIndex_1based >= 1 && player.CurrentSlotIndex_1based <= DefaultSlotPosition.Length);

    public bool IsMultiPlay() => MultiSlotHolder && DefaultSlotPosition.Length > 0;

    public Vec3 GetSlotPositionByOneBasedIndex(int slot) => DefaultSlotPosition[slot - 1];

    /// <param name="playerTr">For the player himself, that of <see cref="Agent"/>.</param>
    public void AddEachPlayerInfoToSlotList(long playerId, int slot, Transform playerTr)
    {
        listSlotEachPlayerInfo.Add(new() { PlayerID = playerId, CurrentSlotIndex_1based = slot, PlayerTr = playerTr });
        InitializePlayerPositionBySlotIndex();
    }

    public void RemoveEachPlayerInfoFromSlotList(long playerId)
    {
        if (Listed(playerId) is { } player) listSlotEachPlayerInfo.Remove(player);
    }

    /// <summary>He rides there at the next <see cref="UpdatePlayerPositionBySlotIndex"/>.</summary>
    public void SetMultiplayerSlotIndexByPlayerId(long playerId, int nextSlot) => Listed(playerId)?.CurrentSlotIndex_1based = nextSlot;

    /// <summary>Everybody stands on his slot at once.</summary>
    public void InitializePlayerPositionBySlotIndex()
    {
        foreach (var player in Seated) player.PlayerTr.LocalPosition = GetSlotPositionByOneBasedIndex(player.CurrentSlotIndex_1based);
    }

    /// <summary>Everybody rides to his slot, also who is there already.</summary>
    public void UpdatePlayerPositionBySlotIndex()
    {
        foreach (var player in Seated) StartRoutine(TransferEachPlayerLocation(player));
    }

    /// <summary>Draws in the order of the list: a recorded battle must draw the same numbers.</summary>
    public void UpdatePlayerPositionByPositionOffset()
    {
        if (GamePauseControl.IsPaused) return;
        foreach (var player in Seated)
        {
            player.PositionOffset = BRRandom.Random.Range(-PositionOffsetRange, PositionOffsetRange);
            StartRoutine(NaturalMultiPlayerMoveOnCurrentSlot(player));
        }
    }

    protected override void OnFrame()
    {
        if (cutScene || Clock.Since(startTime) <= PositionOffsetChangeFrequency) return;
        UpdatePlayerPositionByPositionOffset();
        startTime = Clock.Now;
    }

    private MultiSlotEachPlayerInfo? Listed(long playerId) => listSlotEachPlayerInfo.Find(player => player.PlayerID == playerId);

    private Vec3 GoalOf(MultiSlotEachPlayerInfo player) =>
        GetSlotPositionByOneBasedIndex(player.CurrentSlotIndex_1based) + Vec3.Forward * player.PositionOffset;

    /// <summary>Those bound for the outer slots swing out behind, the others ahead, so that they pass each other.</summary>
    private IEnumerator TransferEachPlayerLocation(MultiSlotEachPlayerInfo player)
    {
        player.IsMovingToOtherSlot = true;
        var (from, to, start) = (player.PlayerTr.LocalPosition, GoalOf(player), Clock.Now);
        var arc = player.CurrentSlotIndex_1based is 1 or 4 ? -TransferArc : TransferArc;
        while (player.PlayerTr)
        {
            var share = Clock.Since(start) / timeTakenDuringLerp_btwSlot;
            PlaceOnGround(player.PlayerTr, Vec3.Lerp(from, to, share) + Vec3.Forward * (arc * MathF.Sin(MathF.PI * share)));
            if (share >= 1) break;
            yield return null;
        }
        player.IsMovingToOtherSlot = false;
    }

    private IEnumerator NaturalMultiPlayerMoveOnCurrentSlot(MultiSlotEachPlayerInfo player)
    {
        var (from, to, start) = (player.PlayerTr.LocalPosition, GoalOf(player), Clock.Now);
        while (!player.IsMovingToOtherSlot && player.PlayerTr)
        {
            if (!GamePauseControl.IsPaused)
            {
                var share = Clock.Since(start) / timeTakenDuringLerp_onSlot;
                PlaceOnGround(player.PlayerTr, Vec3.Lerp(from, to, share));
                if (share >= 1) break;
            }
            yield return null;
        }
    }

    /// <summary>The ground decides over the height, and a cut scene over those whom it has borrowed.</summary>
    private void PlaceOnGround(Transform rider, Vec3 place)
    {
        if (rider == Agent.Transform || rider.Parent == MultiSlotHolder!.Transform)
            rider.LocalPosition = place with { Y = rider.LocalPosition.Y };
    }
}
