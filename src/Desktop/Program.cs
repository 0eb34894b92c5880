using Marrowvale.Desktop;
using SDL;
using static SDL.SDL3;

NativeHeap.Tune();
try
{
    PlayOptions.Run(args, GameHost.Play);
    return 0;
}
catch (StartFailure failure)
{
    Console.Error.WriteLine(failure.Message.ReplaceLineEndings(" "));
    ShowOnWindows(failure.Message);
    return 1;
}

// There the game has no terminal.
static unsafe void ShowOnWindows(string message)
{
    if (OperatingSystem.IsWindows())
    {
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, GameHost.Title, message, null);
    }
}
