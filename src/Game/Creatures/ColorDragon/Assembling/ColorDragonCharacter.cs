namespace Marrowvale.Game.Creatures;

/// <summary>The dragon that the child builds and paints, put together from its record whenever it is made or loaded.</summary>
public partial class ColorDragonCharacter : CharacterBase
{
    public const string Tag = "ColorDragon";
    public const string PartName = "Part";
    public const string ModelPath = "Scaler/Model";

    private const int DeepestNesting = 5;

    [Transient]
    public ColorDragonMicroSaveData? m_Data;

    /// <summary>Describes the parts in a complete kit.</summary>
    public static ColorDragonMicroSaveData BuildMicroSaveData(ColorComposition composition)
    {
        var parts = Array.FindAll(composition.GetAllBelow<DynamicObject>(), part => part.Node != composition.Node);
        var ids = Array.ConvertAll(parts, part => RegistratorNamesAndIds.TruncateId(part.Name));
        var paths = Array.ConvertAll(parts, PathInDragon);
        for (var pass = 0; pass < DeepestNesting; pass++)
        {
            foreach (var (holder, id) in ids.Index())
            {
                var place = $"{paths[holder]}/{PartName}";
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
        Node.LocalScale = Vec3.One;
        dragger?.SetFlip(false);
        WireBody(record);
        TakeVoice();
        Node.LocalScale = scale;
        dragger?.SetFlip(flipped);

        var colours = new Dictionary<int, int>();
        foreach (var (type, index) in record.Colors.Type.Zip(record.Colors.Index))
        {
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
        part.Name = PartName;
        part.SetParent(place, keepWorldPose: false);
        SceneObjectHelper.Identity(part);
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
                if (Node.Find(record.Paths[i]) is { } place && created.Add(record.Ids[i]))
                {
                    AddPart(record.Ids[i], place, record.DisplacementName?.ElementAtOrDefault(i));
                }
            }
        }
    }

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
        var look = GetAllBelow<ColorDragonCharDataSelector>().LastOrDefault();
        m_ParameterObject = look?.ReturnCharData() ?? m_ParameterObject;
        Run<CharacterSound>(voice => voice.SetPitch(look?.ReturnCharVoicePitch() ?? 1));
    }
}
