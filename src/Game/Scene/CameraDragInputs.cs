/*
 * Turns finger events into a single drag for the camera's movers. The base class holds the
 * position of each dragging finger and averages them; CameraDragInputs sends the average to the
 * CameraMoverBase components as down, hold and up. ButtonDown must come first for a finger,
 * ButtonHold then updates its position, and Process passes the average on.
 */
namespace Marrowvale.Game.Scene;

/// <summary>
/// Shows the island's camera any number of fingers as one, at their average. The gesture restarts whenever a finger
/// joins or leaves, so the jump of the average never moves the camera.
/// </summary>
public class CameraDragInputs : CameraDragInputsBase
{
    private static bool HasCamera => CameraControll.Instance != null;

    private bool HasFingers => m_CameraDragPositions.Count > 0;

    public override void ButtonDown(int index, Vec3 worldPos)
    {
        if (!HasCamera || m_CameraDragPositions.ContainsKey(index))
        {
            return;
        }
        // The old gesture ends before the new finger is stored. With one finger at x = 2 and
        // another landing at 6 the average goes from 2 to 4, and the next gesture begins at 4
        // instead of dragging the camera by 2.
        if (HasFingers)
        {
            EndGesture();
        }
        m_CameraDragPositions[index] = worldPos;
        BeginGesture();
    }

    public override void ButtonUp(int index)
    {
        if (!HasCamera)
        {
            return;
        }
        EndGesture();
        m_CameraDragPositions.Remove(index);
        // The remaining fingers begin a new gesture from their own average; after the last one
        // there is nothing to begin.
        if (HasFingers)
        {
            BeginGesture();
        }
    }

    public override void AllUp()
    {
        if (HasCamera && HasFingers)
        {
            EndGesture();
            m_CameraDragPositions.Clear();
        }
    }

    public override void Process()
    {
        if (HasCamera && HasFingers)
        {
            CameraControll.Instance.Run<CameraMoverBase>(mover =>
                mover.ProcessCameraInputsHold(GetAveragePosition().XY, 0)
            );
        }
    }

    private static void EndGesture() =>
        CameraControll.Instance.Run<CameraMoverBase>(mover => mover.ProcessCameraInputsUp());

    private void BeginGesture() =>
        CameraControll.Instance.Run<CameraMoverBase>(mover => mover.ProcessCameraInputsDown(GetAveragePosition().XY));
}

/// <summary>The fingers that drag the camera rather than a thing.</summary>
[Transient]
public class CameraDragInputsBase
{
    protected readonly OrderedDictionary<int, Vec3> m_CameraDragPositions = [];

    public virtual void ButtonHold(int index, Vec3 worldPos)
    {
        // Only a finger accepted by ButtonDown is followed, so holding one that drags a thing does
        // not add it here.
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
        // The divisor is at least 1, so without fingers the result is zero rather than a division
        // by zero.
        return sum / Math.Max(m_CameraDragPositions.Count, 1);
    }
}
