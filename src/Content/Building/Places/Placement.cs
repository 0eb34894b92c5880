namespace Marrowvale.Content.Building;

/// <summary>One toy of an island's first state: where it is and how.</summary>
internal sealed class Placement(string id, Node marker, Floor? floor)
{
    private const float HoverDepth = 4;

    private readonly List<(Type Component, int Index, StateMicroSaveData Record)> _records = [];
    private Posture _posture;
    private Vec2 _shift;
    private Vec3? _loopOffset;
    private float? _angle;
    private string? _state;
    private string? _hat = Hats.OwnHatOf(RegistratorNamesAndIds.TruncateId(id));
    private (Placement Toy, string Part)? _holder;

    private enum Posture
    {
        Dropped,
        Hovering,
        Held,
    }

    /// <summary>The name of its node in the game.</summary>
    public string Id => id;

    private Node Model => Toys.Template(RegistratorNamesAndIds.TruncateId(id)).Root;

    /// <summary>The toy starts at another marker after all.</summary>
    public Placement At(Node other) => Set(() => marker = other);

    /// <summary>The toy stays at the marker and does not fall.</summary>
    public Placement Hovering() => Set(() => _posture = Posture.Hovering);

    /// <summary>The marker is a holder's spot, and the toy starts in it.</summary>
    public Placement Held() => Set(() => _posture = Posture.Held);

    /// <summary>Like <see cref="Held"/>, but on a hook: by a marker of its own, and turned as that marker says.</summary>
    public Placement HangingBy(string mark)
    {
        var loop = Model[mark];
        _loopOffset = (Vec3)(loop.LocalRotation * loop.LocalPosition).XY;
        return Held().Turned(loop.LocalAngles.Z);
    }

    /// <summary>Another toy starts in a spot of this one.</summary>
    public Placement Holding(Func<Toy> toy, string spot) => Holding(Toys.NameOf(toy), spot);

    /// <inheritdoc cref="Holding(Func{Toy}, string)"/>
    public Placement Holding(string toy, string spot, Action<Placement>? setUp = null) =>
        Hold(floor!.Island.FirstState.Add(toy, marker, floor), spot, setUp);

    /// <summary>A toy that belongs to this one starts in a spot of it: their ids end alike.</summary>
    public Placement HoldingItsOwn(Func<Toy> toy, string spot, Action<Placement>? setUp = null) =>
        Hold(
            floor!.Island.FirstState.Add(Toys.NameOf(toy), marker, floor, RegistratorNamesAndIds.GetExtension(id)),
            spot,
            setUp
        );

    /// <summary>The toy starts so many units from its marker.</summary>
    public Placement Shifted(float x, float y = 0) => Set(() => _shift = new(x, y));

    /// <summary>A person starts with this hat in place of their own; with none, bare-headed.</summary>
    public Placement WithHat(Func<Toy>? hat) => Set(() => _hat = hat is null ? null : Toys.NameOf(hat));

    public Placement Turned(float degrees) => Set(() => _angle = degrees);

    /// <summary>The toy starts in another state of its behaviour model than its ground or holder would give it.</summary>
    public Placement InState(string state) => Set(() => _state = state);

    /// <summary>The toy's first component of a type, or a later one, starts as if this record had been saved.</summary>
    public Placement With<T>(StateMicroSaveData record, int index = 0)
        where T : InteractableObject => Set(() => _records.Add((typeof(T), index, record)));

    /// <summary>Adds the toy to a document. The island must be in play, since the ground is asked.</summary>
    public void WriteTo(SaveData document)
    {
        var (entry, state) = _posture == Posture.Held ? InSpot() : OverGround();
        var angle = _angle ?? (_posture == Posture.Held ? 0 : Model.Get<DynamicObject>()!.GetIdleRotation().Z);
        entry.Id = id;
        entry.Rotation = new Vec3(0, 0, angle);
        entry.Scale = Vec3.One;
        document.DynamicObjects.Add(entry);

        var behaviour = new BehaviourModelBaseMicroSaveData { Model = _state ?? state };
        var states = _records
            .Prepend((Component: typeof(BehaviourModelBase), Index: 0, Record: behaviour))
            .GroupBy(record => ComponentOf(record.Component, record.Index))
            .Select(records => SaveModuleBase.Describe(records.Key, records.Last().Record));
        document.ObjectsStates.Add(new() { Id = id, States = [.. states] });
        if (_hat is not null)
        {
            new Placement($"{_hat}%{RegistratorNamesAndIds.GetExtension(id)}_hat", marker, floor).WriteOnHead(
                document,
                id
            );
        }
    }

    private Placement Hold(Placement toy, string spot, Action<Placement>? setUp)
    {
        toy.Held()._holder = (this, spot);
        setUp?.Invoke(toy);
        return this;
    }

    private void WriteOnHead(SaveData document, string wearer)
    {
        var path = $"({wearer})/{CharacterScelet.ChestPath}/Head 1/HatTrigger";
        document.DynamicObjects.Add(
            new()
            {
                Id = id,
                Path = path,
                Scale = Vec3.One,
            }
        );
        var worn = new BehaviourModelBaseMicroSaveData { Model = PlacementStates.IdleAfterMount };
        document.ObjectsStates.Add(
            new() { Id = id, States = [SaveModuleBase.Describe(ComponentOf(typeof(BehaviourModelBase)), worn)] }
        );
    }

    private (DynamicObjectSaveData, string) InSpot()
    {
        var path = _holder is var (toy, part) ? $"({toy.Id})/{toy.PathOf(part)}" : FirstState.PathOf(marker);
        var position = (Vec3)_shift - (_loopOffset ?? SeatOffset() ?? FootOffset(ObjectBottomType.Ground));
        return (new() { Path = path, Position = position }, PlacementStates.IdleAfterSnap);
    }

    /// <summary>Where the holder names a mark, such as a sitter's bottom, the toy rests on that and not on its foot.</summary>
    private Vec3? SeatOffset()
    {
        var spot = _holder is var (toy, part) ? toy.Model[toy.PathOf(part)] : marker;
        var seat = Array.Find(
            spot.GetAllAbove<SnapperHolder>(includeInactive: true),
            holder => holder.m_SnapTransforms.Contains(spot)
        );
        var bottom = Model.Subtree().Find(node => node.Name == seat?.GetSnapperHolderTransformName());
        return bottom == null ? null : Model.ToLocal(bottom.Position);
    }

    private (DynamicObjectSaveData, string) OverGround()
    {
        var start = marker.Position.XY + _shift;
        var landing = Land(start);
        var redirect = landing.Collider?.Get<GravityParentRedirect>();
        var state = PlacementStates.IdleGround;
        var foot = start.WithZ(landing.Zet - HoverDepth);
        if (_posture == Posture.Dropped)
        {
            if (landing.Collider == null)
            {
                throw new ContentException($"{id} has no ground below its marker {marker.Name}.");
            }
            if (landing.Collider.Get<GroundSubLayer>() is { } layer)
            {
                GroundSubLayerComponent.StaticCalcNextPlacementModelForLayer(layer, ref state);
            }
            foot = landing.Position2d.WithZ(landing.Zet);
        }

        var parent = redirect?.m_RedirectTransform ?? floor!.Things;
        var position = parent.ToLocal(foot - FootOffset(redirect?.m_BottomType ?? ObjectBottomType.Body));
        return (new() { Path = FirstState.PathOf(parent), Position = position }, state);
    }

    private GravityManager.GravityResult Land(Vec2 start)
    {
        // A marker that is drawn a hair below its shelf still means the shelf.
        if (ColliderQuery.At(start, GroundLayers.ReserveMask)?.Get<GravityUpReserve>()?.Tolerance is [var shelf])
        {
            start = shelf.NearestPoint(start);
        }
        var mask = Model.Get<SemiDynamicObject>()!.GetMask();
        var landing = GravityManager.Instance.GetInitialLandingPoint(start, mask, _posture == Posture.Hovering);
        if (landing.Collider != null)
        {
            GravityManager.CalcZet(landing);
        }
        return landing;
    }

    private Vec3 FootOffset(ObjectBottomType type) => Model.Get<ObjectBottom>()?.GetOffset(type).WithZ(0) ?? Vec3.Zero;

    private string PathOf(string part) =>
        (Model.Find(part) ?? Model.Subtree().Find(node => node.Name == part))?.Path[(Model.Path.Length + 1)..]
        ?? throw new ContentException($"{id} has no \"{part}\".");

    private InteractableObject ComponentOf(Type type, int index = 0) =>
        Model
            .GetAllBelow<InteractableObject>(includeInactive: true)
            .Where(type.IsInstanceOfType)
            .ElementAtOrDefault(index)
        ?? throw new ContentException($"{id} has no {type.Name} to give a state to.");

    private Placement Set(Action change)
    {
        change();
        return this;
    }
}
