namespace Marrowvale.Game.Islands.Castle;

/// <summary>The grooming brush: hair flies for as long as it moves over a coat.</summary>
public class HorseBrush : DynamicBrush
{
    /// <summary>The coats brushed in this stroke. One that the brush only rests on has yet to laugh.</summary>
    private readonly HashSet<HorseBrushEffect> m_Effect = [];

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Effect.Clear();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Effect.Clear();
    }

    public override void InteractionRemoved(Component o)
    {
        if (o is HorseBrushEffect coat && m_Effect.Contains(coat))
        {
            coat.FinalizeEffect(silent: false);
        }
    }

    public override void InteractionUpdate(Component o, InteractionTimeEntity e, float val)
    {
        var coat = (HorseBrushEffect)o;
        if (val > StillDistance)
        {
            coat.DoEffect(Node.Position, firstTime: m_Effect.Add(coat));
        }
        else
        {
            coat.FinalizeEffect(silent: false);
        }
    }

    public override bool InteractionMustBeFinished(Component o, InteractionTimeEntity e) => false;
}

/// <summary>A comb, which is heard for as long as it is held, moving or not.</summary>
public class Comb : LoopSoundWhileDragging
{
    public PhysicsSingleCircle? m_Circle;

    public override void ActionStay(Vec3 mousePosition) { }
}
