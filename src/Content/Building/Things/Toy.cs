namespace Marrowvale.Content.Building;

/// <summary>
/// Something that the child can pick up, as its template is being built. Its body, foot and width come from its
/// drawing, unless markers named "Touch" and "Foot" say otherwise.
/// </summary>
internal class Toy : Thing
{
    /// <summary>How much of its width a toy stands on.</summary>
    public const float FootShare = 0.8f;

    private const string SandMark = "InSand";

    public Toy(ArtPart art)
        : this(art, typeof(StandardDynamicBehaviourModel)) { }

    /// <param name="art">Its named parts become the root's children, at the same paths.</param>
    /// <param name="behaviour">Its table of states.</param>
    /// <param name="kind">A subclass of <see cref="DynamicObject"/>, if it needs one.</param>
    /// <param name="asMeshes">For toys that code recolours.</param>
    /// <param name="zStep">The depth between two layers of the drawing.</param>
    public Toy(
        ArtPart art,
        Type behaviour,
        Type? kind = null,
        bool asMeshes = false,
        float zStep = ArtPart.DefaultZStep
    )
        : base(new Node(art.Name), art, zStep, asMeshes)
    {
        Object = (DynamicObject)Root.Add(kind ?? typeof(DynamicObject));
        Object.m_ParameterObject = new DataDynamicObject();
        Behaviour = (BehaviourModelBase)Root.Add(behaviour);
        Depth = Add<DynamicPosition>();
        Bottom = Add<ObjectBottom>(Measure);
    }

    public DynamicObject Object { get; }
    public BehaviourModelBase Behaviour { get; }
    public DynamicPosition Depth { get; private set; }
    public ObjectBottom Bottom { get; private set; }

    /// <summary>Whether it gets a body that a finger can pick it up by.</summary>
    public bool IsTouchable { get; set; } = true;

    /// <summary>A toy with a table of states of its own.</summary>
    public static Toy Of<TBehaviour>(ArtPart art)
        where TBehaviour : BehaviourModelBase => new(art, typeof(TBehaviour));

    /// <summary>Gives it another kind of underside, which starts out with the same measures.</summary>
    public T UseBottom<T>()
        where T : ObjectBottom, new()
    {
        Bottom.DestroyNow();
        var bottom = Add<T>(Measure);
        Bottom = bottom;
        return bottom;
    }

    /// <summary>Gives it another kind of depth.</summary>
    public T UseDepth<T>()
        where T : DynamicPosition, new()
    {
        Depth.DestroyNow();
        var depth = Add<T>();
        Depth = depth;
        return depth;
    }

    /// <summary>The last step, which <see cref="Toys"/> takes: a body if it has none yet, and its thickness.</summary>
    public virtual Node Finish()
    {
        if (IsTouchable && !HasBody(PhysicsBodyType.Click))
        {
            AddTouchBodies();
        }
        TurnTouchShapes();
        foreach (var snapper in Root.GetAll<Snapper>())
        {
            snapper.m_ParameterObject ??= snapper.Parameters;
        }

        foreach (var holder in Root.GetAllBelow<SnapperHolder>(includeInactive: true))
        {
            holder.m_ParameterObject ??= holder.Parameters;
        }

        if (Root.Has<ObjectToGUIBase>() && !Root.Has<SelificatorBase>())
        {
            StillInTray();
        }
        if (Root.Find(SandMark) is { } pose)
        {
            Add(() => new GroundSubLayerComponent { m_Transform = pose });
        }

        // These come after all others, since saves count the components.
        Add<BeforeFeet>();
        if (Bottom.m_LyingDown != Vec2.Zero && !Root.Has<GroundSubLayerComponent>())
        {
            Add<LyingSubLayerComponent>();
        }

        // Parts behind the root take room from whatever stands behind the toy.
        var behind = Root.Subtree().Max(node => node.Position.Z) - Root.Position.Z;
        Depth.m_Distance = Thickness + behind;
        return Root;
    }

    protected virtual void AddTouchBodies() => AddBodies(PhysicsBodyType.Click);

    /// <summary>
    /// A toy that turns round with the way it is pulled, or leans as it rides, takes its touch shapes along.
    /// </summary>
    private void TurnTouchShapes()
    {
        if (Root.Get<FlipObjectDragger>()?.m_Model is not { } model || model == Root)
        {
            return;
        }
        var drawn = model.Find("Rotator") ?? model;
        foreach (var body in Root.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            if (body.m_BodyType == PhysicsBodyType.Click && body.m_Root == Root && !body.Node.IsWithin(model))
            {
                body.Node.SetParent(drawn);
            }
        }
    }

    /// <summary>The tray shows still pictures, so a toy that moves by itself has to stop there.</summary>
    private void StillInTray()
    {
        foreach (var player in Root.GetAllBelow<ClipPlayer>(includeInactive: true).Where(it => it.PlaysOnActivate))
        {
            Add(() => new AnimationBasedSelectificator { m_Animation = player });
        }
        var streams = Array.FindAll(
            Root.GetAllBelow<ParticleEmitter>(includeInactive: true),
            emitter => emitter is { Emitting: true, PlaysOnActivate: true }
        );
        if (streams.Length > 0)
        {
            Add(() => new ParticlesSelectificator { m_Systems = [.. streams] });
        }
    }

    private void Measure(ObjectBottom bottom)
    {
        var box = Art.Bounds;
        bottom.m_Center = new Vec2(box.Center.X, box.Bottom);
        bottom.m_Width = box.Width * FootShare;
        if (Art.Children.FirstOrDefault(part => part is { Name: "Foot", IsMarker: true }) is { } foot)
        {
            bottom.m_Center = foot.Position + (foot.Outline.Length > 0 ? foot.Bounds.Center : Vec2.Zero);
            bottom.m_Width = foot.Outline.Length > 0 ? foot.Bounds.Width : bottom.m_Width;
        }
        bottom.m_DrawnHeight = bottom.m_LeviathanHeight = box.Top - bottom.m_Center.Y;
    }
}
