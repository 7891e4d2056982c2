namespace Game.Battle;

/// <summary>The bar of another rider of the party: how he fares, and what his arrows do.</summary>
public class UIAllyPlayerHPBar : UIRiderHPBar
{
    public DamageMeterView DamageMeter;
    public SceneObject Dimmedlayer, DeadObj, DisconnectObj, RevivalObj;

    /// <summary>Copied as often as hits are told at the same time.</summary>
    public Battle_AttackPointTexture attackPointViewer;

    /// <summary>From one of those to the next, away from the bar.</summary>
    private const float HitStep = 120;

    private readonly List<Battle_AttackPointTexture> hitTexList = [];

    public bool isConnect { get; private set; } = true;
    public bool isDead { get; private set; }

    public override void UpdateData(c_BattlePlayer player)
    {
        base.UpdateData(player);
        profile.SetEnemyProfileInfo(player.profile);
        // Most hits are told one after the other, and nothing is made while arrows fly.
        if (hitTexList.Count == 0) MakeHitLabel();
    }

    public override void AddHP(int health, int shield)
    {
        if (isConnect) base.AddHP(health, shield);
    }

    public override void AsyncHP(int health, int healthChange, int shield, int shieldChange)
    {
        if (!isConnect) return;
        if (health > 0 && isDead)
        {
            RevivalObj.Restart();
            ShowState(isDown: false);
        }
        base.AsyncHP(health, healthChange, shield, shieldChange);
        if (health < 1) SetDead();
    }

    public override void UpdateBuffData(c_BattleFiredBuff buff)
    {
        base.UpdateBuffData(buff);
        if (buff.isDead) SetDead();
    }

    public void SetDead()
    {
        RevivalObj.IsActive = false;
        ShowState(isDown: true);
    }

    /// <summary>For the rest of the battle.</summary>
    public void Disconnect()
    {
        isConnect = false;
        ShowState(isDown: false);
    }

    /// <summary>One of his arrows has struck the giant.</summary>
    public void OnHitPoint(HitPoint hitPoint, int combo, int damage)
    {
        var free = hitTexList.Find(label => !label.IsPlaying).OrNull() ?? MakeHitLabel();
        free.PlayAnimation(hitPoint, combo, damage);
    }

    private Battle_AttackPointTexture MakeHitLabel()
    {
        var made = attackPointViewer.Owner.Copy(attackPointViewer.Transform.Parent).Require<Battle_AttackPointTexture>();
        made.Transform.LocalPosition += Vec3.Right * (Math.Sign(made.Transform.LocalPosition.X) * HitStep * hitTexList.Count);
        made.Number.Prepare();
        hitTexList.Add(made);
        return made;
    }

    private void ShowState(bool isDown)
    {
        isDead = isDown && isConnect;
        (Dimmedlayer.IsActive, DeadObj.IsActive, DisconnectObj.IsActive) = (isDead || !isConnect, isDead, !isConnect);
    }
}
