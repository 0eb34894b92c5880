namespace Marrowvale.Game.Creatures;

/// <summary>The parts that a dragon is built from. Those after <see cref="Wings"/> only name second colours.</summary>
public enum DragonViewType
{
    Body = 0,
    Head = 1,
    Tail = 2,
    Leg = 3,
    Arm = 4,
    Neck = 5,
    Wings = 6,
    Undefined = 7,
    Undefined2 = 8,
    Body3 = 9,
    Neck3 = 10,
}
