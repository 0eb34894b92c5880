/*
 * SetParent comes first, as all else works through m_Parent; for gold it also hangs the glitter on
 * the character. StartEffect swaps in the material copies, frees the character from its holder and
 * switches off most of its bodies. Update then moves m_Factor, which ShowFactor writes to the
 * copies, up or down by m_FactorDirection. StopEffect only reverses that direction, and Update
 * returns false once the fade is done. Destroy gives back the materials, bodies, eyes and arms.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The spell of stone or gold: it freezes a character, and grows over it in a third of a second.</summary>
public class SimpleAdditionalTextureMaterializer(CharacterMaterializationType type) : MaterializerBase
{
    private const float FactorPerSecond = 3;
    private const float LowestFactor = -0.1f;
    private const int FramesPerGlint = 10;
    private const float GlintScatter = 0.1f;
    private const float GlintInFront = 0.2f;

    /// <summary>1 while it grows or holds, -1 while it fades, and 0 before it starts.</summary>
    public float m_FactorDirection;

    private readonly CharacterMaterializationType m_Type = type;
    private readonly List<ParticleEmitter> m_Particles = [];
    private readonly List<Node> m_Putos = [];
    private float m_Factor;
    /// <summary>
    /// Stays null for stone, or when no effect could be created, and Discard then has nothing to
    /// remove.
    /// </summary>
    private Node? m_ParticlesRoot;

    public CharacterMaterializationType GetMaterializationType() => m_Type;

    public float GetDirection() => m_FactorDirection;

    public override void SetParent(CharacterMaterializer parent)
    {
        base.SetParent(parent);
        if (
            m_Type != CharacterMaterializationType.Gold
            || ParticleManager.CreateEffect(ParticleType.PRT_GoldShivering, Vec3.Zero, float.MaxValue)
                is not { } glitter
        )
        {
            return;
        }

        glitter.SetParent(parent.Node);
        glitter.LocalPosition = Vec3.Zero;
        m_ParticlesRoot = glitter;
        m_Particles.Clear();
        m_Particles.AddRange(glitter.GetAllBelow<ParticleEmitter>(includeInactive: true));
        GeneratePosition();
    }

    public override void StartEffect()
    {
        base.StartEffect();
        m_Parent.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ForcedRelease(snapper));
        m_FactorDirection = 1;
        m_Parent.RunChildsObjectScope<PhysicsBody>(body =>
        {
            // Bodies are switched off under this spell's key, and Destroy has to use the same key
            // to switch them on again.
            if (!StaysOn(body))
            {
                body.EnableBy(false, this.HashKey());
            }
        });
        // Needs the copies that base.StartEffect has put in m_Materials; before that there is
        // nothing to write to.
        ShowFactor(0);
        m_Parent.Decide<StonedDecisionType>(true);
        // Comes after base.StartEffect, which ends by setting the eyes to Auto.
        SetEyes(CharacterEyesState.LockClosed);
        m_Parent.RunChildsObjectScope<CharacterTriggerAnimationCenter>(arms => arms.SetEnable(false));
        m_Parent.RunChildsObjectScope<CharacterTrigger>(trigger =>
        {
            // Whatever is mounted on the other triggers is dropped; the body trigger keeps its
            // own.
            if (trigger is not CharacterTriggerBody)
            {
                trigger.UnMountForcedAll();
            }
        });
    }

    /// <summary>The copy keeps the character's own pictures and colours under the stone or gold.</summary>
    public override Material? CreateMaterial(Material material) =>
        CharacterMaterializationManager.Instance.OrNull()?.GetSource(material, m_Type) is { } source
            ? material.Copy(source.Look)
            : null;

    public override void Destroy()
    {
        // Restores the materials by looking them up in m_Materials, then clears it.
        base.Destroy();
        m_Parent.RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(true, this.HashKey()));
        m_Parent.Decide<StonedDecisionType>(false);
        // Lifts the LockClosed that StartEffect set, before the eyes go back to Auto.
        SetEyes(CharacterEyesState.UnLockClosed);
        SetEyes(CharacterEyesState.Auto);
        Discard();
        m_Parent.RunChildsObjectScope<CharacterTriggerAnimationCenter>(arms => arms.SetEnable(true));
    }

    public override void StopEffect() => m_FactorDirection = -1;

    public override bool Update()
    {
        var factor = Math.Clamp(m_Factor + m_FactorDirection * FactorPerSecond * Clock.Delta, LowestFactor, 1);
        // Once the factor rests at 1 the copies need no more writing.
        if (factor != m_Factor)
        {
            ShowFactor(m_Factor = factor);
        }

        if (AdvancedTime.Instance.m_Frame % FramesPerGlint == 0)
        {
            GeneratePosition();
        }

        // The direction keeps a spell alive while its factor is still 0. In a fade at 0.05 a
        // frame, 0.02 becomes -0.03 and the spell is over.
        return m_Factor > 0 || m_FactorDirection > 0;
    }

    public override void Discard()
    {
        if (m_ParticlesRoot != null)
        {
            SceneObjectHelper.SafeDestroyObject(m_ParticlesRoot);
        }
    }

    /// <summary>Moves the glitter to another spot of the statue.</summary>
    public void GeneratePosition()
    {
        // The first call only collects the slots and moves nothing; a character without any is
        // searched again each time.
        if (m_Putos.Count == 0)
        {
            m_Parent.RunChildsObjectScope<Putos>(slot => m_Putos.Add(slot.Node));
            return;
        }

        var scatter = new Vec3(
            Rng.Range(-GlintScatter, GlintScatter),
            Rng.Range(-GlintScatter, GlintScatter),
            -GlintInFront
        );
        // The remainder keeps the index below the count. The world point is turned into the
        // parent's space, where the glitter sits at the origin.
        var point = m_Parent.Node.ToLocal(m_Putos[Rng.Range(0, 1_000_000) % m_Putos.Count].Position + scatter);
        foreach (var emitter in m_Particles)
        {
            emitter.ShapePosition = point;
        }
    }

    /// <summary>A statue can still be picked up, and be given the book that turns it back.</summary>
    private bool StaysOn(PhysicsBody body) =>
        body.GetBodyType() switch
        {
            PhysicsBodyType.Click => body.GetRoot() == m_Parent.Node,
            PhysicsBodyType.MountHolder => body.GetRoot().Has<CharacterTriggerBody>(),
            _ => false,
        };

    /// <summary>
    /// Writes to the copies only, so the character's own materials keep their values.
    /// </summary>
    private void ShowFactor(float factor)
    {
        foreach (var copy in m_Materials.Values)
        {
            copy.Set(MaterialKeys.Factor, factor);
        }
    }
}
