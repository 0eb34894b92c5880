/*
 * Drives a looping sound, an air stream and one coloured stream of hair per touched creature from
 * two pieces of state: m_Pressed and the set m_Effects. The event handlers call their base first
 * and then RefreshVolumeAndParticles, which brings sound and emitters into line with that state.
 * It compares m_Effects with the keys of m_Particles, so a repeated refresh doesn't start a second
 * stream for the same creature.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The hair dryer: it blows while it is held, and sends the hair flying of whoever it is waved at.</summary>
public class HairDryer : DynamicBrush
{
    private const float FadeSeconds = 2;

    /// <summary>Hair whose red, green and blue add up to this much counts as white.</summary>
    private const float White = 2.9f;

    /// <summary>The air stream.</summary>
    public ParticleEmitter m_RootParticles = null!;

    /// <summary>A stream of hair, of which each creature gets a copy.</summary>
    public Node m_Source = null!;
    private readonly HashSet<HorseBrushEffect> m_Effects = [];
    /// <summary>
    /// The streams now running, which catch up with m_Effects at the next refresh.
    /// </summary>
    private readonly Dictionary<HorseBrushEffect, Node> m_Particles = [];
    private AudioElement? m_DragAudio;

    public override void Init()
    {
        base.Init();
        m_Source.SetActive(false);
        m_DragAudio = Node.PrepareLoop(ForestSounds.Floor1.HairDryerLoop);
        RefreshVolumeAndParticles();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        RefreshVolumeAndParticles();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        RefreshVolumeAndParticles();
    }

    public override void ResetState()
    {
        base.ResetState();
        // With the set empty, the refresh below ends every stream that is still running.
        m_Effects.Clear();
        RefreshVolumeAndParticles();
    }

    public override void InteractionAdded(Component o)
    {
        base.InteractionAdded(o);
        m_Effects.Add((HorseBrushEffect)o);
        RefreshVolumeAndParticles();
    }

    public override void InteractionRemoved(Component o)
    {
        base.InteractionRemoved(o);
        m_Effects.Remove((HorseBrushEffect)o);
        RefreshVolumeAndParticles();
        StaticGetParentObject(o.Node)?.Run<CharacterEmotions>(face => face.PlayExpression(ExpressionType.Wow));
    }

    public void RefreshVolumeAndParticles()
    {
        Misc.EnableEmission(m_RootParticles, m_Pressed);
        m_DragAudio?.Pause(!m_Pressed);
        var (volume, pitch) = m_Effects.Count > 0 ? (1, 1.1f) : (0.4f, 0.8f);
        m_DragAudio?.SetParameter(new Volume(volume));
        m_DragAudio?.SetParameter(new AudioPitch(pitch));

        // If A and B have streams and only B is still in m_Effects, A's stream ends and B's runs
        // on. Emission stops at once, but the node gets two more seconds for the hairs already in
        // the air.
        foreach (var dry in m_Particles.Keys.Except(m_Effects).ToList())
        {
            m_Particles.Remove(dry, out var stream);
            StaticRunChilds<ParticleEmitter>(stream!, emitter => emitter.Emitting = false);
            stream!.Destroy(FadeSeconds);
        }
        foreach (var blown in m_Effects.Except(m_Particles.Keys).ToList())
        {
            m_Particles[blown] = StartStream(HairColourOf(blown));
        }
    }

    /// <summary>
    /// Takes the last colour whose sum is below 2.9: 0.9 + 0.9 + 0.9 = 2.7 counts, 1 + 1 + 0.95 =
    /// 2.95 is passed over. If none counts, the hair is white.
    /// </summary>
    private static Rgba HairColourOf(HorseBrushEffect creature) =>
        creature.GetColors().Values.LastOrDefault(hair => hair.R + hair.G + hair.B < White, Rgba.White).WithAlpha(1);

    private Node StartStream(Rgba colour)
    {
        var stream = m_Source.Copy(m_Source.Parent);
        stream.SetActive(true);
        StaticRunChilds<ParticleEmitter>(stream, emitter => emitter.StartColourMin = emitter.StartColourMax = colour);
        return stream;
    }
}
