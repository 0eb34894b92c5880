namespace Tumbocraft.Services.Utils;

/// <summary>Poses a gauge, button or lever at a factor of its clip.</summary>
public class OptiMomentFactorAnimation : OptiAnimationBase
{
    public ClipPlayer m_Animation = null!;
    public float m_F;
    public float m_LengthMul = 0.999f;

    public override void OnCreate()
    {
        m_Animation.DefaultPlayback?.Speed = 0;
        m_Animation.Enabled = false;
    }

    public override void OnActivate() => SetF(m_F);

    public float GetF() => m_F;

    public void SetF(float f)
    {
        StopAllRoutines();
        m_F = f;
        m_Animation.TakeOverDefaultClip()?.NormalizedTime = m_LengthMul * f;
        StartRoutine(RestAfterFrame());
    }

    private IEnumerator RestAfterFrame()
    {
        yield return Wait.EndOfFrame;
        m_Animation.Rest();
    }
}
