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
