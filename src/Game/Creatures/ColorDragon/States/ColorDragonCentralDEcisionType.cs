namespace Marrowvale.Game.Creatures;

/// <summary>Chooses a colour dragon's animations, just as any dragon's.</summary>
public class ColorDragonCentralDEcisionType : DragonCentralBehaviourDecisionType;
