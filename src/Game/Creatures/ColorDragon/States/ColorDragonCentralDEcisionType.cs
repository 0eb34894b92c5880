namespace Marrowvale.Game.Creatures.ColorDragon.States;

/// <summary>Chooses a colour dragon's animations, just as any dragon's.</summary>
public class ColorDragonCentralDEcisionType : DragonCentralBehaviourDecisionType;
