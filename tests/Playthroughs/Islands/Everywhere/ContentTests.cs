/*
 * Compares what the scenes, templates and services hold with what the code needs. ContentTour
 * hands each component it meets to FaultsOf, which gathers sentences about unset fields, clip
 * paths without a node, unknown sounds and unknown texts. The other tests match text keys in the
 * compiled code with the served ones, and unplaced components with the list of spare ones. Faults
 * are collected before anything is asserted, so one run shows them together.
 */
using System.Reflection;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class ContentTests
{
    /// <summary>
    /// Each entry excuses the faults whose sentence contains it. A class name with its dot covers
    /// all fields of that class, a full field name just that one, so a short entry can hide a new
    /// fault.
    /// </summary>
    private static readonly string[] Excused =
    [
        // Only the older reward cycle, which nothing starts, has an end panel.
        "BrindleRewardSystemMath.",
        // Each kind of tile has only the parts that its kind uses.
        "BrindleDragDropObject.",
        // A mouth is never tilted to pour.
        "MouthDrinker.m_RotatorTransform",
        // The server's list of games brings the keys of their descriptions.
        "SlideContent/Banner/Description",
        "SlideContent/Entry/Description",
    ];

    /// <summary>
    /// A field that code fills may be null in a scene, so FaultsOf passes over the fields found
    /// here.
    /// </summary>
    private readonly HashSet<(Module, int)> _setByCode = CompiledCode.FieldsSet();
    private readonly DataSoundManager _sounds = GameSounds.Asset();
    private readonly NullabilityInfoContext _nullability = new();

    [Fact]
    public void No_scene_or_template_lacks_a_reference_a_moved_part_a_sound_a_text_or_a_resource()
    {
        // A fault that turns up in several scenes is listed once, and the order stays the same
        // from run to run.
        var faults = new SortedSet<string>();
        var missed = new ContentTour(component => faults.UnionWith(FaultsOf(component))).Walk();
        faults.UnionWith(missed.Select(path => $"There is no resource {path}."));
        faults.RemoveWhere(fault => Excused.Any(fault.Contains));

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_services_have_every_text_that_the_learning_screens_name()
    {
        using var play = LearningPlaytest.SignedInOn(Worlds.Oakhollow);
        var served = BrindleDLLManager
            .GetInstance.dynamicJsonLangData!.SelectMany(section => section.Data!)
            .Select(entry => entry.Key!)
            .ToList();
        // A family is a key up to and including its first underscore: Quiz_Start_2 would give
        // Quiz_. The literal Quiz_Start_ would then pass as a stem of that key, while Quiz_Strat
        // would be reported.
        var families = served.Where(key => key.Contains('_')).Select(key => key[..(key.IndexOf('_') + 1)]).ToHashSet();

        // A key may be put together from a stem and a number or a name.
        var missing = CompiledCode
            .Literals()
            .Where(text => families.Any(text.StartsWith) && !served.Exists(key => key.StartsWith(text)))
            .Where(text => !IsGameText(text) && !IsEventName(text));

        // The query is lazy and runs here, so LanguageManager.Instance must still be there for
        // IsGameText.
        Assert.True(!missing.Any(), string.Join(' ', missing.Order()));
    }

    /// <summary>
    /// Works both ways: a component that falls out of use fails, and so does a spare one that is
    /// placed again.
    /// </summary>
    [Fact]
    public void Just_the_components_that_nothing_uses_are_spare() =>
        Assert.Equal(UnplacedCommand.Find(), UnplacedCommand.Spare());

    /// <summary>
    /// The manager answers an unknown key with three question marks and the key itself.
    /// </summary>
    private static bool IsGameText(string key) => LanguageManager.Instance.GetTextValue(key, out _) != "???" + key;

    private static bool IsEventName(string text) => text.EndsWith("_Clicked") || text.StartsWith("Learning_Time_");

    private IEnumerable<string> FaultsOf(Component component)
    {
        // Only fields declared as not nullable count, so an optional reference may stay empty.
        var unset = ContentTour
            .AuthoredFields(component.GetType())
            .Where(field => field.GetValue(component) is null && !_setByCode.Contains(CompiledCode.KeyOf(field)))
            .Where(field => _nullability.Create(field).ReadState == NullabilityState.NotNull)
            .Select(field => $"{component.GetType().Name}.{field.Name} is not set.");
        var unmoved = ((component as MotionPlayer)?.AllClips ?? []).SelectMany(clip =>
            clip.PathsMissingFrom(component.Node)
                .Select(path => $"{clip.Name} moves {path}, which {component.Node.Path} lacks.")
        );
        return [.. unset, .. unmoved, .. UnknownSounds(component), .. UnknownTexts(component)];
    }

    /// <summary>
    /// A field may hold one sound or a sequence of them; a field of another kind yields nothing.
    /// Names that end in _Null are passed over.
    /// </summary>
    private IEnumerable<string> UnknownSounds(Component component) =>
        ContentTour
            .AuthoredFields(component.GetType())
            .Select(field => field.GetValue(component))
            .SelectMany(value => value is SoundType one ? [one] : value as IEnumerable<SoundType> ?? [])
            .Select(sound => sound.m_SoundEnum)
            .Where(name => !name.EndsWith("_Null") && _sounds.GetCustomSound(name) is null)
            .Select(name => $"There is no sound {name}.");

    /// <summary>
    /// Without a LanguageManager no key can be looked up, so the text then goes unchecked.
    /// </summary>
    private static IEnumerable<string> UnknownTexts(Component component) =>
        component is LocalizedText { Key: var key } && LanguageManager.Instance != null && !IsGameText(key)
            ? [$"There is no text {key} for {component.Node.Path}."]
            : [];
}
