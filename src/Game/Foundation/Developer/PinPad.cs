/*
 * Collects digits until there are as many as the PIN has, then hides the pad and runs the callback
 * if they match.
 */
namespace Tumbocraft.Services.DevConsole;

/// <summary>Gives one try at a PIN, and closes whether it was right or wrong.</summary>
public class PinPad : Component
{
    public UiLabel Message = null!;
    public UiLabel Dots = null!;

    private string _pin = "";
    private string _typed = "";
    private Action? _accepted;

    public void Ask(string pin, string message, Action accepted)
    {
        // Starts afresh, so digits left from an attempt that was closed early do not count towards
        // this one.
        _pin = pin;
        _typed = "";
        _accepted = accepted;
        Message.Text = message;
        Dots.Text = "";
        Node.SetActive(true);
    }

    public void Press(char digit)
    {
        _typed += digit;
        Dots.Text = new('•', _typed.Length);
        if (_typed.Length < _pin.Length)
        {
            return;
        }

        Close();
        if (_typed == _pin)
        {
            _accepted?.Invoke();
        }
    }

    public void Close() => Node.SetActive(false);
}
