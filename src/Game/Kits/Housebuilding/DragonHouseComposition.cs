/*
 * Moves the dragons' house between its home and the building station, and swaps its separate parts
 * for one merged mesh when building ends. StartCompositor unmerges the parts, notes the home and
 * flies the house to the station; StopCompositor settles and merges the parts and flies it back.
 * DragonHouseMeshMerge does the swap by hiding the parts' views behind a combined one. Parts must
 * be unmerged before they are handled singly, as a merged mesh does not follow them.
 */
namespace Marrowvale.Game.Kits;

/// <summary>The dragons' house, which flies into its station to be rebuilt and is one mesh the rest of the time.</summary>
public class DragonHouseComposition : ColorComposition
{
    private const float SetOffDelay = 0.5f;
    private const float TravelSeconds = 1;
    private const int DrawRange = 1_000_000;

    /// <summary>Its home, while it is away.</summary>
    private Node? m_Parent;

    public override void PostLoad()
    {
        RunChilds<DragonHouseMeshMerge>(merge => merge.Unmerge());
        base.PostLoad();
        RunChilds<DragonHouseMeshMerge>(merge => merge.Merge());
    }

    public override void StartCompositor(Compositor c, Node parent)
    {
        // Noted before the flight, whose start puts the house under the station's node.
        m_Parent = Node.Parent;
        RunChilds<DragonHouseMeshMerge>(merge => merge.Unmerge());
        base.StartCompositor(c, parent);
        Travel()
            .Delay(SetOffDelay)
            .StartMethod(() => Node.SetParent(parent))
            .FinishMethod(() => EndAnimation(true, c))
            .Go();
        EnableCalls(false);
    }

    public override void StopCompositor()
    {
        base.StopCompositor();

        // A part still sliding into its slot would be merged where it happens to be.
        RunChilds<CompositorObjectBehaviourModel>(part => part.InstantFinalization());
        RunChilds<DragonHouseMeshMerge>(merge => merge.Merge());
        Node.SetParent(m_Parent);
        m_Parent = null;
        Travel().FinishMethod(() => SetPhysicsInsideComposition(false)).Go();
        // Undoes the switching-off in StartCompositor, so these calls are off only while the house
        // is being built.
        EnableCalls(true);
    }

    public override void Colorify(Node obj)
    {
        foreach (var part in obj.GetAllBelow<DragonHouseObjectType>())
        {
            var type = part.GetObjectTypeInt();
            // Gives a type without a colour yet colour 0 and keeps one already chosen, so the
            // lookup below always finds an entry.
            m_Colors.TryAdd(type, 0);
            part.RunChildsObjectScope<CompositorObjectColorContainer>(paint => paint.SetColor(m_Colors[type]));
        }
    }

    /// <summary>
    /// The type plays no part. The remainder brings the draw into the range of colours: with 4
    /// colours, a draw of 10 gives 2.
    /// </summary>
    public override int GetInitialColor(int type) =>
        Rng.Range(0, DrawRange) % DragonHouseManager.Instance.GetHouseColorsCount();

    public void EndAnimation(bool inside, Compositor? c)
    {
        SetPhysicsInsideComposition(inside);
        if (inside && c != null)
        {
            c.StartCompositorEnd();
        }
    }

    /// <summary>
    /// The targets are local, so the house flies to the origin of whichever parent it has; each
    /// caller sets the parent for its direction.
    /// </summary>
    private TweenAdaptive Travel() =>
        TweenAdaptive
            .Begin(Node)
            .Stop()
            .LocalPosition(Vec3.Zero, TravelSeconds)
            .LocalRotation(Vec3.Zero, TravelSeconds)
            .LocalScale(Vec3.One, TravelSeconds, fastFlips: true);

    private void EnableCalls(bool on) => RunChilds<ColorDragonSnapperHolderCall>(call => call.Enable(on));
}

/// <summary>Draws the house parts below it as one flat mesh while nobody is building.</summary>
public class DragonHouseMeshMerge : InteractableObject
{
    public const string MergedName = "DragonHouseMerge";

    private Node? m_Object;
    private Mesh? m_Mesh;

    public override void OnTearDown() => DestroyMesh();

    public void Merge()
    {
        // Shows the parts again and removes an earlier merged node, which would otherwise be
        // collected as one more part.
        Unmerge();
        // The merged mesh is flattened to a depth of 0, so the order of its triangles has to stand
        // in for the parts' depths; those with the greatest Z go first.
        var views = HouseMeshes().OrderByDescending(view => view.Node.Position.Z).ToList();
        var vertices = new List<Vec3>();
        var colours = new List<Rgba>();
        var triangles = new List<int>();
        foreach (var view in views)
        {
            var mesh = view.Mesh!;
            var first = vertices.Count;
            // Goes through world space into this node's space, so each part keeps its place, turn
            // and size in the shared mesh.
            vertices.AddRange(mesh.Vertices.Select(vertex => Node.ToLocal(view.Node.ToWorld(vertex))));
            colours.AddRange(mesh.Colours);
            // Indices count from the start of their own mesh. If the first part has 4 vertices,
            // index 0 of the second becomes 4.
            triangles.AddRange(mesh.Triangles.Select(index => index + first));
            view.Enabled = false;
        }
        if (vertices.Count == 0)
        {
            return;
        }

        m_Mesh = new Mesh
        {
            Vertices = [.. vertices],
            Colours = [.. colours],
            Triangles = [.. triangles],
        };
        m_Object = new Node(MergedName, Node) { LocalScale = new(1, 1, 0) };
        // One view has one material, so the whole mesh wears that of the last part in the order.
        m_Object.Add(() => new MeshView { Mesh = m_Mesh, Material = views[^1].Material });
    }

    public void Unmerge()
    {
        DestroyMesh();
        // Removes the merged node at once, before the search below, so that its view is not among
        // those switched on.
        DestroyObject();
        foreach (var view in HouseMeshes())
        {
            view.Enabled = true;
        }
    }

    public void DestroyMesh()
    {
        m_Mesh?.Clear();
        m_Mesh = null;
    }

    public void DestroyObject()
    {
        m_Object.OrNull()?.DestroyNow();
        m_Object = null;
    }

    /// <summary>A dragon in one of the beds is made of meshes too, and must stay free to move.</summary>
    private IEnumerable<MeshView> HouseMeshes() =>
        GetAllBelow<MeshView>().Where(view => view.Mesh is not null && !IsLodger(view.Node));

    /// <summary>
    /// Climbs from the mesh to this node. A snapper of another kind than CompositorSnapper on the
    /// way marks a lodger; reaching this node without one marks a house part.
    /// </summary>
    private bool IsLodger(Node node) =>
        node != Node && (node.Get<Snapper>() is not (null or CompositorSnapper) || IsLodger(node.Parent!));
}

/// <summary>Says which part of a dragon house an object is.</summary>
public class DragonHouseObjectType : CompositorObjectTypeBase
{
    public DragonHouseViewType m_Type;

    public override int GetObjectTypeInt() => (int)m_Type;
}
