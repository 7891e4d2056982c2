namespace Game.Battle;

/// <summary>A stand that carries one figure outside battle.</summary>
public sealed class ModelHandler
{
    public const string LinkObjectName = "LinkPoint";

    private SceneObject? model;

    public ModelHandler(string tag) => LinkPoint = new SceneObject(LinkObjectName) { Tag = tag, IsActive = false };

    /// <summary>Hidden until it has a place.</summary>
    public SceneObject LinkPoint { get; }

    public void SetLinkPoint(Transform place)
    {
        LinkPoint.IsActive = true;
        var stand = LinkPoint.Transform;
        (stand.Position, stand.Rotation, stand.LocalScale) = (place.Position, place.Rotation, place.LocalScale);
    }

    public void SetModel(SceneObject figure)
    {
        model = figure;
        figure.Transform.MoveUnder(LinkPoint.Transform, false);
        SkeletalModel.InitializeTransform(figure.Transform);
    }

    public void UnLinkModel()
    {
        model = null;
        if (!LinkPoint) return;
        foreach (var child in LinkPoint.Transform.Children.ToArray()) child.Parent = null;
    }

    /// <summary>Only the player's own figure and mount answer a touch.</summary>
    public void PlayReaction()
    {
        if (model == ModelManager.I.MyVechicle?.SkeletalSceneObject) Trigger("StandReaction1");
        else if (model == ModelManager.I.MyCharacter?.SkeletalSceneObject) Trigger("StandReaction2");
    }

    public void PlayReactionEnd() => Trigger("Stand");

    private void Trigger(string name) => model.OrNull()?.Get<StateAnimator>().OrNull()?.SetTrigger(name);
}
