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
        EnableCalls(true);
    }

    public override void Colorify(Node obj)
    {
        foreach (var part in obj.GetAllBelow<DragonHouseObjectType>())
        {
            var type = part.GetObjectTypeInt();
            m_Colors.TryAdd(type, 0);
            part.RunChildsObjectScope<CompositorObjectColorContainer>(paint => paint.SetColor(m_Colors[type]));
        }
    }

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

    private TweenAdaptive Travel() =>
        TweenAdaptive
            .Begin(Node)
            .Stop()
            .LocalPosition(Vec3.Zero, TravelSeconds)
            .LocalRotation(Vec3.Zero, TravelSeconds)
            .LocalScale(Vec3.One, TravelSeconds, fastFlips: true);

    private void EnableCalls(bool on) => RunChilds<ColorDragonSnapperHolderCall>(call => call.Enable(on));
}
