namespace Marrowvale.Game.Characters;

/// <summary>The bubbles that rise from a foamy body.</summary>
public class BubblesController : ParticlesController;

/// <summary>The smell of a body covered in leaves.</summary>
public class SmellParticlesController : ParticlesController;

/// <summary>The stink of a body covered in fish.</summary>
public class StinkParticlesController : ParticlesController;

/// <summary>The drops that fall from a creamy body.</summary>
public class Cream1Controller : ParticlesController;
