namespace Marrowvale.Game.Creatures.FlyingCharacters;

/// <summary>The states of the eagle.</summary>
public class EagleBehaviourModel : LeviathanInertionCharacterBehaviourModel;
