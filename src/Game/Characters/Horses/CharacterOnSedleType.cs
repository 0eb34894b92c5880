namespace Marrowvale.Game.Characters.Horses;

/// <summary>A rider sits in the saddle.</summary>
public class CharacterOnSedleType : BoolDecisionType;
