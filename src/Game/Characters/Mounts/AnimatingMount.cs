namespace Marrowvale.Game.Characters;

/// <summary>A two-handed thing that brings a pose of its own.</summary>
public class AnimatingMount : BodyMount;
