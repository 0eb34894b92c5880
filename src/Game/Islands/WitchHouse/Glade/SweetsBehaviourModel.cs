namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a sweet from the volcano.</summary>
public class SweetsBehaviourModel : StandardDynamicBehaviourModel;
