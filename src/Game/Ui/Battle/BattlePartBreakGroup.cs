/*
 * Shows as many icons as the boss has breakable parts and turns them broken one after another.
 * ShowBrokenPartStatus opens the group and has UpdateDate set the number of icons;
 * SetBrokenPartsEffect then picks the first unbroken one and runs its BreakParts. IsBreak on each
 * PartImage remembers the progress, which UpdateDate leaves alone and RecoveryParts resets.
 */
namespace Game.Ui;

/// <summary>One icon for each part that can be broken off a boss.</summary>
public class BattlePartBreakGroup : Component
{
    public Transform partsBreakStatusGroup;
    public List<PartImage> partsList = [];
    /// <summary>Its picture is that of a broken part.</summary>
    [Filled] private Sprite PartsBroken;
    /// <summary>Whose parts they are.</summary>
    [Filled] private GameUITexture Face;

    public void ShowBrokenPartStatus(bool show)
    {
        partsBreakStatusGroup.Owner.IsActive = show;
        if (!show) return;
        if (Cache.Room.Enemy is { } boss && UIMonsterHPBar.FaceOf(boss.monsterId) is { } face) UIHelper.ShowImage(Face, face);
        UpdateDate();
    }

    public void UpdateDate()
    {
        // With 3 parts and 5 icons, 0 to 2 are on and 3 and 4 off; a missing list turns all off.
        var count = Cache.Room.BattleBreakablePartsList?.Count(part => part.iniPartsHP > 0) ?? 0;
        foreach (var (i, part) in partsList.Index()) part.partsBreakIconSprt.Owner.IsActive = i < count;
    }

    /// <summary>The pieces have arrived: the next whole icon breaks.</summary>
    public void SetBrokenPartsEffect()
    {
        // With the group out of the scene or no whole icon left, nothing happens.
        if (partsBreakStatusGroup.Owner.InScene
            && partsList.Find(part => part is { IsBreak: false } && part.partsBreakIconSprt.Owner.IsActive) is { } next)
            StartRoutine(next.BreakParts(PartsBroken.Picture));
    }

    [Filled]
    public sealed class PartImage
    {
        public Sprite partsBreakIconSprt;
        public SceneObject partsBreakFX;

        public bool IsBreak { get; private set; }

        public void RecoveryParts(string spriteName) => (IsBreak, partsBreakIconSprt.Picture) = (false, spriteName);

        public IEnumerator BreakParts(string spriteName)
        {
            // Set before the wait, so that another break within that second goes to the next icon.
            IsBreak = true;
            SoundController.I.playOneShot("Effect_Battle", "UI_Parts_Trail", 0);
            partsBreakFX.Restart();
            yield return Wait.Seconds(1);
            partsBreakFX.IsActive = false;
            partsBreakIconSprt.Picture = spriteName;
            SoundController.I.playOneShot("Effect_Battle", "UI_Parts_Break", 0);
        }
    }
}
