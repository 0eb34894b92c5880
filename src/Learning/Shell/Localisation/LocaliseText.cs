using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Learning.Shell;

/// <summary>A label that is given a key and shows the server's text for it.</summary>
public class LocaliseText : UiLabel
{
    [AllowNull]
    public override string Text
    {
        get => base.Text;
        set => base.Text = LocalisationHandler.Localise(value);
    }

    // A screen may be built before the texts arrive, and may be drawn before its first frame.
    public override void OnActivate()
    {
        base.OnActivate();
        Text = Text;
    }

    public override void OnFirstFrame() => Text = Text;
}
