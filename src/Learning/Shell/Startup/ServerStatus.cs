namespace Marrowvale.Learning.Shell;

/// <summary>Whether the services are open and, in each language, what to tell the family when they are not.</summary>
public sealed class ServerStatus
{
    public string? serverstatus;
    public string? en_us;
    public string? en_gb;
    public string? nl;
    public string? da;
    public string? nb;
    public string? sv;
    public string? es;

    public bool IsOnline() => serverstatus?.ToLowerInvariant() == nameof(ServerStatusEnum.online);

    public string? MessageIn(DeviceLanguage language) =>
        language switch
        {
            DeviceLanguage.EN_GB => en_gb,
            DeviceLanguage.SV => sv,
            DeviceLanguage.NB => nb,
            DeviceLanguage.DA => da,
            DeviceLanguage.ES => es,
            DeviceLanguage.NL => nl,
            _ => en_us,
        };
}

/// <summary>The words that the services use for their status.</summary>
public enum ServerStatusEnum
{
    online,
    offline,
}
