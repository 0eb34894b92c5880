namespace Marrowvale.Game.Features;

/// <summary>One check of the content. It overrides whichever of the two <c>Do</c>s it needs.</summary>
public class ObjectTestBase
{
    protected const string TemplatesFolder = "Templates";
    private const string Lithuanian = "ąčęėįšųūžĄČĘĖĮŠŲŪŽ";
    private const string Latin = "aceeisuuzACEEISUUZ";

    public virtual void Do() { }

    public virtual void Do(bool fix) { }

    public static string FixName(string name) =>
        string.Concat(name.Select(letter => Lithuanian.IndexOf(letter) is >= 0 and var i ? Latin[i] : letter));

    /// <summary>The paths of the templates below a folder, its own first.</summary>
    public static List<string> GetListing(string folder) =>
        [.. Catalog.Paths<Template>(folder).OrderBy(path => path.Count('/'))];

    /// <summary>Those of the open scene, then those of every template.</summary>
    public static List<T> GetAllComponents<T>()
        where T : class =>
        [.. Stage.FindAll<T>(), .. TemplateRoots().SelectMany(root => root.GetAllBelow<T>(includeInactive: true))];

    protected static IEnumerable<Node> TemplateRoots() =>
        GetListing(TemplatesFolder).Select(path => Catalog.Load<Template>(path)?.Root).OfType<Node>();

    protected static void WarnIf(bool wrong, string message)
    {
        if (wrong)
        {
            EngineLog.Warning(message);
        }
    }

    protected static void Sum(string message) => EngineLog.Info("         ... " + message);
}
