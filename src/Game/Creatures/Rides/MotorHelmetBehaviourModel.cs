namespace Marrowvale.Game.Creatures;

/// <summary>The states of the helmet with a propeller, which flies while somebody hangs from it.</summary>
public class MotorHelmetBehaviourModel : MotorRideBehaviourModel;
