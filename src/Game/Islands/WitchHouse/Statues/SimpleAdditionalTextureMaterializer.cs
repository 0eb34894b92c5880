namespace Marrowvale.Game.Islands.WitchHouse.Statues;

/// <summary>The spell of stone or gold.</summary>
public class SimpleAdditionalTextureMaterializer : MaterializerBase
{
    /// <summary>1 while it grows or holds, -1 while it fades, and 0 before it starts.</summary>
    public float m_FactorDirection;

    public float GetDirection() => m_FactorDirection;
}
