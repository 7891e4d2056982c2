namespace Game.Battle;

/// <summary>Colours the monster and the sky by the phase that a long fight is in.</summary>
public sealed class SkyBoxPhaseCtrl : Component
{
    /// <summary>Of the sky and of the monster, one for each phase. A clear one leaves the monster as it is.</summary>
    public List<Colour> PhaseColors = [], MonsterColors = [];
    /// <summary>Seconds in which the sky changes.</summary>
    public float periodTime = 0.5f;

    private readonly ExclusiveRoutine blending = new();
    private Material? instMat;

    /// <summary>Of the sky.</summary>
    public int Phase { get; private set; }

    public static TheMonster? BossEnemy => PlayerManager.I.AnyEnemy?.Creature as TheMonster;

    /// <summary>A copy of the scene's sky that takes its place: the next battle finds the sky as it was made.</summary>
    public Material SkyMaterial => instMat ? instMat : instMat = Scenes.Active.Surroundings.Sky = new(Scenes.Active.Surroundings.Sky!);

    /// <exception cref="Orin2ClientException">The map has no colour for this phase.</exception>
    public void SetMonsterColorByPhase(int phase)
    {
        var colour = ColourOf(MonsterColors, phase);
        BossEnemy.OrNull()?.ChangePhaseColor(true, colour);
    }

    /// <inheritdoc cref="SetMonsterColorByPhase"/>
    public void SetSkyBoxColorByPhase(int phase)
    {
        TurnSky(phase);
        BgmUtil.PlayBattlePhaseBgm();
    }

    /// <summary>The fight is won: the sky clears as it was before, without a word.</summary>
    public void Calm()
    {
        if (Phase > 0) TurnSky(0);
    }

    private void TurnSky(int phase)
    {
        blending.Start(this, Blend(ColourOf(PhaseColors, phase)));
        Phase = phase;
    }

    private static Colour ColourOf(List<Colour> colours, int phase) => phase >= 0 && phase < colours.Count
        ? colours[phase]
        : throw new Orin2ClientException(
            Orin2ClientErrorCode.AISkyBoxPhaseOutOfIndexBoundary,
            $"Phase Index is out of boudary, ind={phase}, listlength={colours.Count}");

    private IEnumerator Blend(Colour to)
    {
        var from = SkyMaterial.Colour(ShaderPropertyIDs._Tint);
        for (float passed = 0; passed < periodTime;)
        {
            yield return null;
            passed += Clock.FrameTime;
            SkyMaterial.Set(ShaderPropertyIDs._Tint, Colour.Lerp(from, to, passed / periodTime));
        }
    }
}
