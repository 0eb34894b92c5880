/*
 * Carries the ship's origin node to another floor, either at once or by a tween. MoveToFloor
 * switches off the bodies of all floors' parts, swaps the pictures and ends in Arrive, which
 * switches on the bodies of the new floor only. The parts come from the ShipRepositionerEntity
 * components below, picked by their index.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Lets the ship follow the child from floor to floor, turning into an airship in a puff when it leaves the sea.</summary>
public class ShipRepositioner : ElevatorBase
{
    private const int Sea = 0;
    private const float StartDelay = 0.2f;
    private const float FlightSeconds = 1.5f;
    private const float Smoothing = 0.5f;

    public Node m_Origin = null!;

    /// <summary>By floor.</summary>
    public Vec3[] m_Positions = [];
    /// <summary>
    /// Indexed by the same floor as m_Positions, whose entries are local to these parents; a floor
    /// missing from either array throws.
    /// </summary>
    public Node[] m_Parents = [];
    public ParticleEmitter m_PoofFX = null!;

    /// <summary>
    /// Matches no floor until the first arrival, so the first move makes no puff.
    /// </summary>
    private int prevFloor = -1;

    private ShipMoving Ship => Get<ShipMoving>()!;

    public override void MoveToFloor(int floor, bool silent)
    {
        m_Floor = floor;
        m_Origin.SetParent(m_Parents[floor]);
        var flight = TweenAdaptive.Begin(m_Origin).Stop();
        ToggleElementsOff();
        if (silent)
        {
            m_Origin.LocalPosition = m_Positions[floor];
            ToggleRenderersOnly(floor, silent: true);
            Arrive(floor);
            return;
        }

        // The sea pictures give way before take-off but return only on landing, so a flight
        // between sea and air shows the airship all the way, in both directions.
        if (floor != Sea)
        {
            ToggleRenderersOnly(floor, silent: false);
        }
        Ship.OnAnchor(false, silent: false);
        flight
            .Delay(StartDelay)
            .LocalPosition(m_Positions[floor], FlightSeconds)
            .SmoothOut(Smoothing)
            .FinishMethod(Land)
            .Go();

        void Land()
        {
            if (floor == Sea)
            {
                ToggleRenderersOnly(Sea, silent: false);
            }
            Ship.OnAnchor(true, silent: false);
            Arrive(floor);
        }
    }

    public void ToggleElementsOff() => Switch(PartsOf(null), false);

    public void ToggleElementsOn(int floor) => Switch(PartsOf(floor), true);

    public void ToggleRenderersOnly(int floor, bool silent)
    {
        Ship.ForceSailsAnimAndRenderersFinish(false);
        Show(PartsOf(null), false);
        Show(PartsOf(floor), true);
        if (floor == Sea)
        {
            // Has to follow Show, as the sails' own renderers were switched off above and are
            // wanted only at sea.
            Ship.ForceSailsAnimAndRenderersFinish(true);
        }
        // Relies on prevFloor still holding the floor being left, which is why Arrive updates it
        // last. Going 0 to 1 puffs even when silent, 1 to 0 only when not silent, and 2 to 0 not
        // at all.
        if ((prevFloor, floor, silent) is (Sea + 1, Sea, false) or (Sea, Sea + 1, _))
        {
            m_PoofFX.Play();
            Node.PlaySound(RovidavSounds.CloudImpact);
        }
    }

    private static void Show(IEnumerable<Node> parts, bool shown)
    {
        foreach (var picture in parts.SelectMany(part => part.GetAllBelow<Drawable>()))
        {
            picture.Enabled = shown;
        }
    }

    /// <summary>
    /// A null floor picks the parts of all floors, which is how the callers clear everything before
    /// switching one floor on.
    /// </summary>
    private IEnumerable<Node> PartsOf(int? floor) =>
        GetAllBelow<ShipRepositionerEntity>()
            .Where(entity => floor is null || entity.m_Index == floor)
            .SelectMany(entity => entity.m_Transforms);

    private void Switch(IEnumerable<Node> parts, bool on)
    {
        foreach (var part in parts)
        {
            this.EnableBodiesBelow(part, on);
            StaticRunChilds<MovingColliderRefresh>(part, deck => deck.Enabled = on);
        }
    }

    // Bodies stay where they were last seen, so without the refresh neither hull nor cargo could be touched here.
    private void Arrive(int floor)
    {
        ToggleElementsOn(floor);
        RunChilds<MovingColliderRefresh>(deck => deck.Refresh());
        RunChilds<PhysicsBody>(body => body.Refresh());
        prevFloor = floor;
    }
}

/// <summary>The parts of a ship that it has on one floor.</summary>
public class ShipRepositionerEntity : Component
{
    public int m_Index;
    public Node[] m_Transforms = [];
}
