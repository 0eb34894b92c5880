/*
 * Turns emission on or off for the emitters on its node and hides their renderers separately. A
 * silent switch-off hides them at once; otherwise CountDown waits until m_Time runs out, so
 * particles already in the air can fade.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Switches the emitters of its own node: a character's bubbles, smell or sleep.</summary>
public class ParticlesController : InteractableObject
{
    /// <summary>How long the particles in the air stay visible after it is switched off.</summary>
    public float m_DisableTime = 3;
    /// <summary>
    /// Seconds left before the renderers are hidden; zero or less means that no countdown is
    /// pending.
    /// </summary>
    public float m_Time = -1;

    public override void OnActivate()
    {
        base.OnActivate();
        // A positive time means a switch-off was still counting, so it goes on from what is left.
        // Stopping routines first keeps two countdowns from draining the same field.
        if (m_Time > 0)
        {
            StopAllRoutines();
            StartRoutine(CountDown());
        }
    }

    public virtual void Enable(bool e, bool silent)
    {
        StopAllRoutines();
        foreach (var emitter in GetAll<ParticleEmitter>())
        {
            Misc.EnableEmission(emitter, e);
            if (e)
            {
                emitter.Play();
            }
        }

        if (e || silent)
        {
            // Clearing the time keeps a later OnActivate from resuming an old countdown and hiding
            // emitters that are on again.
            m_Time = -1;
            Show(e);
        }
        else
        {
            m_Time = m_DisableTime;
            StartRoutine(CountDown());
        }
    }

    public Dictionary<string, Rgba> GetColors()
    {
        var colours = new Dictionary<string, Rgba>();
        foreach (var emitter in GetAll<ParticleEmitter>())
        {
            // Emitters that share a name share one entry, and the last one's colour stays.
            colours[emitter.Name] = emitter.StartColour;
        }
        return colours;
    }

    private void Show(bool isShown) => Run<ParticleEmitter>(emitter => Misc.EnableRenderer(emitter, isShown));

    private IEnumerator CountDown()
    {
        while ((m_Time -= Clock.Delta) > 0)
        {
            yield return null;
        }
        Show(false);
    }
}
