/*
 * Walks through the scenes and templates and gathers what is missing: references, nodes that a
 * clip moves, and resources. ContentTour hands each component to FaultsOf and returns the resource
 * paths it could not find. The faults are collected as sentences, so one run reports them all.
 */
using System.Reflection;
using Marrowvale.Workbench.Census;

namespace Marrowvale.Playthroughs.Everywhere;

public sealed class ContentTests
{
    /// <summary>
    /// Matched as parts of the fault text: an entry ending in a dot excuses all fields of that
    /// type, a longer one a single field.
    /// </summary>
    private static readonly string[] Excused =
    [
        // Only the older reward cycle, which nothing starts, has an end panel.
        "BrindleRewardSystemMath.",
        // Each kind of tile has only the parts that its kind uses.
        "BrindleDragDropObject.",
        // A mouth is never tilted to pour.
        "MouthDrinker.m_RotatorTransform",
    ];

    private readonly HashSet<(Module, int)> _setByCode = CompiledCode.FieldsSet();
    private readonly NullabilityInfoContext _nullability = new();

    [Fact]
    public void No_scene_or_template_lacks_a_reference_a_moved_part_or_a_resource()
    {
        // A set, so a fault met in several places is listed once.
        var faults = new SortedSet<string>();
        var missed = new ContentTour(component => faults.UnionWith(FaultsOf(component))).Walk();
        faults.UnionWith(missed.Select(path => $"There is no resource {path}."));
        faults.RemoveWhere(fault => Excused.Any(fault.Contains));

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_component_has_a_place_or_a_reason() =>
        Assert.Empty(UnplacedCommand.Find().Except(UnplacedCommand.Reasons().Keys));

    private IEnumerable<string> FaultsOf(Component component)
    {
        // A null field is a fault only if no code assigns it and its declared type does not allow
        // null.
        var unset = ContentTour
            .AuthoredFields(component.GetType())
            .Where(field => field.GetValue(component) is null && !_setByCode.Contains(CompiledCode.KeyOf(field)))
            .Where(field => _nullability.Create(field).ReadState == NullabilityState.NotNull)
            .Select(field => $"{component.GetType().Name}.{field.Name} is not set.");
        var unmoved = ((component as MotionPlayer)?.AllClips ?? []).SelectMany(clip =>
            clip.PathsMissingFrom(component.Node)
                .Select(path => $"{clip.Name} moves {path}, which {component.Node.Path} lacks.")
        );
        return unset.Concat(unmoved);
    }
}
