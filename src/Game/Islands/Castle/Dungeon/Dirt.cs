namespace Marrowvale.Game.Islands.Castle;

/// <summary>A stain that fades under a cleaning tool, twice as fast when the tool scrubs.</summary>
public class Dirt : InteractableObject
{
    private const float SecondsToFade = 1.5f;
    private const float ScrubDistance = 0.1f;
    private const float SparkleSeconds = 2;

    /// <summary>Its alpha is the stain's strength.</summary>
    public SpriteView m_Sprite = null!;

    private PhysicsBody? m_CleaningBody;
    private Vec3 m_LastPosition;

    private float Strength
    {
        get => m_Sprite.Tint.A;
        set => m_Sprite.Tint = m_Sprite.Tint.WithAlpha(value);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_CleaningBody != null || !p.GetRoot().Has<DirtCleaner>())
        {
            return;
        }

        m_CleaningBody = p;
        m_LastPosition = p.Node.Position;
        StartRoutine(CleanMethod(p));
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p == m_CleaningBody)
        {
            StopAllRoutines();
            m_CleaningBody = null;
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        StopAllRoutines();
    }

    public override StateMicroSaveData? GetState() => new FloatMicroSaveData { ValueF = Strength };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is FloatMicroSaveData saved)
        {
            Strength = saved.ValueF;
        }
    }

    private IEnumerator CleanMethod(PhysicsBody tool)
    {
        while (true)
        {
            var position = tool.Node.Position;
            if (Vec3.Distance(position, m_LastPosition) >= ScrubDistance && FadeAway(tool, position))
            {
                yield break;
            }

            yield return null;
            if (FadeAway(tool, position))
            {
                yield break;
            }
        }
    }

    /// <returns>Whether that was the last of the stain.</returns>
    private bool FadeAway(PhysicsBody tool, Vec3 position)
    {
        m_LastPosition = position;
        Strength -= Clock.Delta / SecondsToFade;
        if (Strength > 0)
        {
            return false;
        }

        tool.Node.PlaySound(CastleSounds.MagicDust);
        ParticleManager.CreateEffect(ParticleType.MagicDust, Node.Position, SparkleSeconds);
        SceneObjectHelper.SafeDestroyObject(Node);
        return true;
    }
}
