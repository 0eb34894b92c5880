namespace Marrowvale.Game.Characters;

/// <summary>A hat. It keeps its size on people, and is scaled within its limits on other wearers.</summary>
public class HatMount : Mount
{
    public float m_MinScale = 1;
    public float m_MaxScale = 1;

    /// <summary>It covers the eyes, so it knocks glasses off.</summary>
    public bool m_NoGlasses;

    public float GetMinScale() => m_MinScale;

    public float GetMaxScale() => m_MaxScale;

    public bool NoGlasses() => m_NoGlasses;
}
