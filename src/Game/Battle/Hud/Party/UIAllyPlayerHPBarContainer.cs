namespace Game.Battle;

/// <summary>The bars of the player's allies, in the order of the harm that they have done. News of anybody else is passed over.</summary>
public sealed class UIAllyPlayerHPBarContainer : Component
{
    private const float SlideSeconds = 0.2f;

    /// <summary>Where the bars stand, from the best; mirrored for the left hand, whose controls need the left edge.</summary>
    public Transform[] allyPlayerPos;

    private static bool IsLeftHanded => OptionInfo.I.LeftHandMode == 1;

    private readonly Dictionary<long, UIAllyPlayerHPBar> mAllyPlayerHpBar = [];
    private readonly Dictionary<UIAllyPlayerHPBar, (Vec3 From, Vec3 To, double Since)> slides = [];

    public UIAllyPlayerHPBar? BarOf(long playerId) => mAllyPlayerHpBar.GetValueOrDefault(playerId);

    /// <summary>Nothing happens when he has a bar, or all places are taken.</summary>
    public void AddPlayer(long playerId, c_BattlePlayer player)
    {
        if (mAllyPlayerHpBar.Count == allyPlayerPos.Length || mAllyPlayerHpBar.ContainsKey(playerId)) return;
        var bar = BattleUIManager.CreateComponent<UIAllyPlayerHPBar>(
            IsLeftHanded ? "Battle_RaidPlayer2_Left" : "Battle_RaidPlayer2", Transform)!;
        var place = bar.Transform.LocalPosition = allyPlayerPos[mAllyPlayerHpBar.Count].LocalPosition;
        (mAllyPlayerHpBar[playerId], slides[bar]) = (bar, (place, place, 0));
        bar.Init();
        bar.UpdateData(player);
    }

    /// <param name="playerId">Who has shot.</param>
    public void OnEnemyHitted(long playerId, c_BattleFiredSkill hit)
    {
        var combo = hit.hitPoint == HitPoint.WeakPoint ? Cache.Room.BattleWeakCombo.Find(row => row.userId == playerId)?.ComboCount : 0;
        BarOf(playerId).OrNull()?.OnHitPoint(hit.hitPoint, combo ?? 0, hit.damage);
    }

    public void AsyncHP(long playerId, int health, int healthChange, int shield, int shieldChange) =>
        BarOf(playerId).OrNull()?.AsyncHP(health, healthChange, shield, shieldChange);

    public void AddHp(long playerId, int health, int shield) => BarOf(playerId).OrNull()?.AddHP(health, shield);
    public void DisconnectPlayer(long playerId) => BarOf(playerId).OrNull()?.Disconnect();
    public void SetEmoticon(long playerId, int emoticonId) => BarOf(playerId).OrNull()?.EmoChat!.SetEmoticon(emoticonId);
    public void SetMessage(long playerId, int emoticonId) => SetEmoticon(playerId, emoticonId);

    public void OffAllEmoticon()
    {
        foreach (var bar in mAllyPlayerHpBar.Values) bar.EmoChat!.OffAll();
    }

    /// <param name="best">The most harm that anybody has done. While it is 0, no bar moves.</param>
    public void UpdateRanking(long best)
    {
        var ui = BattleUIManager.BaseScene;
        foreach (var (place, (id, bar)) in mAllyPlayerHpBar.OrderBy(ally => ui.GetDamageRank(ally.Key)).Index())
        {
            bar.DamageMeter.Show(ui.GetDamageRank(id) + 1, ui.GetDamageMeter(id), best);
            var goal = allyPlayerPos[place].LocalPosition;
            if (best != 0 && slides[bar].To != goal) slides[bar] = (bar.Transform.LocalPosition, goal, Clock.Now);
        }
    }

    protected override void OnCreated()
    {
        if (!IsLeftHanded) return;
        foreach (var place in allyPlayerPos) place.LocalPosition = place.LocalPosition with { X = -place.LocalPosition.X };
    }

    protected override void OnFrame()
    {
        foreach (var (bar, (from, to, since)) in slides)
            if (bar.Transform.LocalPosition != to)
                bar.Transform.LocalPosition =
                    Clock.Since(since) < SlideSeconds ? Vec3.Lerp(from, to, Clock.Since(since) / SlideSeconds) : to;
    }
}
