namespace Marrowvale.Learning.Sdk;

/// <summary>The common parts with which a request's query ends. They are always written in this order.</summary>
[Flags]
internal enum QueryTail
{
    None = 0,
    Game = 1,
    Version = 2,
    Platform = 4,
    Session = 8,
    AppsGroup = 16,
    Device = 32,

    /// <summary>Who is asking.</summary>
    Client = Platform | Session | AppsGroup | Device,
    All = Game | Version | Client,
}
