/*
 * Compares the year kept in the save with the current present year in PostLoad, and refills the
 * gaps once when they differ. ApplyState and GetState carry _year through the save. Spots are
 * matched to Presents.Days by position, and surplus entries on either side are ignored.
 */
namespace Marrowvale.Content.Features;

/// <summary>Each December, on the first visit, replaces the presents that were unpacked.</summary>
internal sealed class YearlyPresents : InteractableObject
{
    public Node[] Spots = [];

    private int _year;

    public override StateMicroSaveData GetState() => new IntMicroSaveData { ValueI = _year };

    public override void ApplyState(StateMicroSaveData data) => _year = ((IntMicroSaveData)data).ValueI;

    public override void PostLoad()
    {
        // From January to November it is still the last December's year.
        var year = Clock.Now.AddMonths(-11).Year;
        // In March the shifted date falls in April of the year before, in December in January of
        // the same year.
        if (_year == year)
        {
            return;
        }

        _year = year;
        var things = RegisterManager.Find<DynamicObjectsRegistrator>()!.GetObjectsArrayCopy();
        // Ids are cut down to names, so a present still in the game counts wherever it has been
        // moved.
        var names = things.Select(thing => RegistratorNamesAndIds.TruncateId(thing.GetId())).ToHashSet();
        foreach (var (day, spot) in Presents.Days.Zip(Spots).Where(place => !names.Contains(place.First.Present)))
        {
            var present = ObjectInstanceCreator.StaticCreateObject(
                Toys.Template(day.Present),
                spot.Position,
                Quat.Identity,
                1
            );
            present.SetParent(spot);
            present.Get<BehaviourModelBase>()!.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }
}
