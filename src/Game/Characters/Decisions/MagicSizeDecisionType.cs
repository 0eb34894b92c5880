/*
 * Holds a size step and passes it as a scale to the character's DynamicScaler, over 2 seconds for
 * a spell and 0.1 when a saved state is applied.
 */
using System.Globalization;

namespace Marrowvale.Game.Characters;

/// <summary>How far the magic book has shrunk or grown a character: one step either way at most.</summary>
public class MagicSizeDecisionType : DecisionTypeBase
{
    private const float ScalePerStep = 0.25f;
    private const float SpellSeconds = 2;
    private const float LoadSeconds = 0.1f;

    public int m_Size;

    public int GetSizeEffect() => m_Size;

    public void AddSizeEffect(int size) => Resize(m_Size + size, SpellSeconds);

    public override void ResetState() => m_Size = 0;

    public override string GetState() => m_Size.ToString(CultureInfo.InvariantCulture);

    public override void ApplyState(string state) =>
        Resize(int.Parse(state, CultureInfo.InvariantCulture), LoadSeconds);

    private void Resize(int size, float seconds)
    {
        // The sum is clamped before it is scaled: at 1, another +1 stays 1, so the scale is 0.75,
        // 1 or 1.25.
        m_Size = Math.Clamp(size, -1, 1);
        m_Parent.Run<DynamicScaler>(scaler => scaler.SetScale(1 + ScalePerStep * m_Size, seconds));
    }
}
