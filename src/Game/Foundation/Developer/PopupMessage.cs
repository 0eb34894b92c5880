/*
 * Shows one reusable message box, hidden on creation and again by its OK button, with a title
 * coloured by style.
 */
namespace Tumbocraft.Services.DevConsole;

/// <summary>A message to a tester, which stays until OK is pressed.</summary>
public class PopupMessage : Component
{
    public UiLabel _title = null!;
    public UiLabel _description = null!;
    public UiButton _okButton = null!;

    public enum MessageStyle
    {
        Default = 0,
        Success = 1,
        Error = 2,
    }

    public override void OnCreate()
    {
        _okButton.Clicked.Add(() => Node.SetActive(false));
        Node.SetActive(false);
    }

    public void Show(string title, string description, MessageStyle style)
    {
        // Texts and colour are set before the node is activated, so the box never appears with the
        // previous message. An undefined style throws before that point and leaves the node's
        // visibility as it was.
        _title.Text = title;
        _description.Text = description;
        _title.Colour = style switch
        {
            MessageStyle.Default => Rgba.Black,
            MessageStyle.Success => Rgba.Green,
            MessageStyle.Error => Rgba.Red,
            _ => throw new ArgumentOutOfRangeException(nameof(style)),
        };
        Node.SetActive(true);
    }
}
