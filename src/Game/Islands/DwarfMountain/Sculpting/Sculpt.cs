/*
 * Counts the blows on one part of a block and shows its pieces until the count reaches the limit.
 * Hit adds a blow through BreakOffStone, which loading and resetting use as well, so the pieces
 * follow m_Hits on all three paths. Only Hit plays effects and tells the MultiSculpt, so restoring
 * a crushed part reports nothing.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>One part of a block of stone, which breaks off after so many blows.</summary>
public class Sculpt : InteractableObject
{
    private const float EffectSeconds = 2;
    private static readonly string[] Blows =
    [
        CastleSounds.Floor1.Kirtiklis1,
        CastleSounds.Floor1.Kirtiklis2,
        CastleSounds.Floor1.Kirtiklis3,
    ];

    /// <summary>Its pieces, shown while it is whole.</summary>
    public List<Node> m_Transforms = [];
    public int m_HitsCountForOneSection;
    public ParticleType m_HitParticles;
    public ParticleType m_CrushParticles;
    public MultiSculpt? m_MultiSculpt;
    private int m_Hits;

    public override void ResetState()
    {
        base.ResetState();
        BreakOffStone(0);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Hits };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            BreakOffStone(saved.ValueI);
        }
    }

    public bool IsAvailable() => !IsCrushed();

    /// <summary>
    /// With a limit of 3, blows 1 and 2 leave the part whole and the third crushes it.
    /// </summary>
    public bool IsCrushed() => m_Hits >= m_HitsCountForOneSection;

    public void Hit(Vec3 position)
    {
        Node.PlaySound(Blows[Rng.Range(0, Blows.Length)]);
        // The blow is counted first, so that the test below already speaks of the stone after it.
        BreakOffStone(m_Hits + 1);
        if (IsAvailable())
        {
            ParticleManager.CreateEffect(m_HitParticles, position + Vec3.Back, EffectSeconds);
            return;
        }
        ParticleManager.CreateEffect(m_CrushParticles, m_Transforms[0].Position + Vec3.Back, EffectSeconds);
        m_MultiSculpt.OrNull()?.CrushMade();
    }

    public void BreakOffStone(int hits)
    {
        m_Hits = hits;
        m_Transforms.ForEach(piece => piece.SetActive(IsAvailable()));
    }
}
