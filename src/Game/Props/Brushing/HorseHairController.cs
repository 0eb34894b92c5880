namespace Marrowvale.Game.Props;

/// <summary>The hair that flies from one part of an animal while it is brushed.</summary>
public class HorseHairController : ParticlesController
{
    public DynamicBrushType m_Type;
    public bool m_Colorificable;

    public void SetColors(Rgba c, Rgba ca)
    {
        if (m_Colorificable)
        {
            Run<ParticleEmitter>(hair =>
            {
                hair.StartColourMin = c;
                hair.StartColourMax = ca;
            });
        }
    }

    public DynamicBrushType GetBrushType() => m_Type;
}
