/*
 * Groups the bodies for adding a player and for changing one, either a single setting or the
 * editable profile. They are plain fields without checks or links between them; the change bodies
 * name their player by id, which the creating body lacks.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>Adds a player to the account.</summary>
public sealed class BrindlePlayerCreateBody
{
    public string? nickname;
    public string? gender;
    public int grade;
    public string? subject;
    public string? avatar_name;
    public int avatar_index;
    /// <summary>
    /// Present only when a player is created; the update body has no level.
    /// </summary>
    public int level;
    public string? os_version;
    public string? language;
    public string? game;
    public string? device_id;
    public string? device_model;
    public string? time_zone;
    public string? sdk_version;
}

/// <summary>Changes a player's language.</summary>
public sealed class BrindleCurrPlayerLangChangeAPIBody
{
    public int id;
    public string? language;
}

/// <summary>Changes a player's subject.</summary>
public sealed class BrindlePlayerChangeSubjectAPIBody
{
    public int id;
    public string? subject;
}

/// <summary>Changes a player's current subtopic.</summary>
public sealed class BrindlePlayerChangeSubtopicAPIBody
{
    public int id;
    public string? subtopic_id;
}

/// <summary>Saves a player's interests.</summary>
public sealed class BrindlePlayerInterestAPIBody
{
    public int id;
    /// <summary>
    /// Null and an empty list are different values here, so the caller should choose between them
    /// on purpose.
    /// </summary>
    public List<int>? interests;
}

/// <summary>Edits a player.</summary>
public sealed class BrindlePlayerUpdateAPIBody
{
    public int id;
    public string? nickname;
    public string? gender;
    /// <summary>
    /// Left unset this is 0, with nothing to mark it as unchanged, so fill it even when only the
    /// nickname is edited.
    /// </summary>
    public int grade;
    public string? subject;
    public string? avatar_name;
    public int avatar_index;
}
