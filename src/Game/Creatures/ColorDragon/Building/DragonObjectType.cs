namespace Marrowvale.Game.Creatures;

/// <summary>Says which part of a dragon an object is.</summary>
public class DragonObjectType : CompositorObjectTypeBase
{
    public DragonViewType m_Type;

    /// <summary>It is a ghost that only shows where a part goes.</summary>
    public bool m_TemplatePart;

    /// <summary>A dragon is complete without it.</summary>
    public bool m_AdditionalObject;

    public DragonViewType GetObjectType() => m_Type;

    public override int GetObjectTypeInt() => (int)m_Type;

    public override bool IsTemplatePart() => m_TemplatePart;

    public bool IsAdditional() => m_AdditionalObject;
}
