namespace Marrowvale.Desktop.Tests.Window;

/// <summary>Two input fields, white on black: a plain one in the upper half of the window and a masked one below.</summary>
public sealed class TypingProbe : Component
{
    private Node? _selected;
    private int _steadyFrames;
    private int _visits;

    public override void OnFirstFrame()
    {
        Node.Add<UiCanvas>();
        Node.Add<UiEventSystem>();
        AddField("plain", bottom: 0.5f, masked: false);
        AddField("masked", bottom: 0, masked: true);
        EngineLog.Info("probe");
    }

    /// <summary>Says when a field that was clicked takes text: the window listens from the next frame on.</summary>
    public override void OnLateFrame()
    {
        _steadyFrames = UiEventSystem.Selected == _selected ? _steadyFrames + 1 : 0;
        _selected = UiEventSystem.Selected;
        if (_steadyFrames == 2 && _selected != null)
        {
            EngineLog.Info($"field {++_visits} listens");
        }
    }

    private void AddField(string name, float bottom, bool masked)
    {
        var node = new Node(name, Node);
        node.UiRect.SetAnchors(new Vec2(0, bottom), new Vec2(1, bottom + 0.5f));
        node.UiRect.SetOffsets(Vec2.Zero, Vec2.Zero);
        node.Add<UiTexture>().Colour = Rgba.Black;
        var label = new Node("Text", node).Add(() => new UiLabel { FontSize = 120 });
        label.Rect.Stretch();
        var field = node.Add(() => new UiInputField { Label = label });
        field.Masked = masked;
        field.Submitted.Add(text => EngineLog.Info($"{name} holds [{text}]"));
    }
}
