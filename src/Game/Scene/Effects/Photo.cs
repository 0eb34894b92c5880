namespace Marrowvale.Game.Scene.Effects;

/// <summary>Marks an object as a photograph.</summary>
public class Photo : Component;
