namespace Marrowvale.Game.Creatures;

/// <summary>Marks the hub of a ground as gold sand, on which the Dragon falls asleep.</summary>
public class DragonSleepMarker : Component;
