/*
 * Refills a stocking from a shuffled list of surprises, and shows presents in a sack. The stocking
 * shuffles once in Init, then checks every fifth physics step whether a new object is needed. The
 * sack builds on a snapper holder and narrows what may be put in.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A stocking that has the next surprise ready as soon as one is taken.</summary>
public class XMasSock : ExchangeObjectInstanceCreator
{
    private const int Swaps = 60;
    private const int StepsBetweenChecks = 5;

    public override void Init()
    {
        base.Init();
        var surprises = m_PossibleObjectsToCreate;
        // The count test also keeps AnyIndex from dividing by zero on an empty list.
        for (var i = 0; i < Swaps && surprises.Count > 0; i++)
        {
            var a = AnyIndex();
            var b = AnyIndex();
            (surprises[a], surprises[b]) = (surprises[b], surprises[a]);
        }
    }

    public override void OnPhysicsStep()
    {
        // The hash shifts the turn, so stockings with different hashes can check on different
        // steps: a hash of 2 checks on frames 3, 8 and 13.
        if ((AdvancedTime.Instance.GetFixedFrame() + m_Hash) % StepsBetweenChecks == 0)
        {
            AddObjectIfNeeded(silent: false);
        }
    }

    public override void AddObjectIfNeeded(bool silent)
    {
        if (IsReady())
        {
            return;
        }

        base.AddObjectIfNeeded(silent);
        // Must follow the base call, which puts the new object in place.
        this.EnableBodiesBelow(m_ExchangeTransform, true);
    }

    private int AnyIndex() => Rng.Range(0, 100_000) % m_PossibleObjectsToCreate.Count;
}

/// <summary>A sack of presents, of which the last one put in peeps out.</summary>
public class SantaBag : MusicBoxSnapperHolder
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        ReShowInstrument();
    }

    /// <summary>
    /// A snapper without a GiftBox yields null, which is not equal to false, so it is refused just
    /// like a box being unpacked.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && snapper.GetBelow<GiftBox>()?.IsUnpacking() == false;

    public override bool CheckObjectState() => true;

    public override float GetOffset() => -0.1f;

    public override float GetNextPositionY() => 0.685f;
}
