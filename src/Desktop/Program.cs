using Marrowvale.Desktop;

NativeHeap.Tune();
try
{
    PlayOptions.Run(args, GameHost.Play);
    return 0;
}
catch (StartFailure failure)
{
    Console.Error.WriteLine(failure.Message.ReplaceLineEndings(" "));
    return 1;
}
