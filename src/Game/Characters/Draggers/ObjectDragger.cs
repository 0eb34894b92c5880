namespace Marrowvale.Game.Characters.Draggers;

/// <summary>The base of the parts that make a creature react to the way it is dragged.</summary>
public class ObjectDragger : InteractableObject;
