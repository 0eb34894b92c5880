/*
 * Turns a finished kit into a record and a record into a dragon. BuildMicroSaveData lists the
 * kit's parts with their ids, paths, marks and colours. ApplyState spawns the parts at those
 * paths, lets the components find and measure what was added, takes the voice, then paints the
 * dragon and merges its drawings. GetState hands the same record back. ColorDragonPart strips from
 * each spawned part what made it a thing of its own.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The dragon that the child builds and paints, put together from its record whenever it is made or loaded.</summary>
public class ColorDragonCharacter : CharacterBase
{
    public const string Tag = "ColorDragon";
    public const string PartName = "Part";
    public const string ModelPath = "Scaler/Model";

    /// <summary>
    /// Limits how many levels of parts within parts are resolved, both when paths are written and
    /// when parts are spawned, where a pass may add just one level.
    /// </summary>
    private const int DeepestNesting = 5;

    [Transient]
    public ColorDragonMicroSaveData? m_Data;

    /// <summary>Describes the parts in a complete kit.</summary>
    public static ColorDragonMicroSaveData BuildMicroSaveData(ColorComposition composition)
    {
        // The composition itself is left out, as it is the kit and not a part.
        var parts = Array.FindAll(composition.GetAllBelow<DynamicObject>(), part => part.Node != composition.Node);
        var ids = Array.ConvertAll(parts, part => RegistratorNamesAndIds.TruncateId(part.Name));
        var paths = Array.ConvertAll(parts, PathInDragon);
        for (var pass = 0; pass < DeepestNesting; pass++)
        {
            foreach (var (holder, id) in ids.Index())
            {
                var place = $"{paths[holder]}/{PartName}";
                // A path may still name its holder by id. With id Body at Scaler/Model, the path
                // Body/Neck becomes Scaler/Model/Part/Neck. The holder's own path may itself be
                // unresolved yet, hence the repeated passes.
                paths = Array.ConvertAll(paths, path => path.Replace(id, place));
            }
        }

        return new()
        {
            Ids = ids,
            Paths = paths,
            DisplacementName = Array.ConvertAll(parts, MarkOf),
            Colors = (ColorCompositionMicroSaaveData)composition.GetState()!,
        };
    }

    public override StateMicroSaveData? GetState() => m_Data;

    /// <summary>Builds the dragon; call it once.</summary>
    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not ColorDragonMicroSaveData record)
        {
            return;
        }

        m_Data = record;
        AddParts(record);
        var scale = Node.LocalScale;
        var dragger = Get<ColorDragonFlipDragger>();
        var flipped = dragger?.GetFlip() == true;
        // WireBody has components measure positions and depths, so the dragon stands unflipped at
        // scale 1 until they are done, and gets its own scale and side back afterwards.
        Node.LocalScale = Vec3.One;
        dragger?.SetFlip(false);
        WireBody(record);
        TakeVoice();
        Node.LocalScale = scale;
        dragger?.SetFlip(flipped);

        var colours = new Dictionary<int, int>();
        foreach (var (type, index) in record.Colors.Type.Zip(record.Colors.Index))
        {
            // A type listed twice takes its last index. Colorify adds to this copy and not to the
            // record.
            colours[type] = index;
        }

        Colorify(Node, colours);
        RunChildsObjectScope<DragonSvgMerge>(merge => merge.Merge());

        // Left to their first frame, the parts would undo what a bed or a pump asks of them before then.
        RunChildsObjectScope<AdvancedBehaviourOldWithInit>(part => part.OnFirstFrame());
    }

    private static string PathInDragon(DynamicObject part)
    {
        var path = part.GetSavePath().Replace("(", "").Replace(")", "").Replace("DragonComposition", ModelPath);
        var suffix = path.IndexOf('%');
        // Cuts from the first '%' up to the next slash: Body%7/Neck gives Body/Neck, and Body%7
        // gives Body.
        return suffix < 0 ? path : path[..suffix] + (path.IndexOf('/', suffix) is >= 0 and var end ? path[end..] : "");
    }

    private static string MarkOf(DynamicObject part)
    {
        if (part.Get<Snapper>() is not { } snapper)
        {
            Log.Error("HIDDEN. Color dragon BuildMicroSaveData snaper == null");
            return "";
        }

        if (snapper.GetSnapperHolder() is not { } holder)
        {
            Log.Error("HIDDEN. Color dragon BuildMicroSaveData sh == null", "Target", "name " + snapper.Name);
            return "";
        }

        return holder.GetSnapperHolderTransformName();
    }

    private static void AddPart(string id, Node place, string? markName)
    {
        if (TemplatesManager.Instance.GetTemplate(id)?.Spawn() is not { } part)
        {
            return;
        }

        StaticRunChilds<ColorDragonPart>(part, loose => loose.CleanParts());
        // Recorded paths look for this name, so parts that hang on this one are found only after
        // it is set.
        part.Name = PartName;
        part.SetParent(place, keepWorldPose: false);
        SceneObjectHelper.Identity(part);
        // Moves the part back by its mark's position so that the mark lands on the place: a mark
        // at (2, 1, 0) puts the part at (-2, -1, 0). Without a mark the part's own origin lies
        // there.
        part.LocalPosition = -(FindInObjectScope(part, markName)?.LocalPosition ?? Vec3.Zero);
    }

    /// <summary>A part whose place is not there yet waits for a later pass.</summary>
    private void AddParts(ColorDragonMicroSaveData record)
    {
        var created = new HashSet<string>();
        for (var pass = 0; pass < DeepestNesting; pass++)
        {
            for (var i = Math.Min(record.Ids.Length, record.Paths.Length) - 1; i >= 0; i--)
            {
                // Find comes first, so that an id counts as created only once its place exists.
                // Holders stand before what they hold and the loop runs backwards, so a nested
                // part often has to wait for the next pass. An id listed twice is spawned once.
                if (Node.Find(record.Paths[i]) is { } place && created.Add(record.Ids[i]))
                {
                    AddPart(record.Ids[i], place, record.DisplacementName?.ElementAtOrDefault(i));
                }
            }
        }
    }

    /// <summary>
    /// Needs the added parts, as these calls look up their nodes. The hands are moved before the
    /// flip dragger measures depths.
    /// </summary>
    private void WireBody(ColorDragonMicroSaveData record)
    {
        RunChildsObjectScope<ColorDragonHandsMount>(hands => hands.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonFlipDragger>(dragger => dragger.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonSelectificator>(tray => tray.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonBrushEffect>(coat => coat.PostCharacterCreate(record.Colors));
        RunChildsObjectScope<ColorDragonWetEffect>(wet => wet.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonPartsRoot>(markers => markers.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonAnimator>(animator => animator.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonBottom>(bottom => bottom.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonHeadControl>(head => head.PostCharacterCreate());
        RunChildsObjectScope<ColorDragonHint>(gauge => gauge.PostCharacterCreate());
        RunChildsObjectScope<BubblesEffect>(foam => foam.AutoFoundEntities());
    }

    private void TakeVoice()
    {
        // With several selectors the last one found decides; with none, the dragon keeps its
        // parameters and speaks at pitch 1.
        var look = GetAllBelow<ColorDragonCharDataSelector>().LastOrDefault();
        m_ParameterObject = look?.ReturnCharData() ?? m_ParameterObject;
        Run<CharacterSound>(voice => voice.SetPitch(look?.ReturnCharVoicePitch() ?? 1));
    }

    /// <summary>Paints every part at or below a node. Types that the table lacks are drawn at random and added to it.</summary>
    public static void Colorify(Node obj, IDictionary<int, int> colours)
    {
        foreach (var part in obj.GetAllBelow<DragonObjectType>())
        {
            var index = GetColorIndex(colours, part.GetObjectTypeInt());
            var main = DragonHouseManager.Instance.GetColor(CompositorObjectColorContainerType.DragonColor, index);
            part.RunChildsObjectScope<DragonSpriteConverter>(piece =>
                piece.SetColors(main, SecondColour(piece.GetSecColorType(), index, colours))
            );
            part.RunChildsObjectScope<ColorDragonAdvancedLineOnTransforms>(strip =>
                strip.SetColors(main, SecondColour(strip.GetSecColorType(), index, colours))
            );
        }
    }

    public static int GetColorIndex(IDictionary<int, int> colours, int type) =>
        colours.TryGetValue(type, out var index) ? index : colours[type] = GetInitialColor(type);

    /// <summary>
    /// A draw of 23 with 7 colours gives 2. The count must be above zero, as an integer remainder
    /// by zero throws.
    /// </summary>
    public static int GetInitialColor(int type) =>
        Rng.Range(0, 1_000_000) % DragonHouseManager.Instance.GetDragonsColorsCount();

    private static Rgba SecondColour(DragonViewType role, int ownIndex, IDictionary<int, int> colours)
    {
        const CompositorObjectColorContainerType Third = CompositorObjectColorContainerType.DragonColorAlternate2;
        // A role outside the four special ones names another part type, whose index is looked up
        // for the main palette, and drawn if it is missing.
        var (table, index) = role switch
        {
            DragonViewType.Undefined => (CompositorObjectColorContainerType.DragonColorAlternate, ownIndex),
            DragonViewType.Undefined2 => (Third, ownIndex),
            DragonViewType.Body3 => (Third, IndexOf(DragonViewType.Body)),
            DragonViewType.Neck3 => (Third, IndexOf(DragonViewType.Neck)),
            _ => (CompositorObjectColorContainerType.DragonColor, IndexOf(role)),
        };
        return DragonHouseManager.Instance.GetColor(table, index);

        int IndexOf(DragonViewType type) => GetColorIndex(colours, (int)type);
    }
}

/// <summary>What a colour dragon is made of. The lists run in parallel, with a part before those that it holds.</summary>
public class ColorDragonMicroSaveData : StateMicroSaveData
{
    /// <summary>The parts' templates.</summary>
    public string[] Ids = [];

    /// <summary>Where each hangs, from the dragon's root; every part on the way is named "Part".</summary>
    public string[] Paths = [];

    /// <summary>The mark in each part that is laid on its place.</summary>
    public string[] DisplacementName = [];
    /// <summary>
    /// Type and Index run in parallel: a part type and its palette index.
    /// </summary>
    public ColorCompositionMicroSaaveData Colors = new();
}

/// <summary>A part of the dragon kit, which stops being a thing of its own when it becomes part of a dragon.</summary>
public class ColorDragonPart : InteractableObject
{
    /// <summary>Bodies that only the kit needs.</summary>
    public Node? m_NeckColliders;

    /// <summary>
    /// AddPart calls this on the fresh part before hanging it in the dragon.
    /// </summary>
    public void CleanParts()
    {
        Strip<ObjectBottom>();
        RunChilds<DynamicObject>(movable => movable.Disable());
        Strip<DynamicObject>();
        Strip<BehaviourModelBase>(behaviour => behaviour is not VerletDynamicBehaviourModel);
        Strip<CompositorSnapper>();
        Strip<CompositorConnectionMarker>();
        Strip<CompositorSnapperHolderPhysicsCircle>();
        Strip<CompositorSnapperPhysicsCircle>();
        Strip<CompositorSnapperHolder>();
        m_NeckColliders.OrNull()?.Destroy();
    }

    private void Strip<T>(Func<T, bool>? only = null)
        where T : Component
    {
        foreach (var component in GetAllBelow<T>().Where(only ?? (_ => true)))
        {
            // Destroyed at once, so that the later steps of ApplyState do not meet these
            // components.
            component.DestroyNow();
        }
    }
}
