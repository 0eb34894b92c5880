/*
 * Runs the stand on which a set of clothes is assembled, rated and packed, together with the
 * holder that carries its mannequin. StartCompositor plays a two-second opening and has the holder
 * fill gaps with ghosts; EndAnimation then switches the physics on, and StopCompositor switches it
 * off again. Real parts earn stars, and a set with all of them can be packed: CreateBox records it
 * in m_CreatingData, moves parts into an animated rig and finishes in FinalizationCreation. That
 * field doubles as the busy flag, so it must stay set until the box is delivered.
 */
using static Marrowvale.Game.Characters.ClothesViewType;
using Kind = Marrowvale.Game.Characters.ClothesViewType;

namespace Marrowvale.Game.Kits;

/// <summary>The mannequin's stand, on which a set of clothes is put together and coloured.</summary>
public class ClothesComposition : ColorComposition
{
    public const int AllStars = 4;
    /// <summary>
    /// The wait between starting the clip and destroying the parts, so it has to cover the length
    /// of the clip.
    /// </summary>
    public const float PackingSeconds = 3.6f;

    private const float OpeningSeconds = 2;
    private const float SecondsBeforePacking = 0.4f;
    private const string CreatingKey = "Creating";

    public ClothesCompositorSH m_Holder = null!;
    public Node? m_DisplaceTransform;

    /// <summary>Where the finished box is set down.</summary>
    public Node m_BoxPosition = null!;

    /// <summary>Its clip moves the box in "A", the clothes in "B" and the lid in "C/CC".</summary>
    public Node m_PackTransform = null!;

    private Compositor? m_FullCompositor;
    private AudioElement? m_LiftAudio;

    /// <summary>What has moved into the rig, and where it came from.</summary>
    private readonly Dictionary<Node, Node?> m_Parents = [];
    private string m_CreatingBoxName = "";
    private int m_CreatingBoxColorIndex;
    private ConstructableBoxMicroSaveData? m_CreatingData;

    public override void StartCompositor(Compositor c, Node parent)
    {
        // Stored before the ghosts are made below, because RecreatePart hands GetCompositor() to
        // each new ghost.
        m_FullCompositor = c;
        base.StartCompositor(c, parent);
        ResumeLiftAudio();
        StartRoutine(Start_Method());
        ResetRig();
        m_Holder.CreatePartsIfPossible();
    }

    public override void StopCompositor()
    {
        // An opening that is still under way would start the music of a closed station.
        StopAllRoutines();
        base.StopCompositor();
        ResumeLiftAudio();
        EndAnimation(downPosition: true);
    }

    public override void Colorify(Node obj) => ClothesColoring.ColorifyFromComposition(obj, m_Colors);

    /// <summary>
    /// Settles the stand at either end of its movement. False means that the opening is over: the
    /// compositor is told and physics inside is enabled. True means closed, with physics disabled.
    /// The bodies are refreshed after the switch so that they take up the new setting, and the lift
    /// sound pauses in both cases.
    /// </summary>
    public void EndAnimation(bool downPosition)
    {
        if (!downPosition)
        {
            m_FullCompositor?.StartCompositorEnd();
        }

        SetPhysicsInsideComposition(!downPosition);
        m_Holder.RunChilds<PhysicsBody>(body => body.Refresh());
        m_LiftAudio?.Pause(true);
    }

    /// <summary>One each for a real top, trousers, shoes and box.</summary>
    public int GetStars() =>
        GetAllBelow<ClothesObjectType>()
            .Count(part =>
                part
                    is {
                        // Ghosts earn nothing, nor do hats, faces, hands or scarves: a real top,
                        // trousers and box beside ghost shoes and a real hat give 3. Parts are
                        // counted rather than kinds, so IsCompleted relies on there being at most
                        // one real part of each.
                        m_Template: false,
                        m_Type: ClothesViewType.Body
                            or ClothesViewType.Legs
                            or ClothesViewType.Shoes
                            or ClothesViewType.Box
                    }
            );

    public bool IsCompleted() => GetStars() == AllStars;

    public Compositor? GetCompositor() => m_FullCompositor;

    private IEnumerator Start_Method()
    {
        yield return Wait.Seconds(OpeningSeconds);
        EndAnimation(downPosition: false);
    }

    /// <summary>
    /// The loop is created on the first call and reused afterwards; if none could be created, the
    /// call does nothing and the next one tries again.
    /// </summary>
    private void ResumeLiftAudio() =>
        (m_LiftAudio ??= SoundManager.Instance.CreateAudioLoop(CastleSounds.GateLoop, Node, inGame: false))?.Pause(
            false
        );

    /// <summary>Ends a packing that stopped when the floor was switched off.</summary>
    public override void OnActivate()
    {
        if (IsBusyCreating())
        {
            // Data that is still set means the routine never reached its end. The set was recorded
            // at the start of the packing, so the box can be finished without replaying the clip.
            this.AtEndOfFrame(() => FinalizationCreation(instant: true));
        }
    }

    /// <summary>A complete set is always saved as a box.</summary>
    public override void PreSave()
    {
        // Stopped before finishing, or the waiting routine could go on after the parts it works
        // with are gone.
        StopAllRoutines();
        if (!IsBusyCreating() && IsCompleted())
        {
            CreateData();
        }

        FinalizationCreation(instant: true);
    }

    public bool IsBusyCreating() => m_CreatingData is not null;

    public void CreateBox()
    {
        if (!IsBusyCreating())
        {
            StartRoutine(Create_Method());
        }
    }

    /// <summary>
    /// Takes a snapshot of the set and thereby marks the stand as busy. The box's own name and
    /// colour are kept apart from the contents, since Deliver needs them to build the box before
    /// filling it.
    /// </summary>
    public void CreateData()
    {
        (m_CreatingBoxName, m_CreatingBoxColorIndex) = (GetTemplateNameOfType(Kind.Box), ColourOf(Kind.Box));
        var set = new ConstructableClothesMicroSaveData();
        (set.BodyId, set.BodyColor, set.BodyModel) = Describe(Kind.Body);
        (set.LegsId, set.LegsColor, set.LegsModel) = Describe(Kind.Legs);
        (set.HandsId, set.HandsColor, set.HandsModel) = Describe(Kind.Hands);
        (set.ScarfId, set.ScarfColor, set.ScarfModel) = Describe(Kind.Scarf);
        (set.ShuesId, set.ShuesColor, set.ShoesModel) = Describe(Kind.Shoes);
        m_CreatingData = new()
        {
            Clothes = new()
            {
                HatName = GetTemplateNameOfType(Kind.Hat),
                HatColor = ColourOf(Kind.Hat),
                FaceName = GetTemplateNameOfType(Kind.Face),
                FaceColor = ColourOf(Kind.Face),
                ConstructableClothes = set,
            },
        };
    }

    public string GetTemplateNameOfType(Kind type) => PartOf(type)?.GetTemplateName() ?? "";

    /// <summary>
    /// -1 stands for a missing part, while the name lookup above uses an empty string. The id comes
    /// from the node's current name, so it must be read before MoveIntoRig changes that.
    /// </summary>
    public int GetTemplateIdOfType(Kind type) =>
        PartOf(type) is { } part ? ConstructableClothesManager.Instance.GetIdByObjectName(part.Node.Name) : -1;

    public ClothesColoringModel? GetModel(Kind type) => PartOf(type)?.GetColorModel();

    /// <summary>Exchanges the dressed mannequin for the gift box that is being made, if one is.</summary>
    public void FinalizationCreation(bool instant)
    {
        if (m_CreatingData is not { } contents)
        {
            return;
        }

        foreach (var packed in m_Parents.Keys)
        {
            SceneObjectHelper.SafeDestroyObject(packed, immediate: true);
        }

        m_Parents.Clear();
        Deliver(contents, instant);
        // Closes the station only if it is showing this stand. StopCompositorOwn is used because
        // the station's StopCompositor returns early while a packing is under way, which is still
        // the case here.
        if (m_FullCompositor is ClothesCompositor station && station.GetComposition() == this)
        {
            station.StopCompositorOwn();
        }

        // Comes after Deliver and the closing of the station; garments that were not moved into
        // the rig go with the mannequin.
        SceneObjectHelper.SafeDestroyObject(m_Holder.GetAnySnappedSnapper()?.Node, immediate: true);
        Node.EnableBodies(true, CreatingKey);
        m_CreatingData = null;
    }

    private IEnumerator Create_Method()
    {
        // Recorded before the first wait, so that a second CreateBox is refused and an interrupted
        // packing can still be finished.
        CreateData();
        yield return Wait.Seconds(SecondsBeforePacking);
        Node.EnableBodies(false, CreatingKey);
        foreach (var ghost in GetAllBelow<ClothesObjectType>().Where(part => part.m_Template))
        {
            ghost.Run<BehaviourModelBase>(model => model.CreatePlacementModel(PlacementStates.PostDrag));
        }

        RunChilds<DynamicObject>(part => part.Disable());
        LoadRig();
        m_PackTransform.Get<ClipPlayer>()!.Play();
        yield return Wait.Seconds(PackingSeconds);
        FinalizationCreation(instant: false);
    }

    private Node Arm(string name) => FindInObject(m_PackTransform, name)!;

    /// <summary>
    /// Stops the clip before resetting the arms, so that it cannot move them again. "CC" is not
    /// reset here; MoveLidIntoRig places it.
    /// </summary>
    private void ResetRig()
    {
        m_PackTransform.Get<ClipPlayer>()!.Stop();
        foreach (var name in (string[])["A", "B", "C"])
        {
            var arm = Arm(name);
            arm.LocalPosition = Vec3.Zero;
            arm.LocalAngles = Vec3.Zero;
            arm.LocalScale = Vec3.One;
        }
    }

    private void LoadRig()
    {
        m_Parents.Clear();
        foreach (var part in GetAllBelow<ClothesObjectType>())
        {
            if (part.m_Type == Kind.Body)
            {
                MoveIntoRig(part.Node, "B");
            }
            else if (part.m_Type == Kind.Box)
            {
                MoveIntoRig(part.Node, "A");
                MoveLidIntoRig(FindInObject(part.Node, "Top")!);
            }
        }
    }

    /// <summary>
    /// Hangs a part from the named arm. The tuple reads the old parent and position before it
    /// assigns anything, so m_Parents gets the parent from before the move.
    /// </summary>
    private void MoveIntoRig(Node part, string name)
    {
        var arm = Arm(name);
        (part.Name, m_Parents[part], arm.Position) = (name, part.Parent, part.Position);
        part.SetParent(arm);
    }

    /// <summary>
    /// Splits the lid's place over two nodes. With an unrotated, unscaled parent at (2, 0, 0) and
    /// the lid at (0, 1, 0) within it, "C" goes to (2, 0, 0) and "CC" to (0, 1, 0) below it, which
    /// puts the hinge at (2, 1, 0), on the lid.
    /// </summary>
    private void MoveLidIntoRig(Node top)
    {
        var hinge = Arm("CC");
        Arm("C").Position = top.Parent!.Position;
        hinge.LocalPosition = top.LocalPosition;
        m_Parents[top] = top.Parent;
        top.SetParent(hinge);
    }

    private void Deliver(ConstructableBoxMicroSaveData contents, bool instant)
    {
        var template = TemplatesManager.Instance.GetTemplate(m_CreatingBoxName)!;
        var box = ObjectInstanceCreator.StaticCreateObject(template, m_BoxPosition.Position, Quat.Identity, 1);
        foreach (var model in box.GetAll<BehaviourModelBase>())
        {
            model.CreatePlacementModel(PlacementStates.PostDrag);
            // An instant delivery also completes the placement at once, for the paths that cannot
            // wait for it to play out.
            if (instant)
            {
                model.InstantFinalization();
            }
        }

        StaticRun<ConstructableGiftVisualization>(box, paper => paper.SetColors(m_CreatingBoxColorIndex));
        StaticRunChilds<ConstructableBoxEnity>(box, gift => gift.SetData(contents));
    }

    /// <summary>
    /// Searches only the mannequin that is snapped on, and gives null if there is none. Ghosts are
    /// not filtered out, and of several matches the last one counts.
    /// </summary>
    private ClothesObjectType? PartOf(Kind type) =>
        m_Holder.GetAnySnappedSnapper()?.GetAllBelow<ClothesObjectType>().LastOrDefault(part => part.m_Type == type);

    private int ColourOf(Kind type) => GetColorIndex((int)type);

    private (int Id, int Colour, ClothesColoringModel? Model) Describe(Kind type) =>
        (GetTemplateIdOfType(type), ColourOf(type), GetModel(type));
}

/// <summary>Holds the mannequin, and keeps a ghost wherever it lacks a garment.</summary>
public class ClothesCompositorSH : SnapperHolder
{
    /// <summary>
    /// Face is not listed, so CreatePartsIfPossible adds no ghost for it.
    /// </summary>
    private static readonly ClothesViewType[] CreationOrder = [Body, Legs, Shoes, Hands, Scarf, Hat, Box];

    public ClothesComposition m_Composition = null!;

    /// <summary>The mannequin.</summary>
    public Template m_Source = null!;
    public Template? m_Template;

    public override void PostLoad()
    {
        base.PostLoad();
        CreatePartsIfPossible();
    }

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var free = base.GetFreeSpotIndex(snapper);
        return free == NoSpot && IsEmptyOrTemplateOnly() ? 0 : free;
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, false);
        CreatePartsIfPossible();
    }

    public override void Snap(Snapper snapper)
    {
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(true));
        // The old mannequin drops its parts before it is destroyed, because whatever still hangs
        // from it would be destroyed too.
        if (GetAnySnappedSnapper() is { } replaced)
        {
            ShipCompositorObjectBehaviourModel.DropAll(replaced.Node);
            SceneObjectHelper.SafeDestroyObject(replaced.Node);
        }

        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, true);
        snapper.Run<Clothes>(clothes => clothes.EnablePackedObject(false));
    }

    public void CreatePartsIfPossible()
    {
        // The mannequin has to exist before ghosts can be put on it. Kinds that are already there
        // are skipped, so this can be called repeatedly.
        this.EnsureWork(m_Source);
        Array.ForEach(CreationOrder, type => RecreatePart(null, type, check: true));
    }

    /// <summary>Puts a ghost on the mannequin.</summary>
    /// <param name="old">The part whose place it takes, if any.</param>
    /// <param name="type">Of the ghost.</param>
    /// <param name="check">Only if there is no part of that type yet.</param>
    public void RecreatePart(BehaviourModelBase? old, ClothesViewType type, bool check)
    {
        var isThere = check && Array.Exists(GetAllBelow<ClothesObjectType>(), part => part.m_Type == type);
        if (!isThere && ConstructableClothesManager.Instance.GetClothesTemplate(type) is { } template)
        {
            this.AddGhost(template, old, m_Composition.GetCompositor());
        }
    }

    public bool IsEmptyOrTemplateOnly() => this.HasOnlyGhosts<ShipObjectType>();

    public void RemoveTemplateParts() => this.DropGhosts<ShipObjectType>();
}
