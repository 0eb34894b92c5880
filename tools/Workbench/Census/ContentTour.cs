using System.Reflection;

namespace Marrowvale.Workbench.Census;

/// <summary>Shows a visitor every component of every scene, island and template, and of the templates that they name.</summary>
internal sealed class ContentTour(Action<Component> visit)
{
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
        foreach (var path in Catalog.Paths<Template>())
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

    private void FollowFields(object owner) =>
        Array.ForEach(AuthoredFields(owner.GetType()), field => Follow(field.GetValue(owner)));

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
