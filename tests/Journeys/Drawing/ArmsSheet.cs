/*
 * Loads the arena, hangs a copy of the player's arms template under the main camera, attaches
 * armour and the bow to it, and then starts the pull. Figures.OpenMap has to run before the parts
 * are looked up, because Figures.Find searches with the map bundle that it leaves behind.
 */
namespace Journeys;

/// <summary>The player's own arms with the bow fully drawn, as he sees them on the meadow.</summary>
public sealed class ArmsSheet : Sheet
{
    public override IEnumerator Show()
    {
        GameManager.I.SetScene(SceneType.Pve, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, 50);
        camera.Transform.Position = new(0, 2.2f, 0);
        var arms = Figures.Find<Template>("scenebattle:HUD_HN_Arms").Copy(camera.Transform);
        (arms.Transform.LocalPosition, arms.Transform.LocalEuler) = (BattleConstants.PositionForHUDArm, BattleConstants.EulerForHUDArm);
        var hud = arms.Require<CharacterHUD>();
        // Places of other types than arms and body keep what the template gave them.
        foreach (var place in arms.AllBelow<PartsAttachment>())
            if (place.PartsType == CharacterPartsType.ARMS) place.Attach(Part("armorhn:HN_Arms01"));
            else if (place.PartsType == CharacterPartsType.BODY) place.Attach(Part("armorhn:HN_Chest02"));
        hud.Attach(Part("weapon01:Bow01"));
        yield return null;
        arms.Require<PlayerAnimationBow>().TriggerPull();
        yield return Wait.Seconds(1.5f);
    }

    private static CharacterPartsData Part(string name) => Figures.Find<Template>(name).Require<CharacterPartsData>();
}
