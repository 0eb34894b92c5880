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

/// <summary>The parts that a dragon is built from. Those after <see cref="Wings"/> only name second colours.</summary>
public enum DragonViewType
{
    Body = 0,
    Head = 1,
    Tail = 2,
    Leg = 3,
    Arm = 4,
    Neck = 5,
    Wings = 6,
    Undefined = 7,
    Undefined2 = 8,
    Body3 = 9,
    Neck3 = 10,
}
