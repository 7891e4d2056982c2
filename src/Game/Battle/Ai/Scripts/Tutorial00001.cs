namespace Game.Battle;

/// <summary>The partner of the first battle. He does nothing by himself: the lesson alone decides what happens.</summary>
public sealed class Tutorial00001 : AIPvpBotBehavoiur;
