/*
 * Dresses people in outfits, hats, trinkets and handhelds and pictures them. List goes through the
 * catalog and gives each thing to somebody, while Unlisted takes the person and the things from
 * the name. Both end in Show, which spawns the person, sets up the camera, has PutOn add the
 * things one by one and widens the view at the end.
 */
namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"wearing:THING" shows somebody with an outfit or a mount on, and "wearing:PERSON+THING+THING" says who.</summary>
internal sealed class WardrobeTargets : ITargetSource
{
    private const string Prefix = "wearing:";

    private static readonly Vec3 AboveTheIsland = new(0, 200);
    /// <summary>
    /// The type names double as folder names under "Templates", so renaming one of these types also
    /// changes where its things are looked for.
    /// </summary>
    private static readonly string[] Boxes = [nameof(Outfits), nameof(Hats), nameof(Trinkets), nameof(Handhelds)];

    public IEnumerable<Target> List()
    {
        var people = NamesIn(nameof(People));
        string[] models = [.. people.Where(name => !name.StartsWith("Giant", StringComparison.Ordinal))];
        // People take turns: with 5 models, the thing at index 7 of a box goes to the model at
        // index 2.
        return Boxes.SelectMany(box =>
            NamesIn(box)
                .Select(
                    (thing, i) => new Target($"{Prefix}{box}/{thing}", () => Show(models[i % models.Length], thing))
                )
        );
    }

    /// <summary>
    /// Needs a person and at least one thing; "wearing:A+B+C" puts B and C on A.
    /// </summary>
    public IEnumerable<Target> Unlisted(string name) =>
        name.StartsWith(Prefix, StringComparison.Ordinal) && name[Prefix.Length..].Split('+') is [var who, _, ..] names
            ? [new Target(name, () => Show(who, names[1..]))]
            : [];

    private static IEnumerable<string> NamesIn(string box) =>
        Catalog.Paths<Template>($"Templates/{box}").Select(Catalog.NameOf);

    private static Staging Show(string who, params string[] things)
    {
        var play = Playtest.OnPractice();
        var person = Toys.Template(who).Spawn(AboveTheIsland, Quat.Identity);
        play.Step(2);
        person.Get<BehaviourModelBase>()!.CreatePlacementModel(PlacementStates.IdleGround);

        // People move only while a camera sees them.
        var staging = Staging.Framed(play, person);
        foreach (var thing in things)
        {
            PutOn(person, thing);
        }

        play.Run(0.8f);
        person.Get<CharacterEyes>()?.SetAnimationState(CharacterEyesState.Opened);
        // The frame was measured before anything was put on, so it is widened now to take in hats,
        // mounts and whatever else reaches beyond it.
        staging.Widen();
        return staging;
    }

    private static void PutOn(Node person, string thing)
    {
        // A name that is an outfit is applied as clothes data; any other name is created as an
        // object and mounted.
        if (Enum.TryParse<Outfit>(thing, out var outfit))
        {
            person
                .Get<CharacterClothes>()
                ?.ApplyClothes(new CharacterClothesMicroSaveData((int)outfit), onGamePlay: false);
            return;
        }

        var mount = ObjectInstanceCreator
            .StaticCreateObject(Toys.Template(thing), person.Position, Quat.Identity, 1)
            .Get<Mount>();
        // Takes the last place that is still free and accepts the thing, so several things land in
        // different places. Without such a place nothing is mounted.
        person
            .GetAllBelow<CharacterTrigger>()
            .LastOrDefault(place => place.GetMounted() == null && place.CanMount(mount))
            ?.FastMount(mount!);
    }
}
