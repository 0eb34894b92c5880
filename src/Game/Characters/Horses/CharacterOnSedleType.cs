namespace Marrowvale.Game.Characters;

/// <summary>A rider sits in the saddle.</summary>
public class CharacterOnSedleType : BoolDecisionType;
