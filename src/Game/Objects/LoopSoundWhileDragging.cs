namespace Marrowvale.Game.Objects;

/// <summary>A tool that is heard while it moves in the hand, the louder the faster.</summary>
public class LoopSoundWhileDragging : AudioLoopOnDown
{
    /// <summary>A step of a frame up to this long counts as holding still.</summary>
    protected const float StillDistance = 0.05f;

    /// <summary>The speed, in units a second, that gives the full level.</summary>
    public float m_DistanceDiv = 10;
    public float m_VolumeMul = 2.5f;

    protected Vec3 m_LastPosition;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Audio?.Pause(false);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        Drag((Node.Position - m_LastPosition).WithZ(0));
        m_LastPosition = Node.Position;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Audio?.Pause(true);
    }

    /// <param name="distance">How far the tool has moved since the last frame.</param>
    public virtual void Drag(Vec3 distance)
    {
        var moving = distance.Length > StillDistance && m_SoundEnabled;
        m_Audio?.Pause(!moving);
        if (moving)
        {
            var speed = Maths.DivideOrZero(distance.XY.Length, Clock.Delta);
            m_Audio?.SetParameter(new Volume(m_VolumeMul * MathF.Min(speed / m_DistanceDiv, 1)));
        }
    }
}
