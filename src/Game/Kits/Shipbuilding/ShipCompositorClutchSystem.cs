namespace Marrowvale.Game.Kits;

/// <summary>A group of up to four clutches (clamps), each of which goes to the point of its own name on the ship.</summary>
public class ShipCompositorClutchSystem : AdvancedBehaviour_Old
{
    private const int MostClutches = 4;
    private const float ShotVolume = 0.4f;

    /// <summary>The ship and its parts are below this node.</summary>
    public Node m_ShipRoot = null!;

    /// <summary>Clutches and points are named by this and a number from 1.</summary>
    public string m_Key = "";

    /// <summary>A node whose animated offset is left out when the points are measured.</summary>
    public Node? m_PreanimationTransform;
    public SoundType m_MoveSound;
    public bool m_SoundOneShot;

    private AudioElement? m_AudioLoop;
    private AudioElement? m_AudioShot;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (!m_SoundOneShot)
        {
            m_AudioLoop = Node.PrepareLoop(m_MoveSound);
        }
    }

    public void SyncToShip(bool hooked, bool fast)
    {
        StartMovementAudio();
        if (!SendClutches((clutch, point) => clutch.SetPosition(point, hooked, fast)))
        {
            // No clutch will arrive and end the sound.
            StopMovementAudio();
        }
    }

    public void SyncToShipInstant() => SendClutches(static (clutch, point) => clutch.SetPositionInstant(point));

    public void SyncToInitial()
    {
        StartMovementAudio();
        RunChilds<ShipCompositorClutch>(clutch => clutch.SetToInitial());
    }

    public void StopMovementAudio() => m_AudioLoop?.Pause(true);

    private void StartMovementAudio()
    {
        if (!m_SoundOneShot)
        {
            m_AudioLoop?.Pause(false);
            return;
        }

        m_AudioShot?.Stop();
        m_AudioShot = Node.PlaySound(m_MoveSound, 0, new Volume(ShotVolume));
    }

    /// <returns>Whether any clutch had a point to go to.</returns>
    private bool SendClutches(Action<ShipCompositorClutch, Vec3> send)
    {
        var animated = m_PreanimationTransform.OrNull();
        var offset = animated?.LocalPosition ?? Vec3.Zero;
        animated?.LocalPosition = Vec3.Zero;

        var any = false;
        for (var n = 1; n <= MostClutches; n++)
        {
            var name = $"{m_Key}{n}";
            if (
                InteractableObject.FindInObjectScope(Node, name)?.Get<ShipCompositorClutch>() is { } clutch
                && InteractableObject.FindInObject(m_ShipRoot, name) is { } point
            )
            {
                send(clutch, point.Position.WithZ(clutch.Node.Position.Z));
                any = true;
            }
        }

        animated?.LocalPosition = offset;
        return any;
    }
}

/// <summary>One clamp of the ship station: a prop that stays under the ship, or a hook that lets a finished one go.</summary>
public class ShipCompositorClutch : AdvancedBehaviour_Old
{
    private const float Haste = 3;

    /// <summary>Units a second.</summary>
    public float m_Speed = 2;
    public bool m_Hooks;

    private Vec3 m_InitialPosirion;

    public override void OnCreate() => m_InitialPosirion = Node.LocalPosition;

    public void SetPositionInstant(Vec3 p) => Node.Position = p;

    public void SetPosition(Vec3 p, bool hooked, bool fast)
    {
        var seconds = Vec2.Distance(Node.Position.XY, p.XY) / m_Speed / (fast ? Haste : 1);
        TweenAdaptive.Begin(Node).Stop().Position(p, seconds).FinishMethod(Arrived).Go();

        void Arrived()
        {
            StopAudio();
            if (m_Hooks)
            {
                ShowOpen(!hooked);
            }
        }
    }

    public void SetToInitial()
    {
        if (!m_Hooks)
        {
            return;
        }

        ShowOpen(true);
        var seconds = Vec2.Distance(Node.LocalPosition.XY, m_InitialPosirion.XY) / m_Speed;
        TweenAdaptive.Begin(Node).Stop().LocalPosition(m_InitialPosirion, seconds).FinishMethod(StopAudio).Go();
    }

    private void ShowOpen(bool open) => RunChilds<ShipCompositorClutchOnOff>(look => look.SetOn(open));

    private void StopAudio() => RunParent<ShipCompositorClutchSystem>(system => system.StopMovementAudio());
}

/// <summary>The two looks of a hook: on is open, and off is closed.</summary>
public class ShipCompositorClutchOnOff : Component
{
    public Node m_On = null!;
    public Node m_Off = null!;

    public void SetOn(bool on)
    {
        m_On.SetActive(on);
        m_Off.SetActive(!on);
    }
}
