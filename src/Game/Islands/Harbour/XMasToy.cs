using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A toy that lets down a swinging bell while it is held.</summary>
public class XMasToy : CatBall
{
    private const float RotatorPause = 0.3f;

    public TwoTransformsRotator m_Rotator = null!;

    public override void SetDynamic(bool dynamic)
    {
        base.SetDynamic(dynamic);
        m_Rotator.Enabled = dynamic;
        m_Rotator.SetTimePause(RotatorPause);
        m_Rotator.Node.LocalAngles = Vec3.Zero;
    }
}
