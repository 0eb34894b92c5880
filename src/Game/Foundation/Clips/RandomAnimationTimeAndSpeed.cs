namespace Tumbocraft.Services.Utils;

/// <summary>Gives a loop a speed and a phase of its own, so that copies of one prop move out of step.</summary>
public class RandomAnimationTimeAndSpeed : Component
{
    public string m_AnimationName = "";
    public ClipPlayer m_Animation = null!;
    public Vec2 m_RandomSpeed = new(1, 1);
    public Vec2 m_RandomOffset = new(0, 1);

    public override void OnActivate()
    {
        if (m_Animation[m_AnimationName] is { } clip)
        {
            clip.Speed = Misc.Random(m_RandomSpeed.X, m_RandomSpeed.Y);
            clip.NormalizedTime = Misc.Random(m_RandomOffset.X, m_RandomOffset.Y);
        }
    }
}
