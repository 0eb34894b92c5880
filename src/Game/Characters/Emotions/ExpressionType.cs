namespace Marrowvale.Game.Characters;

/// <summary>What a face can show. The name up to an underscore is the mouth's clip; with an underscore it is silent.</summary>
public enum ExpressionType
{
    Neutral_NoSound = 0,
    Smile = 1,
    Open = 2,
    Eat = 3,
    Laugh = 4,
    Wow = 5,
    Mad = 6,
    Drink = 7,
    Talk = 8,
    Warcry = 9,
    Pleasure = 10,

    /// <summary>Whatever the character shows when nothing is happening.</summary>
    Default = 11,
    Mad_NoSound = 12,
    Fire = 13,
}
