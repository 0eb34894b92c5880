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

/// <summary>A localised label whose links open a web page or a new mail when they are tapped.</summary>
public sealed class LocaliseHyperText : LocaliseText, IClickListener
{
    public override void OnCreate()
    {
        base.OnCreate();
        TakesTouches = true;
    }

    public bool Listens(PointerAction action, PointerEvent pointer) => LinkAt(pointer.Position) is not null;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (LinkAt(pointer.Position) is not { } target)
        {
            return;
        }

        if (target.Contains("http"))
        {
            OutsideLinks.OpenPage(target);
        }
        else
        {
            OutsideLinks.OpenMail(target);
        }
    }
}
