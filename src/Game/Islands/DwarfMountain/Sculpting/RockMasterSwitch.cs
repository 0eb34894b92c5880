/*
 * Runs a cart trip that fetches a block of stone. SetOn plays the lever and the cart together and
 * hooks the cart's process and end callbacks. When the cart has run backward to its end,
 * WheelsAnimationFinish puts a block on the holder if it is empty, then switches on again, which
 * brings the cart out. PostLoad makes the block at once when the state was loaded as off.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The lever that sends the cart into the mountain for another block.</summary>
public class RockMasterSwitch : Simple2StateObjectWithActionDown
{
    private const float OutOfTunnel = 0.5f;

    /// <summary>The lever.</summary>
    public OptiTwoStateAnimation m_Animation = null!;

    /// <summary>The cart; forward is out of the tunnel.</summary>
    public OptiTwoStateAnimation m_WheelsAnimation = null!;
    public SnapperHolder m_Holder = null!;
    public ObjectInstanceCreator m_Creator = null!;
    private AudioElement? m_MoveAudioLoop;

    public override void Init()
    {
        base.Init();
        m_MoveAudioLoop = Node.PrepareLoop(MountainSounds.Floor1.CartMove);
    }

    public override void OnDeactivate() => m_MoveAudioLoop?.Pause(true);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(MountainSounds.Lever);
    }

    public override void PostLoad()
    {
        if (!m_On)
        {
            CreateSculpt();
        }
    }

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        m_Animation.Play(on, silent);
        if (!silent)
        {
            m_MoveAudioLoop?.Pause(false);
        }
        m_WheelsAnimation.SetAnimationEndMethod(WheelsAnimationFinish);
        m_WheelsAnimation.SetAnimationProcessMethod(WheelsAnimationProcess);
        m_WheelsAnimation.Play(on, silent);
    }

    public void CreateSculpt()
    {
        if (m_Holder.GetAnySnappedSnapper() == null)
        {
            StaticRun<Snapper>(m_Creator.CreateObject(), m_Holder.Snap);
        }
    }

    private void WheelsAnimationProcess(float f)
    {
        // Bodies work only in the outer half of the run: at 0.5 they are still off, at 0.51 on.
        this.EnableBodiesBelow(Node, f > OutOfTunnel);
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    private void WheelsAnimationFinish(bool direction)
    {
        m_MoveAudioLoop?.Pause(true);
        // A forward run ends here; without this test the cart would shuttle on for ever.
        if (!direction)
        {
            CreateSculpt();
            Node.PlaySound(MountainSounds.Lever);
            SetOn(true);
        }
    }
}
