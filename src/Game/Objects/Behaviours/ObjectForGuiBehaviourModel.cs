namespace Marrowvale.Game.Objects;

/// <summary>The states of a thing made for the tray, which are the standard ones.</summary>
public class ObjectForGuiBehaviourModel : StandardDynamicBehaviourModel;
