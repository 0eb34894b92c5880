namespace Marrowvale.Game.Characters;

/// <summary>The colour tables of the clothes kit; the same index gives colours that go together.</summary>
public enum ConstructableClothesManagerColorType
{
    Main,
    Alt1,
    Alt2,
    Green,
    Lama,
    Snowman,
    Owl,
    LegsHandsHats2,
    Shoes2,
    SecondHatStarsBubbles,
    BoxBant2,
}
