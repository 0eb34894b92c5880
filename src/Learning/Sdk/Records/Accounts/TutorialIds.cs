/*
 * Nests the tutorial enum in a static class, so callers write TutorialIds.TutorialId; the explicit
 * numbers keep each value fixed if members are reordered.
 */
namespace Brindle.Core.Entities;

/// <summary>The tutorials of the programming subject.</summary>
public static class TutorialIds
{
    public enum TutorialId
    {
        None = 0,
        BirdsEyeLevelOne = 1,
        BirdsEyePicture = 2,
        BirdsEyeHybrid = 3,
        BirdsEyeTurns = 4,
        BirdsEyeIndex = 5,
        BirdsEyeText = 6,
        DeleteButton = 7,
        TurnsHybrid = 8,
        SelectInConsole = 9,
    }
}
