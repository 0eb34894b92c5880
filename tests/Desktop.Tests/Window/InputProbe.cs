namespace Marrowvale.Desktop.Tests.Window;

/// <summary>A green screen that logs what the window reports, marks the last touch in red, and saves at quit. The X key hangs it.</summary>
public sealed class InputProbe : Component
{
    public const string SaveFile = "last-words.dat";
    public const int SaveBytes = 16 << 20;

    private Vec2 _mark = new(-100, -100);
    private (int Frame, double Time) _lastFocus;

    public override void OnFirstFrame()
    {
        FrameDrawer.Overlay += Paint;
        EngineLog.Info($"probe link={Launch.Link} locale={Device.Locale}");
    }

    public override void OnFrame()
    {
        foreach (var touch in Touches.All.Where(touch => touch.Phase != TouchPhase.Stationary))
        {
            _mark = touch.Position;
            EngineLog.Info($"touch {touch.Id} {touch.Phase} {_mark.X:0} {_mark.Y:0}");
        }
        foreach (var stroke in Keyboard.Strokes)
        {
            EngineLog.Info($"key {stroke.Key} {stroke.Text}");
            if (stroke.Key == Key.X)
            {
                Thread.Sleep(Timeout.Infinite);
            }
        }
        if (Pointer.Wheel != 0)
        {
            EngineLog.Info($"wheel {Pointer.Wheel}");
        }
    }

    public override void OnFocus(bool focused)
    {
        var rate = (Clock.Frame - _lastFocus.Frame) / (Clock.ExactRealTime - _lastFocus.Time);
        EngineLog.Info($"focus {focused} after {rate:F0} frames a second");
        _lastFocus = (Clock.Frame, Clock.ExactRealTime);
    }

    public override void OnPause(bool paused) => EngineLog.Info($"pause {paused}");

    public override void OnQuit() => BackgroundFiles.Write(DataFolder.PathOf(SaveFile), new byte[SaveBytes]);

    private void Paint(Painter painter)
    {
        Fill(new Rect(0, 0, Screen.Width, Screen.Height), "#00ff00");
        Fill(new Rect(_mark.X - 30, _mark.Y - 30, 60, 60), "#ff0000");

        void Fill(Rect area, string colour) =>
            painter.DrawQuad(null, area, new Rect(0, 0, 1, 1), System.Numerics.Matrix4x4.Identity, Rgba.Hex(colour));
    }
}
