namespace Tumbocraft.Services.Utils;

/// <summary>Downloads a description and the pictures that it names, and stores it only once all of them are in.</summary>
/// <param name="prefsKey">The stored setting that takes the finished description.</param>
public class UniversalServerAdverts<T>(string prefsKey) : UniversalServerNegotiator
    where T : class, new()
{
    protected const string Png = ".png";

    protected readonly string m_PrefsKey = prefsKey;
    protected JsonRequest<T>? m_JsonRequest;
    protected List<PngRequest>? m_PngRequests;

    /// <summary>A subclass puts its request into <see cref="m_JsonRequest"/> and runs it.</summary>
    public virtual void DownloadMainJson(string version) { }

    /// <summary>A subclass makes <see cref="m_PngRequests"/>, and asks for or saves each picture.</summary>
    public virtual void RequestPngs(T record)
    {
        Report(LogSeverity.Info, "Json no requests for pngs" + this);
        m_JsonRequest = null;
    }

    public virtual void DownloadedSuccessfull() { }

    public virtual void SaveFile(string path, byte[] bytes, string name)
    {
        // Names come from the server, and must not lead out of the folder.
        if (!DataFolder.IsPlainName(name))
        {
            throw new InvalidDataException("Not a plain file name: " + name);
        }

        Directory.CreateDirectory(path);
        AtomicFile.Write(path + name, bytes);
    }

    public virtual void SaveFileFrom64(string path, string text, string name) =>
        SaveFile(path, Convert.FromBase64String(text), name);

    /// <summary>The folder of the pictures, with a slash at its end.</summary>
    public virtual string GetPersistentPath() => DataFolder.Root + "/";

    public virtual void AddPngRequest(string url, string name) => Add(new(url, name));

    public virtual PixelTexture? LoadPersistentImage(string path)
    {
        try
        {
            return ReadImage(path);
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
            return null;
        }
    }

    public void Stop()
    {
        m_JsonRequest = null;
        m_PngRequests = null;
    }

    public override void OnPhysicsStep()
    {
        try
        {
            Advance();
        }
        catch (Exception failure)
        {
            ReportFailure(failure);
            Stop();
        }
    }

    protected void Add(PngRequest request)
    {
        Request(request);
        m_PngRequests!.Add(request);
    }

    /// <param name="severity">Null for a line that only a developer wants.</param>
    /// <param name="line">What happened.</param>
    protected virtual void Report(LogSeverity? severity, string line)
    {
        Action<string> write = severity switch
        {
            LogSeverity.Error => Log.Error,
            LogSeverity.Info => Log.Info,
            _ => text => Log.Debug(text),
        };
        write(line);
    }

    protected virtual void ReportFailure(Exception failure) => Log.Exception(failure);

    private void Advance()
    {
        if (m_JsonRequest is null or { State: ServerRequestState.Initial })
        {
            return;
        }

        if (m_JsonRequest.State == ServerRequestState.Error)
        {
            Report(LogSeverity.Error, "Cant download json request so abort update " + this);
            Stop();
        }
        else if (m_PngRequests is null)
        {
            Report(null, "PNGS " + this);
            RequestPngs(m_JsonRequest.GetObject()!);
        }
        else if (m_PngRequests.Exists(picture => picture.State == ServerRequestState.Error))
        {
            Report(LogSeverity.Error, "Textures download has errors " + this);
            Stop();
        }
        else if (m_PngRequests.TrueForAll(picture => picture.State == ServerRequestState.Completed))
        {
            Store(m_JsonRequest.GetJson(), m_PngRequests);
        }
    }

    private void Store(string description, List<PngRequest> pictures)
    {
        Report(LogSeverity.Info, "FULL OK " + this);
        pictures.ForEach(picture => SaveFile(GetPersistentPath(), picture.GetData()!, picture.GetName() + Png));
        StoredSettings.Game.SetText(m_PrefsKey, description);
        StoredSettings.Game.Save();
        Report(LogSeverity.Info, $"FINISHED {this} {m_PrefsKey}");
        DownloadedSuccessfull();
        Stop();
    }
}
