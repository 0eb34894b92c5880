namespace Marrowvale.Game.Characters.Mounts;

/// <summary>A two-handed thing that brings a pose of its own.</summary>
public class AnimatingMount : BodyMount;
