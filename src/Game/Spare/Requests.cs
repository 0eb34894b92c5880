namespace Tumbocraft.Services.Utils;

// Parts that act only when called, and that no code or control calls.

/// <summary>Runs requests, and tries the failed ones again after a wait.</summary>
public class UniversalServerNegotiator : Component
{
    public void Request(ServerRequest request)
    {
        request.Reset();
        if (request.Run())
        {
            StartRoutine(Await(request));
        }
    }

    public virtual void Retry(ServerRequest request)
    {
        if (request.Tries < 1)
        {
            CompletionFailed(request);
            return;
        }

        request.Tries--;
        request.Reset();
        StartRoutine(AdvancedBehaviour_Old.Delayed(() => Request(request), request.RetryWait));
    }

    public virtual void CompletionSuccessfull(ServerRequest request) { }

    public virtual void CompletionFailed(ServerRequest request) { }

    /// <summary>The picture in a file, or null if there is no such file; a file that is no picture throws.</summary>
    internal static PixelTexture? ReadImage(string path) =>
        File.Exists(path)
            ? PixelTexture.Decode(File.ReadAllBytes(path)) ?? throw new InvalidDataException("Cant load image " + path)
            : null;

    private IEnumerator Await(ServerRequest request)
    {
        yield return request.Www;
        try
        {
            if (request.Www is { Error.Length: > 0 } failed && !request.HandleError())
            {
                throw new IOException("Receive error : " + failed.Error);
            }

            request.SetData(request.Www?.Bytes);
            request.Completed();
            request.State = ServerRequestState.Completed;
            CompletionSuccessfull(request);
        }
        catch (Exception)
        {
            request.State = ServerRequestState.Error;
            Retry(request);
        }
    }
}
