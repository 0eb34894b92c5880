namespace Brindle.Core.Entities.Product;

/// <summary>The publisher's settings for this game; switches are on at 1.</summary>
public sealed class BrindleGlobalConfig
{
    public int CompulsoryFrequency;
    public int NumConsWrongAns;
    public int PlayerCount;
    public int ReviveFrequency;
    public int Timer;
    public int DefaultPlayerCreate;
    public int Clevertap;
    public int iosAttributionEnable;
    public int FirebaseDynamicLinkApiEnable;
    public string? TracingURL;
}

/// <summary>The ages to choose from.</summary>
public sealed class AgeList
{
    public List<string>? age;
}

/// <summary>Where to download a bundle of sounds or pictures, and whom it is for.</summary>
public sealed class AssetBundleDTO
{
    public int Id;
    public string? FileURL;
    public string? Orientation;
    public string? EventType;
    public string? OSType;
    public int Version;
    public string? Language;
    public int Grade;
    public string? Subject;
}

/// <summary>What to load from a bundle.</summary>
public enum BrindleAssetBundleType
{
    AUDIO_CLIP = 0,
    TEXTURE = 1,
}

/// <summary>The services' language for the device's locale.</summary>
public sealed class CurrentLanguage
{
    public string? language;
}

/// <summary>Whether this version must, or should, be updated.</summary>
public sealed class ForcedUpdateObj
{
    public bool forceUpdate;
    public bool showWarning;
}

/// <summary>This game and the publisher's other games.</summary>
public sealed class GameRecommendation
{
    public Recommendation? current;
    public List<Recommendation>? recommendation;
}

/// <summary>One of the publisher's games.</summary>
public sealed class Recommendation
{
    public int Id;
    public string? GameId;
    public string? GameURL;
    public string? IconURL;
    public int Priority;
    public int Version;
    public string? Description;
    public string? GameName;
}

/// <summary>A grade to choose from, with the age that goes with it.</summary>
public sealed class GradeObject
{
    public int Id;
    public int Grade;
    public string? Language;
    public string? LocalisedText;
    public string? AgeText;
    public bool Default;
}

/// <summary>A language on offer, with its flag.</summary>
public sealed class LanguageFlag
{
    public int ID;
    public string? Code;
    public string? Language;
    public int Default;
    public int IsActive;
    public string? flagURL;
    public string? VideoUrl;
    public int Version;
}

/// <summary>The grown-ups gate's challenge: two targets and an instruction.</summary>
public sealed class ParentalGateway
{
    public int X;
    public int Y;
    public string? text;
}

/// <summary>An interest that a child can pick.</summary>
public sealed class PlayerInterestData
{
    public int Id;
    public string? Name;
    public string? PictureUrl;
    public string? NameJson;
    public int IsActive;
    public string? DisplayName;
    public string? Language;
    public int InterestID;
    public bool DefaultInterest;
}

/// <summary>The start-up video for one language.</summary>
public sealed class SplashVideoObject
{
    public int ID;
    public string? VideoURL;
    public string? Language;
    public int GameID;
    public int Version;
}

/// <summary>A subject to choose from.</summary>
public sealed class SubjectObject
{
    public int Id;
    public string? SubjectName;
    public string? SubjectImageUrl;
    public string? Language;
    public string? Identifier;
    public string[]? SubSubjectList;
}
