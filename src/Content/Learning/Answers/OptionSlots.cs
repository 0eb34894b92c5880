using Brindle.MathsTemplate;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>Wires the option slots of a button panel: each is a button with a placeholder to glide after.</summary>
internal static class OptionSlots
{
    private const int GlideSpeed = 500;

    /// <summary>A root with its panel and that panel's lower part, which is hidden until a question is set up.</summary>
    public static T NewPanel<T>(string name)
        where T : ButtonTemplate, new()
    {
        var panel = Ui.Screen(name).Add<T>();
        panel.lowerPanel = panel.AddLayer("LowerPanel").Hidden().Node;
        return panel;
    }

    extension(ButtonTemplate panel)
    {
        /// <summary>Two layouts alike, one on the other: the first for the placeholders, the second for the buttons.</summary>
        public (Node Places, Node Buttons) AddLayouts(Func<string, Component> addLayout)
        {
            var places = addLayout("Places").Node;
            return (places, panel.buttonPanel = addLayout("Options").Node);
        }

        /// <summary>Makes a picture the next slot. It has no sound of its own: the run plays that of the verdict.</summary>
        public OptionData AddSlot(UiImage face, UiLabel text, Node places)
        {
            var node = face.Node;
            var (width, height) = face.Rect.Size;
            var index = panel.options.Length;
            node.Name = $"Option{index + 1}";
            node.Add<UiGroup>();
            node.AddHintSpark(width, height);
            node.AddRightSpark(MathF.Min(width, height) / 360);
            var slot = new OptionData
            {
                m_buttonObject = node,
                m_button = node.Add(() => new UiButton { PressedScale = 0.93f }),
                m_buttonImage = face,
                m_buttonText = text,
                m_tweenPanel = node.Pops<TweenPanel>(delay: 0.2f + 0.3f * index),
                m_tweenButton = node.Add(() =>
                    new TweenButton
                    {
                        dummy = places.AddBox($"Place{index + 1}", width, height).Node,
                        index = index,
                        followspeed = GlideSpeed,
                    }
                ),
            };
            panel.options = [.. panel.options, slot];
            return slot;
        }

        public OptionData AddCardSlot((Node Places, Node Buttons) layouts, Vec2 size, float fontSize)
        {
            var card = layouts.Buttons.AddAnswerCard("Option", AnswerLook.ToneOf(panel.options.Length), size.X, size.Y);
            return panel.AddSlot(card, card.AddCardText(fontSize), layouts.Places);
        }
    }
}
