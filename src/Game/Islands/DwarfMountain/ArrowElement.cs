namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>What an arrow is tipped with.</summary>
public enum ArrowElementType
{
    Simple1,
    Simple2,
    Fire,
    Ice,
}

/// <summary>The saved element of an arrow.</summary>
public class ArrowMicroSaveData : StateMicroSaveData
{
    public ArrowElementType m_Element;
}

/// <summary>Shows an arrow as plain, burning or frozen.</summary>
public class ArrowElement : InteractableObject
{
    private const float EffectSeconds = 2;

    private static readonly Vec3 EffectOffset = new(0, 0, 0.01f);

    /// <summary>One look for each element, in the order of the elements.</summary>
    public Node[] m_ArrowVisuals = [];
    public ArrowElementType m_CurrentElement;

    public void ChangeArrowVisual(ArrowElementType type, bool useFX)
    {
        m_CurrentElement = type;
        for (var i = 0; i < m_ArrowVisuals.Length; i++)
        {
            m_ArrowVisuals[i].SetActive(i == (int)type);
        }

        if (useFX)
        {
            ParticleManager.CreateEffect(ParticleType.MNT_ArrowChange, EffectOffset, Node, EffectSeconds);
            Node.PlaySound(CastleSounds.MagicDust);
        }
    }

    public override StateMicroSaveData GetState() => new ArrowMicroSaveData { m_Element = m_CurrentElement };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ArrowMicroSaveData saved)
        {
            ChangeArrowVisual(saved.m_Element, useFX: false);
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        ChangeArrowVisual(m_CurrentElement, useFX: false);
    }
}

/// <summary>A quiver that never empties, and gives arrows with a random tip.</summary>
public class ArrowInstanceCreator : ObjectInstanceCreator
{
    public ArrowElementType[] m_AvailableArrows = [];

    public override Node CreateObject()
    {
        var made = base.CreateObject();
        StaticRun<ArrowElement>(
            made,
            arrow => arrow.ChangeArrowVisual(m_AvailableArrows[Rng.Range(0, m_AvailableArrows.Length)], useFX: false)
        );
        return made;
    }
}

/// <summary>Marks a bow; one of fire or ice passes its element on to the arrow.</summary>
public class BowType : Component
{
    public ArrowElementType m_BowElement;

    public ArrowElementType GetBowType() => m_BowElement;
}
