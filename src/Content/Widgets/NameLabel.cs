using System.Globalization;

namespace Marrowvale.Content.Widgets;

/// <summary>A name that somebody typed, shown letter for letter. It ends in "…" if there is no room for all of it.</summary>
public sealed class NameLabel : UiLabel
{
    private string _name = "";

    public NameLabel() => RichText = false;

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public override string Text
    {
        get => _name;
        set => base.Text = _name = value ?? "";
    }

    public override void OnLateFrame()
    {
        if (!Layout.Overflows)
        {
            return;
        }

        var letters = new StringInfo(_name);
        for (var kept = letters.LengthInTextElements - 1; kept > 0 && Layout.Overflows; kept--)
        {
            base.Text = letters.SubstringByTextElements(0, kept).TrimEnd() + "…";
        }
    }
}
