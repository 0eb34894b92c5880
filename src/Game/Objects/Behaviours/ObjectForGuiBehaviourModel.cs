namespace Marrowvale.Game.Objects.Behaviours;

/// <summary>The states of a thing made for the tray, which are the standard ones.</summary>
public class ObjectForGuiBehaviourModel : StandardDynamicBehaviourModel;
