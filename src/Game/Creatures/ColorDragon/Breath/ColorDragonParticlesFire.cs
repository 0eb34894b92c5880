namespace Marrowvale.Game.Creatures.ColorDragon.Breath;

/// <summary>A fire that is a steady jet.</summary>
public class ColorDragonParticlesFire : ColorDragonFireBase;
