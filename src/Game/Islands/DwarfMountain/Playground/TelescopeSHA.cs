/*
 * Snapping remembers the rider and its eye, and CentrizeEye then moves the spots every frame so
 * that this eye stays at the eyepiece. Release and ResetState forget the rider, which lets a touch
 * swivel the telescope again.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A telescope that lifts anybody's eye to its eyepiece, and swivels at a touch while nobody looks.</summary>
public class TelescopeSHA : SnapperHolderAnimation
{
    public Simple2StatesObject m_Animation = null!;

    /// <summary>Shown while somebody looks through.</summary>
    public Node m_Eye = null!;

    public SoundType m_Sound;

    /// <summary>The eyepiece, and the parent of the spots.</summary>
    public Node m_EyePosition = null!;

    protected Snapper? m_Snapper;
    protected Vec3 m_StartSHPos;

    private EyesMarker? _eye;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_StartSHPos = m_SnapTransforms[0].LocalPosition;
    }

    public override void OnFrame() => CentrizeEye();

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_Snapper == null)
        {
            Swivel();
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        ForgetRider();
    }

    public override void Snap(Snapper snapper)
    {
        Remember(snapper);
        // The spots must be moved before the base class snaps the rider to one of them.
        CentrizeEye();
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Remember(snapper);
        // A telescope that was swivelled is turned back before anybody looks through.
        if (m_Animation.IsOn())
        {
            Swivel();
        }
        m_Eye.SetActive(true);
        base.SnapSilent(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ForgetRider();
    }

    public void CentrizeEye()
    {
        // A true null means that no eye was found, and the spots stay put. The == test below also
        // catches an eye that has been destroyed, whose reference is not null.
        if (m_Snapper == null || _eye is null)
        {
            return;
        }
        if (_eye == null)
        {
            // A potion has given the rider another head.
            Remember(m_Snapper);
            return;
        }
        // If the eye is 1.5 above the rider's origin, the spot goes 1.5 below the eyepiece, which
        // brings the eye level with it. Depth stays as it was on the first frame.
        var belowEye = m_Snapper.Node.Position - _eye.Node.Position;
        foreach (var spot in m_SnapTransforms)
        {
            spot.LocalPosition = belowEye.WithZ(m_StartSHPos.Z);
        }
    }

    private void Remember(Snapper rider)
    {
        var eyes = SceneObjectHelper.FindComponentsWithTreeException<EyesMarker, ObjectBase>(rider.Node);
        m_Snapper = rider;
        _eye =
            eyes.Find(eye => eye.Name == EyesMarkerType.Right)
            ?? eyes.Find(eye => eye.Name == EyesMarkerType.SingleEye);
    }

    private void ForgetRider()
    {
        m_Eye.SetActive(false);
        m_Snapper = null;
    }

    private void Swivel()
    {
        m_Animation.SetOn(!m_Animation.IsOn());
        Node.PlaySound(m_Sound);
    }
}
