namespace Marrowvale.Game.Scene;

/// <summary>The older form of a table: texts by language, then by key.</summary>
public class LanguageData1
{
    public Dictionary<string, Dictionary<string, string>> Languages = [];
}
