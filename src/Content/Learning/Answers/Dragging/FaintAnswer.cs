namespace Marrowvale.Content.Learning;

/// <summary>Traces a label while a hint shows it faintly: by itself, the hint is too pale for a child to notice.</summary>
internal sealed class FaintAnswer : Component
{
    private const float TraceAlpha = 0.4f;

    public UiLabel Answer = null!;
    public UiGroup Hint = null!;

    public override void OnLateFrame()
    {
        var trace = Get<UiLabel>()!;
        trace.Text = Answer.Node.IsActive && Hint.Alpha is > 0 and < 1 ? Answer.Text : "";
        trace.Alpha = TraceAlpha;
    }
}
