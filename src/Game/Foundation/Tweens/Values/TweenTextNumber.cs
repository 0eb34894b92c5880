/*
 * Blends between two numbers and writes each step to the node as text with a postfix.
 */
using System.Globalization;

namespace Marrowvale.Game.Foundation;

/// <summary>Counts a shown number up or down.</summary>
public class TweenTextNumber : TweenBetween<float>
{
    public float currentNumber;
    public string m_Postfix = "";

    public static TweenTextNumber Begin(Node go, float duration, float to, float from) =>
        AtOnce(Between<TweenTextNumber>(go, duration, from, to), duration);

    protected override void OnUpdate(float factor, bool isFinished)
    {
        currentNumber = Maths.Lerp(from, to, factor);
        // Shown without decimals, so 2.6 reads as 3, while currentNumber keeps the fraction.
        PlayChangeText.Write(Node, currentNumber.ToString("0", CultureInfo.InvariantCulture) + m_Postfix);
    }
}
