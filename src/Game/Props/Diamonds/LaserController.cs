namespace Marrowvale.Game.Props;

/// <summary>The laser, which grows the diamond on its table by one size for each long press.</summary>
public class LaserController : InteractableObject
{
    public const string EffectKey = "Effect";
    public const string ChangeKey = "Change";

    private const float SecondsToFire = 0.5f;
    private const float FadeSeconds = 0.1f;
    private const float EffectAbove = 0.1f;
    private const float EffectSeconds = 2;
    private const int Sizes = 3;

    public JointedArm m_IK = null!;

    /// <summary>Drawn pointing down.</summary>
    public Node m_LaserHead = null!;
    public Node m_LookPosition = null!;
    public LineView m_LaserBeam = null!;
    public ParticleEmitter m_Particles = null!;
    public DiamondSnapperHolder m_Table = null!;
    public ClipPlayer m_Animation = null!;

    private AudioElement? m_Audio;
    private float m_StayTime;
    private bool m_DiamondChanged;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(MountainSounds.Floor1.Laser, new PauseStopTime(FadeSeconds));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Aim();
        m_LaserBeam.Enabled = true;
        if (m_Table.HeldDiamond is { } diamond)
        {
            Misc.EnableEmission(m_Particles, true);
            Misc.SetStartColor(m_Particles, diamond.GetColorStruct().WithAlpha(1));
        }

        m_Audio?.Pause(false);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        Aim();
        if (!m_DiamondChanged && (m_StayTime += Clock.Delta) >= SecondsToFire && m_Table.HeldDiamond != null)
        {
            m_DiamondChanged = true;
            m_Animation.Play();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        SwitchOff();
        m_StayTime = 0;
        m_DiamondChanged = false;
    }

    public override void ResetState()
    {
        base.ResetState();
        SwitchOff();
    }

    public override StateMicroSaveData? GetState() => new Vector3MicroSaveData { ValueV = Node.Position };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            Node.Position = saved.ValueV;
            Aim();
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        if (m_Table.HeldDiamond is not { } diamond)
        {
            return;
        }

        if (key == EffectKey)
        {
            var place = m_LookPosition.Position + Vec3.Up * EffectAbove;
            ParticleManager.CreateEffect(ParticleType.KalveCreation, place, EffectSeconds);
            Node.PlaySound(MountainSounds.Floor1.DiamondChange);
        }
        else if (key == ChangeKey)
        {
            diamond.ChangeSize((Diamond.DiamondSize)(((int)diamond.GetSize() + 1) % Sizes));
        }
    }

    private void Aim()
    {
        m_IK.Process();
        var head = m_LaserHead.Position;
        var aim = m_LookPosition.Position;
        var degrees = float.RadiansToDegrees(MathF.Atan2(aim.Y - head.Y, aim.X - head.X));
        m_LaserHead.Rotation = Quat.FromAngles(new(0, 0, degrees + 90));
        m_LaserBeam.SetPoints(head, aim);
    }

    private void SwitchOff()
    {
        m_LaserBeam.Enabled = false;
        Misc.EnableEmission(m_Particles, false);
        m_Audio?.Pause(true);
    }
}
