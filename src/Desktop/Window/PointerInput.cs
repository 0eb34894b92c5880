namespace Marrowvale.Desktop.Window;

/// <summary>Turns the mouse and the fingers on the window into the game's numbered touches on the logical screen.</summary>
internal sealed class PointerInput
{
    /// <summary>The contact that the held mouse button makes. The system numbers no finger 0.</summary>
    public const ulong Mouse = 0;

    private readonly ulong?[] _contacts = new ulong?[Touches.MaxFingers];

    /// <summary>A place in the window, from its top left, on the logical screen that lies between the bars.</summary>
    public static Vec2 ToScreen(Vec2 place, Vec2 windowSize)
    {
        var scale = MathF.Min(windowSize.X / Screen.Width, windowSize.Y / Screen.Height);
        var fromCenter = (place - windowSize / 2) / scale;
        return Screen.Center + fromCenter.WithY(-fromCenter.Y);
    }

    public void Press(ulong contact, Vec2 position)
    {
        var id = Array.IndexOf(_contacts, null);
        var onBars = position != KeptOnScreen(position);
        if (onBars || id < 0 || (contact == Mouse && id != 0) || _contacts.Contains(contact))
        {
            return;
        }
        _contacts[id] = contact;
        InputFeed.FingerDown(id, position);
    }

    public void Move(ulong contact, Vec2 position)
    {
        if (Array.IndexOf(_contacts, contact) is >= 0 and var id)
        {
            InputFeed.FingerMove(id, KeptOnScreen(position));
        }
        else if (contact == Mouse)
        {
            InputFeed.Hover(KeptOnScreen(position));
        }
    }

    public void Release(ulong contact, Vec2 position)
    {
        if (Array.IndexOf(_contacts, contact) is >= 0 and var id)
        {
            _contacts[id] = null;
            InputFeed.FingerUp(id, KeptOnScreen(position));
        }
    }

    public void CancelAll()
    {
        Array.Clear(_contacts);
        InputFeed.CancelAll();
    }

    private static Vec2 KeptOnScreen(Vec2 position) =>
        new(Math.Clamp(position.X, 0, Screen.Width), Math.Clamp(position.Y, 0, Screen.Height));
}
