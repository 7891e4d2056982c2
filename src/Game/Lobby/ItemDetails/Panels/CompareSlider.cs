namespace Game.Lobby;

/// <summary>One figure as a bar. Against another, the shorter one is drawn plain and the difference in colour.</summary>
public sealed class CompareSlider : Component
{
    public Slider _EqualGraph;
    public Slider? _LessGraph, _MoreGraph;

    /// <summary>For a figure that is shown by its inverse, as the field of view is by the zoom.</summary>
    public bool IsReversed;

    public void SetSlider(float own) => SetSlider(own, own);

    public void SetSlider(float compared, float own)
    {
        if (IsReversed) (compared, own) = (1 - compared, 1 - own);
        _EqualGraph.Value = Math.Min(compared, own);
        if (_LessGraph) (_LessGraph.Owner.IsActive, _LessGraph.Value) = (compared > own, compared);
        if (_MoreGraph) (_MoreGraph.Owner.IsActive, _MoreGraph.Value) = (compared < own, own);
    }
}
