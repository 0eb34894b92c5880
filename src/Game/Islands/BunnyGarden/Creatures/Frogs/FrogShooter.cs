/*
 * Plays one tongue shot as a chain of tweens. Shoot sends the tip out, Catch takes the fly from
 * the home's swarm and pulls the tip back, and Swallow ends with sound and crumbs. Each step
 * starts only when the tween before it finishes.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog's tongue: its tip flies out, catches a fly and snaps back.</summary>
public class FrogShooter : AdvancedBehaviour_Old
{
    private const float OutSeconds = 0.15f;
    private const float BackSeconds = 0.25f;
    private const float EffectSeconds = 2;
    private const float SilentEatSeconds = 1.5f;

    private static readonly Rgba Crumbs = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>Where the tip rests.</summary>
    public Node m_Center = null!;

    /// <summary>The tip.</summary>
    public Node m_Mover = null!;

    /// <summary>The fly that is shown on the tip.</summary>
    public Node m_Fly = null!;
    public ClipPlayer m_Animation = null!;

    public override void OnCreate() => m_Animation.Play("IdleAnimation");

    public void Shoot(Vec3 target)
    {
        m_Animation.Play("ShootAnimation");
        // Keeping the tip's own depth makes it fly in the plane of the picture.
        target = target.WithZ(m_Mover.Position.Z);
        // The tip starts from its rest, kept as a local position so that it returns to the frog.
        var rest = m_Mover.LocalPosition = m_Center.LocalPosition;
        TweenAdaptive.Begin(m_Mover).Stop().Position(target, OutSeconds).FinishMethod(() => Catch(target, rest)).Go();
    }

    private void Catch(Vec3 target, Vec3 rest)
    {
        // Dec hides the last active fly just as its double appears on the tip; the tenth catch
        // moves the swarm.
        Run<FrogBehaviourModel>(frog => frog.GetHome()?.Dec());
        m_Fly.SetActive(true);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, target, EffectSeconds);
        Node.PlaySound(CastleSounds.Snap);
        TweenAdaptive.Begin(m_Mover).Stop().LocalPosition(rest, BackSeconds).FinishMethod(Swallow).Go();
    }

    private void Swallow()
    {
        m_Fly.SetActive(false);
        m_Animation.Play("EatAnimation");
        // This length holds for the crumbs if no child has a voice.
        var seconds = SilentEatSeconds;
        RunChilds<CharacterSound>(voice => seconds = voice.PlaySound(ExpressionType.Eat));
        RunChilds<MouthEater>(mouth => mouth.PlayEatParticles(Crumbs, seconds));
    }
}
