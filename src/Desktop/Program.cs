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
    ShowWithoutTerminal(failure.Message);
    return 1;
}

// A game that was started from an icon has none. A script that reads the message from a pipe could not close a box.
static unsafe void ShowWithoutTerminal(string message)
{
    if (Console.IsErrorRedirected && new FileInfo("/proc/self/fd/2").LinkTarget?.StartsWith("pipe:") != true)
    {
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, GameHost.Title, message, null);
    }
}
