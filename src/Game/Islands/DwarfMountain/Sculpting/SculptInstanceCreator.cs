/*
 * Hands out blocks in a fixed rotation, and holds the lever and cart that ask for them. The
 * lever's CreateSculpt calls CreateObject, which makes the template at m_Index and steps on, so
 * the index moves only when a block is really made. The index is saved and restored with the game,
 * so the rotation goes on where it stopped.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Where the supply of blocks has got to.</summary>
public class SculptInstanceCreatorMicroSaveData : StateMicroSaveData
{
    public int[] Indexes = [];
    public int Index;
}

/// <summary>The supply of blocks, which gives each kind in turn.</summary>
public class SculptInstanceCreator : ObjectInstanceCreator
{
    private readonly List<int> m_Indexes = [];

    public override void Init()
    {
        base.Init();
        ListTemplates();
    }

    /// <summary>
    /// With three templates the index runs 0, 1, 2, 0. At least one template is needed, as the list
    /// is indexed and its count is the divisor.
    /// </summary>
    public override Node CreateObject()
    {
        var made = CreateObject(m_Indexes[m_Index]);
        m_Index = (m_Index + 1) % m_Indexes.Count;
        return made;
    }

    public override StateMicroSaveData? GetState() =>
        new SculptInstanceCreatorMicroSaveData { Indexes = [.. m_Indexes], Index = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is SculptInstanceCreatorMicroSaveData saved)
        {
            // The list is rebuilt from the present templates, so the saved index is checked
            // against their count: 5 with three templates falls back to 0.
            ListTemplates();
            m_Index = saved.Index >= 0 && saved.Index < m_Indexes.Count ? saved.Index : 0;
        }
    }

    private void ListTemplates()
    {
        m_Indexes.Clear();
        m_Indexes.AddRange(Enumerable.Range(0, m_PossibleObjectsToCreate.Count));
    }
}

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

    /// <summary>
    /// The callbacks are set before the cart plays, so that this run reports to them. A silent
    /// change leaves the loop sound paused.
    /// </summary>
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
        // A block still on the holder stays, and the supply does not step on.
        if (m_Holder.GetAnySnappedSnapper() == null)
        {
            StaticRun<Snapper>(m_Creator.CreateObject(), m_Holder.Snap);
        }
    }

    private void WheelsAnimationProcess(float f)
    {
        this.EnableBodiesBelow(Node, f > OutOfTunnel);
        // The cart's animation carries these bodies along, so they are refreshed at each step.
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    private void WheelsAnimationFinish(bool direction)
    {
        m_MoveAudioLoop?.Pause(true);
        // Only the inward run fetches a block; SetOn(true) then sends the cart out, and that run's
        // end stops here.
        if (!direction)
        {
            CreateSculpt();
            Node.PlaySound(MountainSounds.Lever);
            SetOn(true);
        }
    }
}
