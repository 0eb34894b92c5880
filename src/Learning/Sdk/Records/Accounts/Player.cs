/*
 * Holds one child's profile as plain public fields, with the id inherited from ADbObject.
 */
namespace Brindle.Core.Entities;

/// <summary>A child as the legacy service describes one.</summary>
public sealed class Player : ADbObject
{
    public string? subtopicId;
    public int avatarIndex;
    public string? avatarName;
    public string? UserId;
    public string? Nickname;
    public int Grade;
    public int Level;
    public Gender.GenderType Gender;
    public Subject.SubjectType Subject;
    public int sequenceOfCurrentSubtopic;
    /// <summary>
    /// Starts as an empty string, unlike subtopicId, which starts as null.
    /// </summary>
    public string currentSubtopicID = "";
    public string? playerDeviceLang;
    public List<TutorialIds.TutorialId>? TutorialIds;
}
