using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Playing;

/// <summary>
/// Compares what the saves held with what the next load brings: each thing, its floor, its parent and how it rests. It
/// comes before every prop that makes things.
/// </summary>
internal sealed class SaveWitness : InteractableObject
{
    // The tray takes its things in at the end of the first frame.
    private const int FramesToSettle = 3;

    /// <summary>In any other state a creature goes its own way as soon as it is loaded, with what it carries.</summary>
    private static readonly string[] AtRest =
    [
        PlacementStates.IdleGround,
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
        PlacementStates.IdleAfterSnap,
        PlacementStates.IdleAfterMount,
        PlacementStates.Selector,
    ];

    private Ledger _ledger = null!;
    private List<Thing>? _loaded;
    private int _framesLeft;

    private static string World => Game.Runtime.World.Instance.GetWorld();

    /// <summary>Gives every visit a witness; they share what was last saved.</summary>
    public static Action<Island> OnEveryVisit()
    {
        var ledger = new Ledger();
        return island => island.Managers.Add(() => new SaveWitness { _ledger = ledger });
    }

    public override void PostSave()
    {
        var things = FindThings();
        if (_loaded is { } loaded)
        {
            _loaded = null;
            Complain(
                "changed",
                from then in loaded
                let now = things.Find(thing => thing.Id == then.Id)
                where now is not null && now != then && then.IsAtRest && now.IsAtRest
                select $"{then} to {now}"
            );
        }
        _ledger.Islands[World] = things.FindAll(thing => !thing.Travels);
        _ledger.Travelling = things.FindAll(thing => thing.Travels);
    }

    public override void PostLoad()
    {
        var now = FindThings().ConvertAll(thing => thing.Id);

        // Of a first visit, only what came along is known.
        var here = _ledger.Islands.GetValueOrDefault(World);
        _loaded = [.. here ?? [], .. _ledger.Travelling];
        _framesLeft = FramesToSettle;
        var saved = _loaded.ConvertAll(thing => thing.Id);
        Complain("lost", saved.Except(now));
        Complain("added", here is null ? [] : now.Except(saved));
    }

    public override void OnFrame()
    {
        if (_framesLeft > 0 && --_framesLeft == 0)
        {
            // Only while the game saves is everything in its own place, even what lies behind a shut door.
            StateManager.Instance.OnFocus(false);
        }
    }

    private static void Complain(string what, IEnumerable<string> things)
    {
        var list = string.Join(", ", things);
        if (list.Length > 0)
        {
            EngineLog.Exception(new InvalidOperationException($"Saving and loading {what} [{list}]."));
        }
    }

    private static List<Thing> FindThings() =>
        [
            .. Stage
                .FindAll<DynamicObject>()
                .Where(thing => !thing.IsDoomed && thing.Name.Contains('%'))
                // What a stone uncovers is not meant to be kept.
                .Where(thing => !thing.Node.Has<StoneHoleTimer>())
                // A statue that is still in its block is part of the block.
                .Where(thing => thing.GetAbove<MultiSculpt>()?.m_ObjectInside != thing)
                .Select(Describe),
        ];

    private static Thing Describe(DynamicObject thing)
    {
        var travels = IsWithin(ProjectShareSaveManager.Instance) || IsWithin(StickerBookShareManager.Instance);
        int? floor = FloorsManager.Instance.GetFloorTransforms().Any(thing.Node.IsWithin)
            ? CameraControll.Instance.Floorer.GetFloorByPosition(thing.Node.Position)
            : null;

        // A heap closes up when it is loaded, so which of its spots a thing is in may change.
        var parent = thing.GetSavePath().TrimEnd([.. "_0123456789"]);
        // An oil station lets go of a dragon that is full, and the vault's doors put away what is behind them.
        var isAtRest =
            thing.GetAllAbove<DynamicObject>().All(carrier => AtRest.Contains(carrier.Node.State))
            && thing.GetAbove<OilStationSnapperHolder>() is null
            && thing.Node.WorldScale != Vec3.Zero;
        return new(thing.Name, parent, thing.Node.State, floor, travels, isAtRest);

        bool IsWithin(ProjectShareManagerBase? place) =>
            place.OrNull() is { } shared && thing.Node.IsWithin(shared.m_DestinationTransform);
    }

    /// <param name="Floor">None for what goes where the child goes, in the tray, on the ship or in a lift.</param>
    private sealed record Thing(string Id, string Parent, string State, int? Floor, bool Travels, bool IsAtRest)
    {
        public override string ToString() => $"{Id} \"{State}\" in {Parent} on floor {Floor}";
    }

    private sealed class Ledger
    {
        public Dictionary<string, List<Thing>> Islands { get; } = [];
        public List<Thing> Travelling { get; set; } = [];
    }
}
