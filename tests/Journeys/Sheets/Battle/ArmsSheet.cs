namespace Journeys;

/// <summary>
/// The player's own arms, as he sees them on the meadow: at rest, drawing, fully drawn, shooting and with the next arrow.
/// </summary>
public class ArmsSheet : Sheet
{
    private const int Columns = 3;
    private const int FirstLayer = 8;

    /// <summary>Seconds since the draw began, and since the shot.</summary>
    protected virtual (float Pull, float Shot)[] Moments => [(0, 0), (0.35f, 0), (1.5f, 0), (1.5f, 0.03f), (1.5f, 0.12f), (1.5f, 0.8f)];

    protected virtual (string Arms, string Chest, string Bow) GearOf(int picture) => ("Arms01", "Chest02", "Bow02");

    public override IEnumerator Show()
    {
        GameManager.I.SetScene(SceneType.Pve, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        for (var i = 0; i < Moments.Length; i++) GameManager.I.StartRoutine(Play(Moments[i], i));
        yield return Wait.Seconds(Moments.Max(moment => moment.Pull + moment.Shot) + 0.5f);
    }

    /// <summary>All reach their moment together.</summary>
    private IEnumerator Play((float Pull, float Shot) moment, int index)
    {
        var (layer, gear) = (FirstLayer + index, GearOf(index));
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView, camera.Near, camera.CullMask) = (index == 0, 50, 0.05f, 1u | 1u << layer);
        camera.Viewport = new(index % Columns / (float)Columns, 0.5f - index / Columns * 0.5f, 1f / Columns, 0.5f);
        camera.Transform.Position = new(0, 2.2f, 0);
        var arms = Figures.Find<Template>("scenebattle:HUD_HN_Arms").Copy(camera.Transform);
        (arms.Transform.LocalPosition, arms.Transform.LocalEuler) = (BattleConstants.PositionForHUDArm, BattleConstants.EulerForHUDArm);
        CommonUtility.ChangeLayersRecursively(arms.Transform, layer);
        var hud = arms.Require<CharacterHUD>();
        foreach (var place in arms.AllBelow<PartsAttachment>())
            if (place.PartsType == CharacterPartsType.ARMS) place.Attach(Part("armorhn:HN_" + gear.Arms));
            else if (place.PartsType == CharacterPartsType.BODY) place.Attach(Part("armorhn:HN_" + gear.Chest));
        hud.Attach(Part("weapon01:" + gear.Bow));
        var arrow = new ArrowFactoryToInstall().Spawn("Arrow_Plain");
        hud.linkPointArrow.Link(arrow);
        if (arrow) CommonUtility.ChangeLayersRecursively(arrow, layer);
        yield return Wait.Seconds(0.4f + Moments.Max(other => other.Pull + other.Shot) - moment.Pull - moment.Shot);
        if (moment.Pull == 0) yield break;
        arms.Require<PlayerAnimationBow>().TriggerPull();
        yield return Wait.Seconds(moment.Pull);
        if (moment.Shot == 0) yield break;
        arms.Require<PlayerAnimationBow>().TriggerFire(false);
        if (arrow) arrow.Owner.IsActive = false;
    }

    private static CharacterPartsData Part(string name) => Figures.Find<Template>(name).Require<CharacterPartsData>();
}
