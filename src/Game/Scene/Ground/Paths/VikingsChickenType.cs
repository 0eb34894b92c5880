namespace Marrowvale.Game.Scene;

/// <summary>The kinds of bird that share a walking area.</summary>
public enum VikingsChickenType
{
    Chicken = 0,
    Goose = 1,
    Duck = 2,
    Undefined = 3,
    Owl = 4,
    Pheasant = 5,
    Parrot = 6,
}
