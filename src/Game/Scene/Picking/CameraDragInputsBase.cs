/*
 * Holds the last position of each dragging finger by its index and averages them; the empty
 * handlers leave it to subclasses to add and remove fingers.
 */
namespace Marrowvale.Game.Scene;

/// <summary>The fingers that drag the camera rather than a thing.</summary>
[Transient]
public class CameraDragInputsBase
{
    protected readonly OrderedDictionary<int, Vec3> m_CameraDragPositions = [];

    public virtual void ButtonHold(int index, Vec3 worldPos)
    {
        if (m_CameraDragPositions.ContainsKey(index))
        {
            m_CameraDragPositions[index] = worldPos;
        }
    }

    public virtual void ButtonDown(int index, Vec3 worldPos) { }

    public virtual void ButtonUp(int index) { }

    public virtual void AllUp() { }

    public virtual void Process() { }

    public Vec3 GetAveragePosition()
    {
        var sum = Vec3.Zero;
        foreach (var (_, position) in m_CameraDragPositions)
        {
            sum += position;
        }
        // With no fingers the divisor is 1, so the result is zero rather than a division by zero.
        return sum / Math.Max(m_CameraDragPositions.Count, 1);
    }
}
