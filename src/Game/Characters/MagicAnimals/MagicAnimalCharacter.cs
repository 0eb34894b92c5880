/*
 * Builds a changed character from a record. ApplyState unpacks the record and passes it to
 * ApplyHeadMagic, which clears the last build, copies the parts of the named head, grows the
 * sprouts, sets the colours and, outside templates, merges the meshes. The merge has to come last,
 * since it bakes in the colours of the materials and destroys the separate views. Copied parts and
 * sprouts go through Own into m_Ct, the list that Clear destroys. The record stays in m_Data, from
 * which GetState saves.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Somebody whom a potion has changed: a coloured animal with sprouts, which has kept its own face and voice.</summary>
public class MagicAnimalCharacter : CharacterBase
{
    public const string HeadsFolder = "CharactersHeads";

    private const string CentreMark = "HeadCenterTopMark";
    private const float VoicePitch = 1.85f;
    private const float GlassesScale = 1.3f;

    public Node m_HeadTransform = null!;

    /// <summary>Where the centre mark of the head comes to lie.</summary>
    public Node m_AnimalHeadCenterTransform = null!;
    public MeshView[] m_BodyRenderers = [];
    public MeshView[] m_ShadowRenderers = [];
    public MeshView[] m_LightingRenderers = [];
    public Node[] m_OptimizeMerge = [];

    /// <summary>Receives the merged mesh.</summary>
    public MeshView m_OptimizeMeshFilter = null!;

    /// <summary>Whether <see cref="m_OptimizeMergeMoving"/> is merged as well.</summary>
    public bool m_OptimizeMeshFilterFlag;
    public Node[] m_OptimizeMergeMoving = [];

    /// <summary>All that was built for the current record.</summary>
    private readonly List<Node> m_Ct = [];
    /// <summary>
    /// Handed by ref to SharedTint.Apply, which can therefore replace them, and let go in
    /// OnTearDown.
    /// </summary>
    private Material? m_BodyMaterial;
    private Material? m_ShadowMaterial;
    private Material? m_LightMaterial;
    private MagicAnimalMicroSaveData? m_Data;

    private static MagicAnimalManager Tables => MagicAnimalManager.Instance;

    public override void OnCreate()
    {
        base.OnCreate();
        Run<CharacterSound>(voice => voice.SetPitch(VoicePitch));
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        m_BodyMaterial = m_ShadowMaterial = m_LightMaterial = null;
    }

    public override void ResetState()
    {
        base.ResetState();
        Clear();
    }

    public override StateMicroSaveData? GetState()
    {
        // Clothes are packed just before the record is handed out, the counterpart of
        // UnpackClothes in ApplyState. Without an applied record the result is null.
        m_Data?.PackClothes();
        return m_Data;
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        // State of another kind is ignored and leaves the character as it is.
        if (data is MagicAnimalMicroSaveData record)
        {
            record.UnpackClothes();
            ApplyHeadMagic(record);
        }
    }

    public MagicAnimalMicroSaveData? GetData() => m_Data;

    public void ApplyHeadMagic(MagicAnimalMicroSaveData record)
    {
        // The record is kept by reference, so GetData and GetState hand back this same object.
        m_Data = record;
        Clear();
        // A missing template, or one without a CharacterHead, only costs the head: sprouts and
        // colours still follow.
        if (Catalog.Load<Template>($"{HeadsFolder}/{record.HeadName}")?.Get<CharacterHead>() is { } head)
        {
            BuildHead(head);
        }
        else
        {
            Log.Warning($"{Name} has no head named {record.HeadName}");
        }

        Grow(SproutType.Back, record.Wing);
        Grow(SproutType.Head, record.Head);
        Grow(SproutType.Tail, record.Tail);
        Grow(SproutType.Ear, record.Ear);

        var colour = record.Color;
        SetBodyColors(Tables.GetBodyColor(colour), Tables.GetBodyShadowColor(colour), Tables.GetBodyLightColor(colour));
        RunChildsObjectScope<MagicAnimalSprout>(place =>
            place.SetColors(Tables.GetSproutColor(colour), Tables.GetSproutLightColor(colour))
        );
        // A template keeps its separate views, which Optimize would destroy.
        if (!IsTemplatePart)
        {
            Optimize();
        }
    }

    public void Clear()
    {
        // At once, since the parts that replace them have the same names, and names are save paths.
        m_Ct.ForEach(part => SceneObjectHelper.SafeDestroyObject(part, immediate: true));
        m_Ct.Clear();
        // Eyes and emotions were given nodes and players from the parts just destroyed, and the
        // parameters came from the old head, so all three are let go until BuildHead sets them
        // again.
        Run<CharacterEyes>(eyes => eyes.SetEyes(null));
        Run<CharacterBase>(character => character.SetParameters(null));
        Run<CharacterEmotions>(emotions => emotions.SetAnimation(null));
    }

    public void SetBodyColors(Rgba body, Rgba shadow, Rgba light)
    {
        SharedTint.Apply(m_BodyRenderers, ref m_BodyMaterial, body);
        SharedTint.Apply(m_ShadowRenderers, ref m_ShadowMaterial, shadow);
        SharedTint.Apply(m_LightingRenderers, ref m_LightMaterial, light);
    }

    private void BuildHead(CharacterHead head)
    {
        // The size of the mark gives the scale for the whole head, or 1 if the head has no mark.
        var scale = head.Node.Find(CentreMark)?.LocalScale.X ?? 1;
        var shift = Vec3.Zero;
        // The local function reads shift anew at each call: the mark is copied with no shift, and
        // the parts after it with the one worked out from the mark.
        Node? Copy(string part) => Own(head.CopyTransforms(m_HeadTransform, part, shift, scale));

        if (Copy(CentreMark) is { } mark)
        {
            // If the centre lies at (2, 5) and the copied mark at (1.5, 4), the other parts move
            // by (0.5, 1). Z is set to 0 so that the shift does not change their depth. Without a
            // mark the shift stays zero.
            shift = (m_AnimalHeadCenterTransform.Position - mark.Position).WithZ(0);
        }

        Copy("AnimalHead");
        StaticRunChildsObjectScope<CharacterFaceTrigger>(Copy("FaceTrigger"), face => face.SetMulScale(GlassesScale));
        Copy("EyesMarkers");
        // A head without this part gives null, which leaves the character with no eyes set, as
        // after Clear.
        var frames = Copy("Eyes");
        Run<CharacterEyes>(eyes => eyes.SetEyes(frames));
        Run<CharacterBase>(character => character.SetParameters(head.m_Parameters));
        if (Copy("Mouth") is { } mouth)
        {
            TakeMouth(mouth);
        }
    }

    private void TakeMouth(Node mouth)
    {
        // A head with expressions of its own kind brings them along on its mouth.
        if (mouth.Get<CharacterEmotions>() is { } brought)
        {
            // The character's own emotions go before the copy arrives, so that SetAnimation below
            // reaches the copy and not the old component.
            Run<CharacterEmotions>(own => own.DestroyNow());
            Node.AddCopyOf(brought);
            brought.DestroyNow();
        }

        // Of several players below the mouth the last is taken, and with none the emotions get
        // null.
        var player = mouth.GetAllBelow<ClipPlayer>(includeInactive: true).LastOrDefault();
        Run<CharacterEmotions>(emotions => emotions.SetAnimation(player));
        mouth.GetBelow<MouthEater>(includeInactive: true)?.SetAsMagicMouth();
    }

    private void Grow(SproutType type, int index) =>
        RunChildsObjectScope<MagicAnimalSprout>(place =>
        {
            // Each place of the type gets a sprout of the same index, so two ear places both grow
            // the one that record.Ear names.
            if (place.GetSproutType() == type)
            {
                Own(place.CreateSprout(index));
            }
        });

    private Node? Own(Node? part)
    {
        // A part that could not be made passes through as null and stays out of the list, so
        // callers can wrap a copy without a check.
        if (part != null)
        {
            m_Ct.Add(part);
        }

        return part;
    }

    // The parts that never move against each other become one mesh, with their colours baked in.

    public void Optimize()
    {
        // The sort reads in all the views before the loop gets its first, so destroying them
        // inside the loop does not disturb the search. Larger Z goes first, to be drawn beneath
        // the rest.
        var parts = (m_OptimizeMeshFilterFlag ? m_OptimizeMerge.Concat(m_OptimizeMergeMoving) : m_OptimizeMerge)
            .SelectMany(group => group.GetAllBelow<MeshView>(includeInactive: true))
            .Where(view => view.Mesh is not null && view != m_OptimizeMeshFilter)
            .OrderByDescending(view => view.Node.Position.Z);

        var vertices = new List<Vec3>();
        var colours = new List<Rgba>();
        var triangles = new List<int>();
        foreach (var part in parts)
        {
            var mesh = part.Mesh!;
            var tint = part.Material?.Colour ?? Rgba.White;
            // The offset for this part's indices: after parts of 4 and 6 vertices it is 10, and
            // index 0 becomes 10.
            var first = vertices.Count;
            triangles.AddRange(mesh.Triangles.Select(index => index + first));
            // The merged mesh has a single view, so each part's material colour is multiplied into
            // its vertices. A vertex without a colour counts as white and takes the plain tint.
            colours.AddRange(mesh.Vertices.Select((_, i) => InBytes(mesh.Colours.Entry(i, Rgba.White) * tint)));
            // Vertices go from the part's space through the world into the receiver's, so each
            // part stays where it was seen.
            vertices.AddRange(
                mesh.Vertices.Select(vertex => m_OptimizeMeshFilter.Node.ToLocal(part.Node.ToWorld(vertex)))
            );
            // Destroyed only after its mesh and material have been read, or the part would be
            // drawn twice.
            part.DestroyNow();
        }

        if (vertices.Count > 0)
        {
            m_OptimizeMeshFilter.Mesh = new Mesh
            {
                Vertices = [.. vertices],
                Colours = [.. colours],
                Triangles = [.. triangles],
            };
        }
    }

    private static Rgba InBytes(Rgba colour)
    {
        // The way through bytes limits each channel to the 256 steps that a byte can hold.
        var (r, g, b, a) = colour.ToBytes();
        return Rgba.FromBytes(r, g, b, a);
    }
}
