namespace Marrowvale.Game.Characters;

/// <summary>A bath: lowers whoever sits in it to the water line, and splashes there.</summary>
public class WaterLevelSnapperHolder : SnapperHolderAnimation
{
    private const float SplashInFront = 0.1f;

    public override Node? PlayDefaultParticles(Node snapper)
    {
        if (Parameters is { m_Effect: not ParticleType.Null and var effect } && snapper.Parent is { } spot)
        {
            var waterLine = new Vec3(0, snapper.GetAll<ObjectBottom>().Sum(Draught), -SplashInFront);
            ParticleManager.CreateEffect(effect, spot.Position + waterLine, EffectSeconds)?.SetParent(spot);
        }

        return null;
    }

    public override void SnapSilent(Snapper snapper)
    {
        var level = snapper.GetAll<ObjectBottom>() is [.., var bottom] ? -Draught(bottom) : 0;
        m_SnapTransforms.ForEach(spot => spot.LocalPosition = new Vec3(0, level, 0));
        base.SnapSilent(snapper);
    }

    /// <summary>How far above a bather's pivot the water comes.</summary>
    private static float Draught(ObjectBottom bottom) =>
        bottom.GetOffset(ObjectBottomType.Ground).Y + bottom.m_DrawnHeight;
}
