namespace Marrowvale.Game.Creatures;

/// <summary>A fire that is a steady jet.</summary>
public class ColorDragonParticlesFire : ColorDragonFireBase;
