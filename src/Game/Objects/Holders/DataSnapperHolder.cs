namespace Marrowvale.Game.Objects;

/// <summary>What a holder takes, and how it answers when something arrives.</summary>
public class DataSnapperHolder : DataObject
{
    public SoundType m_SnapSound = CastleSounds.Snap;
    public ParticleType m_Effect = ParticleType.Null;
    public List<string> m_SnapTags = [];

    /// <summary>Template names, which are ids without their suffix.</summary>
    public List<string> m_SnapNames = [];
}
