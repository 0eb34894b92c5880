/*
 * Keeps a list of the bodies resting here and covers them in one of two ways: all slots at
 * registration when m_Instant is set, otherwise one slot per body on every third physics step.
 * Each covering also ends the wetness of the body.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A bubble bath or a mud hole: covers whoever rests in it with patches of its kind.</summary>
public class PutosPositionHub : PositionHub
{
    public PutosSpriteType m_PutosType;

    /// <summary>Covers an arrival at once, instead of patch by patch.</summary>
    public bool m_Instant;

    private readonly List<BubblesEffect> m_PutosAbleObjects = [];

    public override void OnRegister(PositionBase p, bool leviathating)
    {
        base.OnRegister(p, leviathating);
        if (leviathating)
        {
            return;
        }

        foreach (var bather in PartsOfMovable<BubblesEffect>(p))
        {
            m_PutosAbleObjects.Add(bather);
            if (m_Instant)
            {
                bather.AddAllBubbleEntities(m_PutosType);
                Dry(bather);
            }
        }
    }

    public override void OnUnregister(PositionBase p)
    {
        base.OnUnregister(p);
        // Entries that have become null are dropped along with the parts of the one who leaves.
        m_PutosAbleObjects.RemoveAll(body => body == null || PartsOfMovable<BubblesEffect>(p).Contains(body));
    }

    public override void OnPhysicsStep()
    {
        // A body with ten slots of other kinds or none is covered after ten turns, which is 30
        // physics steps.
        if (m_Instant || AdvancedTime.Instance.m_FixedFrame % 3 != 0)
        {
            return;
        }

        foreach (var bather in m_PutosAbleObjects)
        {
            bather.AddRandomBubbleEntity(m_PutosType);
            Dry(bather);
        }
    }

    private static void Dry(BubblesEffect bather)
    {
        foreach (var body in bather.GetAllBelow<WetEffect>().Where(body => body.IsOn()))
        {
            body.SetOn(false);
        }
    }
}
