namespace Marrowvale.Game.Islands.Castle;

/// <summary>Pulls the bat out of its wall and into the finger that tapped its eyes.</summary>
public class HidingBatInstantiator : ObjectInstanceCreator
{
    private const float PuffSeconds = 3;

    public HidingBat m_Bat = null!;

    public override Node? CreateObjectInstance(Vec3 mousePosition, int fingerIndex)
    {
        if (!m_Bat.HasBat())
        {
            return null;
        }

        m_Bat.SetBatInside(false);
        var bat = base.CreateObjectInstance(mousePosition, fingerIndex)!;
        ParticleManager.CreateEffect(ParticleType.BatAppearing, bat.Position, PuffSeconds);
        Node.PlaySound(CastleSounds.Floor1.BatFlyOut);
        return bat;
    }
}
