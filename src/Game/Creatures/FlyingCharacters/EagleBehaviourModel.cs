namespace Marrowvale.Game.Creatures;

/// <summary>The states of the eagle.</summary>
public class EagleBehaviourModel : LeviathanInertionCharacterBehaviourModel;
