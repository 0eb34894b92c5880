namespace Marrowvale.Game.Runtime;

/// <summary>Makes and reads object ids: the template's name, "%", and a suffix that sets the object apart.</summary>
public static class RegistratorNamesAndIds
{
    private const string CopyMark = "(Clone)";
    private const int AuthoredSuffixes = 100_000;
    private const int SkipAfterClash = 10;

    private static int m_GlobalId;

    /// <summary>The template's name.</summary>
    public static string TruncateId(string name) => Halves(name)[0];

    /// <summary>The suffix, or the whole name when it has none.</summary>
    public static string GetExtension(string name) => Halves(name)[^1];

    /// <summary>A new id for an object of this template, or of the same template as this id.</summary>
    public static string GenerateId(string name)
    {
        var template = TruncateId(name);
        var objects = RegisterManager.Find<AllObjectsRegistrator>();
        if (objects == null)
        {
            // No island is being played, so this is content being authored.
            return $"{template}%{Rng.Range(0, AuthoredSuffixes)}";
        }

        while (true)
        {
            var id = $"{template}%{EpochTime.GetTime()}_{m_GlobalId}";
            if (objects.GetObjectByKey(id) == null)
            {
                m_GlobalId++;
                return id;
            }

            m_GlobalId += SkipAfterClash;
        }
    }

    private static string[] Halves(string name) => name.Replace(CopyMark, "", StringComparison.Ordinal).Split('%', 2);
}
