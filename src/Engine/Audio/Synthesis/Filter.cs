namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>A two-pole state-variable filter, which stays stable while its frequency sweeps.</summary>
internal struct Filter
{
    /// <summary>The resonance at which the pass band is flat.</summary>
    public const double Flat = 0.707;

    // An inaudible offset keeps the state out of the denormal range, where arithmetic is very slow.
    private const float Floor = 1e-18f;

    private float gain;
    private float damping;
    private float scale;
    private float bandState;
    private float lowState;

    public float Low;
    public float Band;
    public float High;

    public Filter(double hz, double resonance = Flat) => Tune(hz, resonance);

    public void Tune(double hz, double resonance)
    {
        gain = (float)Math.Tan(Math.PI * Math.Clamp(hz / Wave.Rate, 0.0005, 0.45));
        damping = (float)(1 / resonance);
        scale = 1 / (1 + gain * (gain + damping));
    }

    /// <summary>Takes one sample; the three outputs are then in <see cref="Low"/>, Band and High.</summary>
    public void Feed(float input)
    {
        float band = scale * (bandState + gain * (input + Floor - lowState));
        Low = lowState + gain * band;
        bandState = 2 * band - bandState;
        lowState = 2 * Low - lowState;
        Band = band * damping;
        High = input - Band - Low;
    }
}
