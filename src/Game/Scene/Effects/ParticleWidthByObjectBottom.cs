/*
 * Scales a splash emitter from the width of an object: SetWidth sets the radius and, where the
 * switches allow, the burst, size and speed. Init only starts the emitter playing.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Makes a splash as big as the thing that fell in.</summary>
public class ParticleWidthByObjectBottom : Component
{
    private const float WidestObject = 2.4f;
    private const float FewestParticles = 3;
    private const float SmallestSize = 0.15f;
    private const float LowestSpeed = 2;

    public ParticleEmitter m_Particles = null!;
    public bool m_ControllSize = true;
    public bool m_ControllSpeed = true;
    public bool m_ControllEmission = true;
    public float m_EmissionMultiplicator = 16;

    public void Init() => m_Particles.Play();

    public void SetWidth(float width)
    {
        m_Particles.ShapeRadius = width / 2;
        if (m_ControllEmission)
        {
            // Only the first burst is replaced; later ones are kept. At the default multiplicator
            // a width of 1 gives 16 * 1 + 3 = 19, and a width of 0 still gives 3.
            m_Particles.Bursts =
            [
                new(0, m_EmissionMultiplicator * width + FewestParticles),
                .. m_Particles.Bursts.Skip(1),
            ];
        }
        // Runs from 1 to 2: a width of 1.2 gives 1.5, so size reaches 0.225 and speed 3. Beyond
        // 2.4 these stop growing, while radius and burst do not.
        var growth = 1 + Maths.Clamp01(width / WidestObject);
        if (m_ControllSize)
        {
            m_Particles.StartSize = UpTo(SmallestSize * growth);
        }
        if (m_ControllSpeed)
        {
            m_Particles.StartSpeed = UpTo(LowestSpeed * growth);
        }
    }

    private static FloatRange UpTo(float most) => new(most / 2, most);
}

/// <summary>Gives a splash the colour of the pool it comes from.</summary>
public class ParticleWidthWithColor : Component
{
    public ParticleEmitter m_Particles = null!;

    public void SetColor(Rgba c) => Misc.SetStartColor(m_Particles, c);
}
