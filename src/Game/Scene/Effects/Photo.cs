namespace Marrowvale.Game.Scene;

/// <summary>Marks an object as a photograph.</summary>
public class Photo : Component;
