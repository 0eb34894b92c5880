using System.Diagnostics;
using System.Text.RegularExpressions;
using Marrowvale.Desktop.Startup;
using Marrowvale.Desktop.Tests.Media;
using Marrowvale.Desktop.Window;
using SkiaSharp;
using static Marrowvale.Workbench.Visiting.RunningGame;
using LogFile = Marrowvale.Desktop.Startup.LogFile;

namespace Marrowvale.Desktop.Tests.Window;

public sealed class WindowTests(VirtualDisplay display) : IClassFixture<VirtualDisplay>
{
    private static readonly Ending Quietly = new(ExitCode: 0);

    /// <summary>Also where there is no graphics card, which would have the game do without.</summary>
    internal static void ChooseOpenGl(ProcessStartInfo start, bool openGl)
    {
        start.Environment["LIBGL_ALWAYS_SOFTWARE"] = "1";
        start.Environment["SDL_OPENGL_LIBRARY"] = openGl ? null : "none";
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_resized_window_draws_between_bars_takes_clicks_and_finishes_its_writes_when_closed(bool openGl)
    {
        using var game = Showing<InputProbe>(
            display,
            start =>
            {
                ChooseOpenGl(start, openGl);
                // Where it draws by itself, also with a single core.
                start.Environment["DOTNET_PROCESSOR_COUNT"] = openGl ? null : "1";
            }
        );
        game.WaitForLog("probe");
        Assert.Equal(openGl, !game.Log.Contains("without OpenGL"));

        game.DoToWindow("windowsize", "960", "740");
        game.WaitForPicture(picture => picture.Height == 740 && picture.GetPixel(5, 101) == SKColors.Lime);
        game.Click(480, 50);
        game.Click(100, 150);

        game.WaitForLog("touch 0 Ended 200 980");
        Assert.Single(game.Log.Split('\n'), line => line.Contains("Began"));
        game.WaitForPicture(picture =>
            picture.GetPixel(100, 150) == SKColors.Red
            && picture.GetPixel(955, 638) == SKColors.Lime
            && picture.GetPixel(480, 98) == SKColors.Black
            && picture.GetPixel(480, 641) == SKColors.Black
        );
        Assert.Equal(Quietly, game.Close());
        AssertSaved(game);
    }

    [Fact]
    public void Drags_keys_full_screen_minimising_and_a_signal_reach_the_game()
    {
        using var game = Showing<InputProbe>(
            display,
            start =>
            {
                start.ArgumentList.Add("marrowvale://open?scene=Castle");
                start.Environment["LC_ALL"] = "es_MX.UTF-8";
                start.Environment["SDL_AUDIO_DRIVER"] = "alsa";
                start.Environment["ALSA_CONFIG_PATH"] = "/dev/null";
            }
        );
        game.WaitForLog("probe link=marrowvale://open?scene=Castle locale=es-MX");
        game.WaitForLog("Playing without sound");

        game.MoveMouse(640, 360);
        game.Do("click", "4", "key", "Escape", "mousedown", "1");
        game.MoveMouse(1300, 360);
        game.WaitForLog("wheel 1");
        game.WaitForLog("key Escape");
        game.WaitForLog("touch 0 Moved 1920 540");

        game.DoToWindow("windowminimize");
        game.WaitForLog("focus False");
        game.WaitForLog("pause True");
        game.Do("mouseup", "1");
        game.DoToWindow("windowactivate");
        game.WaitForLog("pause False");
        game.WaitForLog("touch 0 Cancelled");
        game.WaitForLog("focus True");
        game.WaitForPicture(picture => picture.Width == 1280);
        // The window learns where the mouse is once it has moved there.
        game.MoveMouse(300, 180);
        game.Click(320, 180);
        game.WaitForLog("touch 0 Began 480 810");

        game.Press("F11");
        game.WaitForPicture(picture =>
            (picture.Width, picture.Height) == (VirtualDisplay.Width, VirtualDisplay.Height)
        );
        Assert.Equal(Quietly, game.Signal("TERM"));
        AssertSaved(game);

        using var again = Showing<InputProbe>(display, dataFolder: game.DataFolder);
        again.WaitForPicture(picture => picture.Height == VirtualDisplay.Height);
    }

    [Fact]
    public void A_window_without_focus_draws_seldom_and_a_second_interrupt_ends_a_game_that_hangs()
    {
        using var game = Showing<InputProbe>(display);
        game.WaitForLog("probe");
        using (var other = display.Start("xcalc"))
        {
            game.WaitForLog("focus False");
            Thread.Sleep(TimeSpan.FromSeconds(2));
            other.Kill();
        }
        game.WaitForLog("focus True");
        var rate = int.Parse(game.Log.Split("focus True after ")[^1].Split(' ')[0]);
        Assert.InRange(rate, 1, 12);

        game.Press("x");
        game.WaitForLog("key X");
        game.SendSignal("INT");
        Thread.Sleep(TimeSpan.FromSeconds(2));
        Assert.NotEqual(0, game.Signal("INT").ExitCode);
    }

    [Fact]
    public void The_game_itself_starts_keeps_its_folder_from_a_second_copy_and_ends_quietly()
    {
        using var game = new RunningGame(display);
        game.Click(640, 360);

        using var second = new RunningGame(display, game.DataFolder);
        AssertOneLine("Another copy", second.WaitForEnd());

        Assert.Equal(Quietly, game.Close());
        Assert.DoesNotContain(" Exception: ", game.Log);
    }

    [Fact]
    public void Typed_and_pasted_text_reaches_a_field_and_a_masked_one_shows_none_of_it()
    {
        using var game = Showing<TypingProbe>(display);
        game.WaitForLog("probe");
        display.Copy("Жук ñ");

        game.Click(640, 180);
        game.WaitForLog("field 1 listens");
        game.Type("Ada!x");
        game.Press("BackSpace", "ctrl+v", "Return");
        game.WaitForLog("plain holds [Ada!Жук ñ]");

        game.Click(640, 540);
        game.WaitForLog("field 2 listens");
        game.Type("iiii");
        game.Press("Return");
        game.WaitForLog("masked holds [iiii]");
        var narrow = SKRectI.Empty;
        game.WaitForPicture(picture => (narrow = InkOfLowerHalf(picture)) is { Width: > 50, Height: < 40 });

        game.Click(640, 540);
        game.WaitForLog("field 3 listens");
        game.Press("ctrl+a", "ctrl+c");
        game.Type("WWWWW");
        game.Press("Return");
        game.WaitForLog("masked holds [WWWWW]");
        game.WaitForPicture(picture =>
            InkOfLowerHalf(picture) is var ink && ink.Height == narrow.Height && ink.Width > narrow.Width
        );
        Assert.Equal("Жук ñ", display.Run("xclip", "-selection", "clipboard", "-out"));
    }

    [Fact]
    public void A_web_page_shows_in_the_window_takes_the_mouse_and_its_browser_ends_even_when_the_game_is_killed()
    {
        const string Page = "<body style='height: 100vh; background: #00f' onclick=\"style.background = '#fff'\">";
        using var server = new LoopbackServer(_ => LoopbackServer.Response(200, Page, "Content-Type: text/html"));
        using var game = Showing<PageProbe>(
            display,
            start =>
            {
                start.Environment["HOME"] = start.ArgumentList[^1];
                start.ArgumentList.Add(server.Root);
            }
        );

        game.WaitForPicture(picture => picture.GetPixel(0, 0) is { Blue: > 240, Red: < 16 });
        game.Click(640, 360);
        game.WaitForPicture(picture => picture.GetPixel(0, 0).Red > 240);

        Assert.True(RunningGame.ProcessesUsing(game.DataFolder).Count > 1);
        Assert.False(Directory.Exists(Path.Combine(game.DataFolder, ".config")));
        game.Signal("KILL");
        RealTime.Until(() => RunningGame.ProcessesUsing(game.DataFolder).Count == 0);
    }

    [Theory]
    [InlineData("no display", null, "")]
    [InlineData("--help", null, "--loud")]
    [InlineData("--services", null, "--services ftp://example.org")]
    [InlineData("Cannot write", "/proc/self", "")]
    public void A_failure_to_start_is_one_line(string expected, string? dataFolder, string arguments)
    {
        using var game = new RunningGame(
            display,
            dataFolder,
            start =>
            {
                start.Environment["DISPLAY"] = null;
                Array.ForEach(arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries), start.ArgumentList.Add);
            }
        );

        AssertOneLine(expected, game.WaitForEnd());
    }

    [Fact]
    public void A_last_save_that_the_disk_refuses_is_told_in_one_line()
    {
        using var game = Showing<InputProbe>(
            display,
            start => Directory.CreateDirectory(Path.Combine(start.ArgumentList[^1], InputProbe.SaveFile))
        );
        game.WaitForLog("probe");

        AssertOneLine("could be saved", game.Close());
    }

    [Fact]
    public void A_game_without_a_terminal_tells_it_in_a_box()
    {
        using var game = Showing<InputProbe>(
            display,
            start =>
            {
                Directory.CreateDirectory(Path.Combine(start.ArgumentList[^1], InputProbe.SaveFile));
                start.FileName = "sh";
                start.ArgumentList.Insert(0, "-c");
                start.ArgumentList.Insert(1, "exec env \"$@\" 2>/dev/null");
                start.ArgumentList.Insert(2, "sh");
            }
        );
        game.WaitForLog("probe");
        var window = display.Run("xdotool", "getactivewindow");

        game.Press("alt+F4");
        RealTime.Until(() => display.Run("xdotool", "getactivewindow") is { Length: > 0 } box && box != window);
        game.Press("Return");

        Assert.Equal(new Ending(ExitCode: 1), game.WaitForEnd());
    }

    [Fact]
    public void A_data_folder_that_is_partly_another_users_is_told_in_one_line()
    {
        const string NobodysOwn = "/proc/self";
        using var game = new RunningGame(
            display,
            adjust: start => File.CreateSymbolicLink(Path.Combine(start.ArgumentList[^1], "Services"), NobodysOwn)
        );

        AssertOneLine("Cannot write", game.WaitForEnd());
    }

    [Fact]
    public void Without_any_font_it_says_so()
    {
        var fonts = Path.GetTempFileName();
        File.WriteAllText(fonts, "<fontconfig/>");
        using var game = new RunningGame(display, adjust: start => start.Environment["FONTCONFIG_FILE"] = fonts);
        AssertOneLine("needs a font", game.WaitForEnd());
        File.Delete(fonts);
    }

    [Fact]
    public void Fingers_take_the_lowest_free_number_and_the_mouse_only_ever_the_first()
    {
        using var world = new TestWorld();
        var pointers = new PointerInput();

        pointers.Press(71, new Vec2(1, 1));
        pointers.Press(PointerInput.Mouse, new Vec2(2, 2));
        pointers.Press(72, new Vec2(3, 3));
        pointers.Release(71, new Vec2(1, 1));
        pointers.Press(73, new Vec2(4, 4));
        world.Step(3);

        Assert.Equal([(0, 4f), (1, 3f)], Touches.All.Select(touch => (touch.Id, touch.Position.X)));
    }

    [Fact]
    public void The_log_keeps_the_latest_lines_within_its_size()
    {
        using var world = new TestWorld();
        using (var log = new LogFile(DataFolder.PathOf("log"), mostBytes: 200))
        {
            log.Write(new string('x', 1000));
            Enumerable.Range(0, 100).ToList().ForEach(line => log.Write($"line {line}"));
        }

        Assert.InRange(Directory.GetFiles(world.DataFolder).Sum(file => new FileInfo(file).Length), 200, 400);
        Assert.EndsWith("line 99\n", File.ReadAllText(DataFolder.PathOf("log")));
    }

    [Fact]
    public void An_entry_of_every_frame_is_logged_once_with_a_count_and_only_its_owner_can_read_it()
    {
        using var world = new TestWorld();
        var path = DataFolder.PathOf("log");
        File.WriteAllText(path, "");
        var clock = new FrameClock();
        using (var log = new LogFile(path, clock: clock))
        {
            for (var frame = 0; frame < 1000; frame++)
            {
                log.Write("a fault\n   at its place");
                log.Write("Complete");
                clock.Frames++;
            }
            clock.Frames += 100;
            log.Write("Complete");
        }

        Assert.Equal(
            ["a fault", "   at its place", "Complete", "999x again: a fault", "999x again: Complete", "Complete"],
            File.ReadLines(path).Select(line => Regex.Replace(line, @"^\d\S+ \S+ ", ""))
        );
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));
        }
    }

    private sealed class FrameClock : TimeProvider
    {
        public int Frames { get; set; }

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Frames / 60d);
    }

    private static SKRectI InkOfLowerHalf(SKBitmap picture)
    {
        var pixels = picture.Pixels;
        var width = picture.Width;
        var ink = Enumerable.Range(pixels.Length / 2, pixels.Length / 2).Where(i => pixels[i].Red > 128).ToList();
        return ink.Count == 0
            ? SKRectI.Empty
            : new SKRectI(ink.Min(i => i % width), ink[0] / width, ink.Max(i => i % width), ink[^1] / width);
    }

    private static void AssertSaved(RunningGame game) =>
        Assert.Equal(InputProbe.SaveBytes, new FileInfo(Path.Combine(game.DataFolder, InputProbe.SaveFile)).Length);

    private static void AssertOneLine(string expected, Ending ending)
    {
        Assert.Equal((1, ""), (ending.ExitCode, ending.Output));
        Assert.Contains(expected, Assert.Single(ending.Errors.TrimEnd().Split('\n')));
    }
}
