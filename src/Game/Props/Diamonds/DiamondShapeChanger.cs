/*
 * Runs a cut from a press to the new shape. ActionDown calls StartChange, which shuts the hatch
 * and starts Cut; that waits, plays the process clip and clears m_InProcess at its end, while the
 * clip's key frames reach AnimationKeyFrame and there trigger Recut and Celebrate. m_InProcess is
 * the lock: the hatch's touch area and the arrow buttons ask IsInProcess before they act, so a
 * touch changes neither door nor chosen shape during a cut. Saving or deactivating goes through
 * ResetProcess, which completes the cut early.
 */
namespace Marrowvale.Game.Props;

/// <summary>The machine that cuts a diamond to the shape in its window. A touch on it is a press of its start button.</summary>
public class DiamondShapeChanger : DiamondSnapperHolder
{
    public const string IdleClip = "ChangeIdle";
    public const string ProcessClip = "ChangeProcess";
    public const string ChangeKey = "Change";
    public const string EffectKey = "Effect";

    /// <summary>How far to the side of the window an icon waits.</summary>
    public const float IconAside = 0.5f;

    private const float SlideSeconds = 0.5f;
    private const float DoorSeconds = 0.4f;

    internal static readonly Vec3 PressedScale = new(0.85f, 0.85f, 1);

    /// <summary>Its children stand for the shapes, from shape 1 on.</summary>
    public Node m_ShapeIconParent = null!;
    public DiamondShapeChangerDoor m_Doors = null!;
    public ClipPlayer m_Animation = null!;
    public SoundType m_Sound;
    public Node m_Button = null!;

    /// <summary>
    /// Index into the icons, from 0; Recut adds 1 to get the diamond's shape.
    /// </summary>
    private int m_ShapeType;
    private bool m_InProcess;

    public override void OnActivate() => m_Animation.Play(IdleClip);

    public override void OnDeactivate() => ResetProcess();

    public override void PreSave()
    {
        base.PreSave();
        ResetProcess();
        m_Animation.Play(IdleClip);
    }

    /// <summary>
    /// A shut hatch refuses every diamond, so a cut, which begins by shutting it, keeps others out.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        m_Doors.IsOn() && base.CanSnapOnlyObjectTest(snapper);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(PickSounds.Plastic);
        m_Button.LocalScale = PressedScale;
        // The sound and the pressed look come with every press, but only an idle machine with a
        // diamond starts.
        if (!m_InProcess && HeldDiamond != null)
        {
            StartChange();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Button.LocalScale = Vec3.One;
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        if (key == ChangeKey)
        {
            SafeRun(Recut);
        }
        else if (key == EffectKey)
        {
            Celebrate();
        }
    }

    public void SetShapeType(int type)
    {
        var icons = m_ShapeIconParent.Children;
        // The old icon leaves toward the side of the step and the new one enters from the opposite
        // side. From index 0 with type -1 and ten icons, the old one goes to -0.5, the index
        // becomes 9, and icon 9 comes in from 0.5.
        var exit = new Vec3(type < m_ShapeType ? -IconAside : IconAside, 0);
        Slide(icons[m_ShapeType], icons[m_ShapeType].LocalPosition, exit);
        // Adding the count once covers a step below 0, so type must not be lower than minus the
        // count.
        m_ShapeType = (type + icons.Count) % icons.Count;
        Slide(icons[m_ShapeType], -exit, Vec3.Zero);
    }

    public int GetShapeType() => m_ShapeType;

    public bool IsInProcess() => m_InProcess;

    /// <summary>Finishes a running change at once.</summary>
    public void ResetProcess()
    {
        if (m_InProcess)
        {
            // Stopping Cut first keeps it from playing the clip later. If the clip has already
            // recut the diamond, Recut only builds the same shape again.
            StopAllRoutines();
            Recut();
            m_InProcess = false;
        }
    }

    private static void Slide(Node icon, Vec3 from, Vec3 to) =>
        TweenLocalPosition.Begin(icon, SlideSeconds, from, to, null, UITweener.Method.EaseInOut);

    private void StartChange()
    {
        m_InProcess = true;
        if (m_Doors.IsOn())
        {
            m_Doors.ToggleOn();
            Node.PlaySound(m_Doors.SoundOfState);
        }

        Node.PlaySound(MountainSounds.Floor1.LabBubbles);
        StartRoutine(Cut());
    }

    private IEnumerator Cut()
    {
        yield return Wait.Seconds(DoorSeconds);
        m_Animation.Play(ProcessClip);
        // The lock holds until no clip plays, so a looping process clip would never free the
        // machine.
        while (m_Animation.IsAnyPlaying)
        {
            yield return null;
        }

        m_InProcess = false;
    }

    private void Recut()
    {
        if (HeldDiamond is { } diamond)
        {
            diamond.CreateDiamond(m_ShapeType + 1, diamond.GetColor());
        }
    }
}

/// <summary>The shape changer's hatch. On is open.</summary>
public class DiamondShapeChangerDoor : Simple2StatesObject
{
    public OptiTwoStateAnimation m_Animation = null!;

    /// <summary>Takes the touch that opens it, and covers the diamond meanwhile.</summary>
    public PhysicsSingleCircle m_ColliderOpen = null!;

    /// <summary>Takes the touch that shuts it.</summary>
    public PhysicsSingleCircle m_ColliderClose = null!;

    internal SoundType SoundOfState =>
        m_On ? MountainSounds.Floor1.DiamondMachineClose : MountainSounds.Floor1.DiamondMachineOpen;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Animation.Play(on, silent);
        // The two touch areas swap, so this door asks for just one of them at a time: with the
        // hatch open, the one that shuts it.
        m_ColliderOpen.EnableBy(!on, this.HashKey());
        m_ColliderClose.EnableBy(on, this.HashKey());
    }

    public void ToggleOn() => SetOn(!m_On, silent: false);
}

/// <summary>Opens or shuts the shape changer's hatch at a touch, unless a diamond is being cut.</summary>
public class DiamondShapeChangerDoorClick : InteractableObject
{
    public DiamondShapeChanger m_Changer = null!;
    public DiamondShapeChangerDoor m_Door = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Changer.IsInProcess())
        {
            m_Door.ToggleOn();
            Node.PlaySound(m_Door.SoundOfState);
        }
    }
}

/// <summary>An arrow that steps through the shape changer's shapes.</summary>
public class DiamondShapeChangerFormButton : InteractableObject
{
    public DiamondShapeChanger m_Changer = null!;
    public int m_Delta = 1;
    public Node m_Button = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(PickSounds.Plastic);
        m_Button.LocalScale = DiamondShapeChanger.PressedScale;
        if (!m_Changer.IsInProcess())
        {
            // The sum may fall outside the icons; SetShapeType wraps it, but takes the direction
            // of the slide from it unwrapped.
            m_Changer.SetShapeType(m_Changer.GetShapeType() + m_Delta);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Button.LocalScale = Vec3.One;
    }
}
