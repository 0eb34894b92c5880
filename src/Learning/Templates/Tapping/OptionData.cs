/*
 * Groups the node, button, image, text and tween components of one option, so that a template
 * reaches them through a single index.
 */
using Brindle.Tween.Utility;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>One option slot of a button panel.</summary>
public sealed class OptionData
{
    public Node m_buttonObject = null!;
    public UiButton m_button = null!;
    public UiImage m_buttonImage = null!;
    public TweenPanel m_tweenPanel = null!;
    public TweenButton m_tweenButton = null!;
    public UiLabel m_buttonText = null!;
}
