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

/// <summary>Marks a tool that rubs <see cref="Dirt"/> away.</summary>
public class DirtCleaner : InteractableObject;

/// <summary>The places where stains appear: one more at every visit, while a place is free.</summary>
public class DirtPositions : ObjectInstanceCreator
{
    public Node[] m_Positions = [];

    public override void PostLoad() => RecreateDirt();

    public void RecreateDirt()
    {
        if (GetRandomTransform() is not { } place)
        {
            return;
        }

        var stain = CreateObject();
        stain.SetParent(place);
        stain.LocalPosition = Vec3.Zero;
    }

    /// <summary>A free place, if any. The last of them is taken only when it is the only one.</summary>
    public Node? GetRandomTransform()
    {
        var free = Array.FindAll(m_Positions, place => place.Children.Count == 0);
        return free.Length == 0 ? null : free[Rng.Range(0, free.Length - 1)];
    }
}
