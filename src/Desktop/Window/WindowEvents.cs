using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>Passes what happens to the window on to the game: touches, keys, focus, minimising and closing.</summary>
internal sealed unsafe class WindowEvents
{
    /// <summary>The setting in which the game remembers whether the player switched to full screen.</summary>
    public const string FullscreenKey = "Fullscreen";

    private const ulong EchoNanoseconds = 40_000_000;

    private static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_LSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_RSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_LCTRL] = Key.Control,
        [SDL_Keycode.SDLK_RCTRL] = Key.Control,
        [SDL_Keycode.SDLK_LGUI] = Key.Control,
        [SDL_Keycode.SDLK_RGUI] = Key.Control,
        [SDL_Keycode.SDLK_A] = Key.A,
        [SDL_Keycode.SDLK_C] = Key.C,
        [SDL_Keycode.SDLK_V] = Key.V,
        [SDL_Keycode.SDLK_X] = Key.X,
    };

    private readonly GameWindow _window;
    private readonly PointerInput _pointers = new();
    private SDL_MouseButtonEvent _lastRelease;
    private bool _missesPress;

    public WindowEvents(GameWindow window) => _window = window;

    public void Deliver()
    {
        // First of all, so that what was typed right after a field was tapped is not lost.
        FollowKeyboardFocus();
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            OnWindowEvent(next);
            OnPointerEvent(next);
            OnKeyboardEvent(next);
        }
    }

    // With text input comes an on-screen keyboard, on devices that have one.
    private void FollowKeyboardFocus()
    {
        var types = UiEventSystem.Selected != null;
        if (types != SDL_TextInputActive(_window.Handle))
        {
            _ = types ? SDL_StartTextInput(_window.Handle) : SDL_StopTextInput(_window.Handle);
        }
    }

    private void OnWindowEvent(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EVENT_QUIT or SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                GameLoop.RequestQuit();
                break;
            case SDL_EVENT_WINDOW_FOCUS_GAINED:
                GameLoop.ReportFocus(true);
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                _pointers.CancelAll();
                GameLoop.ReportFocus(false);
                break;
            case SDL_EVENT_WINDOW_MINIMIZED:
                GameLoop.ReportPause(true);
                break;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED:
                GameLoop.ReportPause(false);
                // After a button was let go while the window was minimised, only the end of the next press is reported.
                _missesPress = SDL_GetMouseState(null, null).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK);
                break;
            case SDL_EVENT_LOW_MEMORY:
                GameLoop.ReportLowMemory();
                break;
        }
    }

    private void OnPointerEvent(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EVENT_MOUSE_BUTTON_DOWN
                when next.button.Button == SDLButton.SDL_BUTTON_LEFT && !IsEcho(next.button):
                _pointers.Press(PointerInput.Mouse, OnScreen(next.button.x, next.button.y));
                break;
            case SDL_EVENT_MOUSE_BUTTON_UP when next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                _lastRelease = next.button;
                if (_missesPress)
                {
                    _missesPress = false;
                    _pointers.Press(PointerInput.Mouse, OnScreen(next.button.x, next.button.y));
                }
                _pointers.Release(PointerInput.Mouse, OnScreen(next.button.x, next.button.y));
                break;
            case SDL_EVENT_MOUSE_MOTION:
                _pointers.Move(PointerInput.Mouse, OnScreen(next.motion.x, next.motion.y));
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                InputFeed.Wheel(next.wheel.y);
                break;
            case SDL_EVENT_FINGER_DOWN when IsTouchScreen(next.tfinger):
                _pointers.Press((ulong)next.tfinger.fingerID, OnScreen(next.tfinger));
                break;
            case SDL_EVENT_FINGER_MOTION:
                _pointers.Move((ulong)next.tfinger.fingerID, OnScreen(next.tfinger));
                break;
            case SDL_EVENT_FINGER_UP or SDL_EVENT_FINGER_CANCELED:
                _pointers.Release((ulong)next.tfinger.fingerID, OnScreen(next.tfinger));
                break;
        }
    }

    private void OnKeyboardEvent(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EVENT_KEY_DOWN when next.key.key == SDL_Keycode.SDLK_F11 && !next.key.repeat:
                var fullscreen = !_window.IsFullscreen;
                _window.IsFullscreen = fullscreen;
                StoredSettings.Game.SetInt(FullscreenKey, fullscreen ? 1 : 0);
                break;
            case SDL_EVENT_KEY_DOWN when Keys.TryGetValue(next.key.key, out var key):
                InputFeed.KeyDown(key);
                break;
            case SDL_EVENT_KEY_UP when Keys.TryGetValue(next.key.key, out var key):
                InputFeed.KeyUp(key);
                break;
            case SDL_EVENT_TEXT_INPUT:
                InputFeed.Text(next.text.GetText() ?? "");
                break;
        }
    }

    // Some X11 window managers replay each click, and one as short as a tap on a touch pad then arrives twice.
    private bool IsEcho(in SDL_MouseButtonEvent press) =>
        (press.x, press.y) == (_lastRelease.x, _lastRelease.y)
        && press.timestamp - _lastRelease.timestamp < EchoNanoseconds;

    // A laptop's touch pad reports fingers too, at places that have nothing to do with the window.
    private static bool IsTouchScreen(in SDL_TouchFingerEvent finger) =>
        SDL_GetTouchDeviceType(finger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT;

    private Vec2 OnScreen(float x, float y) => PointerInput.ToScreen(new Vec2(x, y), _window.Size);

    private Vec2 OnScreen(in SDL_TouchFingerEvent finger) =>
        OnScreen(finger.x * _window.Size.X, finger.y * _window.Size.Y);
}
