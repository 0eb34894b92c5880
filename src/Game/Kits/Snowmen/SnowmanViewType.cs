namespace Marrowvale.Game.Kits;

/// <summary>The kinds of a snowman's parts, in the order of the station's tabs.</summary>
public enum SnowmanViewType
{
    Body = 0,
    Eyes = 1,
    Nose = 2,
    Mouth = 3,
    Hands = 4,
    HeadTop = 5,
    Other = 6,
}
