/*
 * Plays clips and sounds as rubbish comes near, leaves or is thrown in, and when the bin itself is
 * touched. A simulation entity is built in Init, created in the world in PostLoad, moved along
 * from OnPhysicsStep and stopped in OnTearDown. Entering and leaving bodies both go through
 * Answer, which picks out what the bin reacts to.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A hungry bin: it gapes when rubbish is carried near, and chews what it is given.</summary>
public class RubishBin : TrashCan
{
    public const string m_IdleAnimation = "Idle";
    public const string m_OpenAnimation = "Open";
    public const string m_CloseAnimation = "Close";
    public const string m_SnapAnimation = "Snapped";
    public const string m_PressedAnimation = "Pressed";
    private const float Range = 3;
    private const int StepsBetweenMoves = 10;

    public ClipPlayer m_Animation = null!;
    public SoundType m_OpenSound;
    public SoundType m_CloseSound;
    public SoundType m_ChewSound;
    private DynamicSimulationEntity? m_DynamicSimulations;
    private int m_FrameCounter;

    public override void Init()
    {
        base.Init();
        m_DynamicSimulations = new(PhysicsBodyType.Click, PhysicsBodyType.Click, onlySelfTracking: false, Range);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_DynamicSimulations?.Create(Node.Position.XY, Node);
    }

    public override void OnPhysicsStep()
    {
        // Nine steps pass with counting alone; the tenth moves the simulation to the bin's present
        // place and starts again from 0.
        if (++m_FrameCounter >= StepsBetweenMoves)
        {
            m_DynamicSimulations?.Update(Node.Position.XY);
            m_FrameCounter = 0;
        }
    }

    public override void OnTearDown()
    {
        m_DynamicSimulations?.Stop(Node.Position.XY, Node);
        base.OnTearDown();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // A touch does not interrupt a clip, whereas Answer and Snap fade over whatever is
        // playing. The two delays fit the opening and closing sounds into the one pressed clip.
        if (!m_Animation.IsAnyPlaying)
        {
            m_Animation.Play(m_PressedAnimation);
            Node.PlaySound(m_OpenSound, delay: 0.1f);
            Node.PlaySound(m_CloseSound, delay: 0.9f);
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderEnters(p, ownCollider);
        Answer(p, m_OpenAnimation, m_OpenSound);
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderExits(p, ownCollider);
        Answer(p, m_CloseAnimation, m_CloseSound);
    }

    public override void Snap(Snapper snapper)
    {
        m_Animation.CrossFade(m_SnapAnimation);
        Node.PlaySound(m_ChewSound, delay: 0.2f);
        Node.PlaySound(m_ChewSound, delay: 0.6f);
        base.Snap(snapper);
    }

    public override AudioElement? PlayDefaultSound(Node snapper)
    {
        if (Parameters.m_SnapSound.m_SoundEnum == CastleSounds.Null)
        {
            return null;
        }

        Node.PlaySound(Parameters.m_SnapSound, delay: 0.3f);
        // The sound plays twice, now and 0.3 seconds later, from the bin and not from the snapper.
        // The caller gets the one that starts now.
        return Node.PlaySound(Parameters.m_SnapSound);
    }

    private void Answer(PhysicsBody near, string clip, SoundType sound)
    {
        // The body may sit deep inside a thing, so the object is looked up at its root. It must be
        // recyclable and still held: rubbish let go beside the bin gets no closing clip when it
        // leaves. A root without a DynamicObject fails the pattern as well.
        if (near != null && near.GetRoot().Get<DynamicObject>() is { m_CanRecycle: true, m_Pressed: true })
        {
            m_Animation.CrossFade(clip);
            Node.PlaySound(sound);
        }
    }
}
