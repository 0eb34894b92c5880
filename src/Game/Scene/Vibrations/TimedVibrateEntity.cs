namespace Marrowvale.Game.Scene;

/// <summary>Vibrates for a number of physics steps and then removes itself.</summary>
public sealed class TimedVibrateEntity : VibrateEntity
{
    private int m_Frames;

    public void SetFrameCount(int n) => m_Frames = n;

    public override void OnPhysicsStep()
    {
        if (--m_Frames < 0)
        {
            Destroy();
        }
    }
}
