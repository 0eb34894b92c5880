/*
 * Remembers the chosen index and moves the ring to it; SetColorIndex stops there, while a press
 * also passes the index on to the station.
 */
namespace Marrowvale.Game.Props;

/// <summary>A row of swatches, with a ring round the chosen one.</summary>
public class CompositorColorRootBase : AdvancedBehaviour_Old
{
    public ColorCompositor m_Compositor = null!;
    public int m_Index;

    public virtual void SetColorIndex(int index)
    {
        m_Index = index;
        // If swatches share an index the last one wins; if none has it, the ring goes to
        // Vec3.Zero.
        var chosen = GetAllBelow<CompositorColor>().LastOrDefault(swatch => swatch.GetIndex() == index);
        RunChilds<CompositorColorMarker>(marker => marker.SetPosition(chosen?.GetPosition() ?? Vec3.Zero));
    }

    public void SetColorIndexFromActionDown(int index)
    {
        SetColorIndex(index);
        m_Compositor.SetColorIndex(index);
    }
}
