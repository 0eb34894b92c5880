using System.Reflection;

namespace Marrowvale.Playing;

/// <summary>Shows a visitor every component of every scene and island, and of the templates that they hold.</summary>
/// <param name="visit">Is shown each component once.</param>
/// <param name="loneToys">Whether to show the toys, too, that no scene has or can make.</param>
internal sealed class ContentTour(Action<Component> visit, bool loneToys = true)
{
    private const string ToyFolder = "Templates/";

    /// <summary>The fields whose texts name toys that are made. Most others name what is taken.</summary>
    private static readonly string[] NamesOfMade =
    [
        nameof(ConstructableBoxEnity.m_MainObject),
        nameof(MagicAnimalManager.m_CharacterTypes),
    ];

    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);

    /// <returns>The paths of the resources that were asked for on the way and are not there.</returns>
    public string[] Walk()
    {
        var missed = new SortedSet<string>();
        using var play = LearningPlaytest.SignedInOn(Worlds.Oakhollow);
        Catalog.Missed.Add(path => missed.Add(path));
        Stage.SceneLoaded.Add(_ => VisitStage());
        VisitStage();
        foreach (var island in Island.Known.Keys.Except([PracticeIsland.World, PracticeIsland.Twin]).ToList())
        {
            play.Visit(island);
            VisitStage();
        }
        foreach (var path in Catalog.Paths<Template>().Where(path => loneToys || !path.StartsWith(ToyFolder)))
        {
            Follow(Catalog.Load<Template>(path));
        }

        // The splash screen is gone by the time that anyone plays.
        play.StartCold();
        VisitStage();
        play.RunThroughStartUp();
        play.OpenSamples();
        VisitStage();
        return [.. missed];
    }

    public static FieldInfo[] AuthoredFields(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);

    /// <summary>Pictures, clips and sounds hold no templates, but the game's own parameter assets may.</summary>
    private static bool IsEngineAsset(object value) =>
        value is Asset and not Template && value.GetType().Assembly == typeof(Asset).Assembly;

    private void VisitStage() => Array.ForEach(Stage.Roots, VisitTree);

    private void VisitTree(Node root)
    {
        foreach (var component in root.GetAllBelow<Component>(includeInactive: true).Where(_seen.Add))
        {
            visit(component);
            FollowFields(component);
        }
    }

    private void FollowFields(object owner)
    {
        foreach (var field in AuthoredFields(owner.GetType()))
        {
            var value = field.GetValue(owner);
            Follow(value);
            if (NamesOfMade.Contains(field.Name))
            {
                var names = value is string name ? [name] : value as IEnumerable<string> ?? [];
                names.Where(made => made != "").ToList().ForEach(made => Follow(Toys.Template(made)));
            }
        }
    }

    private void Follow(object? value)
    {
        if (value is null or string or ValueType or Entity || IsEngineAsset(value) || !_seen.Add(value))
        {
            return;
        }
        switch (value)
        {
            case Template template:
                VisitTree(template.Root);
                break;
            case IEnumerable many:
                many.Cast<object>().ToList().ForEach(Follow);
                break;
            default:
                FollowFields(value);
                break;
        }
    }
}
