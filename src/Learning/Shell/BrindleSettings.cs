namespace Marrowvale.Learning.Shell;

/// <summary>How this game is set up at the publisher's services. It ships as a resource.</summary>
public sealed partial class BrindleSettings : Asset
{
    public const string VERSION = "6.0";
    public const string ResourcePath = "Brindle/BrindleSettings";

    private const string AvatarPath = "Brindle/Avatars/Sproutdesk - Avatar ";

    public bool TestServerEnabled;
    public bool LocalHost;
    public string EngineVersion = "";
    public string BrindleLogLevel = "";
    public string BrindleGameName = "";
    public string BrindleAccountName = "";

    /// <summary>Ships empty: it is filled from the local configuration when the settings are loaded.</summary>
    public string BrindleAccountPassword = "";
    public string BrindleBundleIdIOS = "";
    public string BrindleBundleIdAndroid = "";
    public bool EnabledWebEngage;
    public bool isToddlerGame;
    public string AppIdiOS = "";
    public QuestionEntityState CurrectState;
    public SubQuestionEntityState CurrectStateCharacter;
    public SubQuestionEntityState CurrectStateObstacle;
    public QuestionEntity? GameIcon;
    public QuestionEntity? Coin;
    public QuestionEntity? DefaultCoin;
    public AvatarPose CurrentAvatarPose;

    /// <summary>The pictures that a player can pick. Call <see cref="SetupAvatarLists"/> first.</summary>
    public List<QuestionEntity> Avatars = null!;

    /// <summary>This game's page in the store.</summary>
    public string StoreAddress =>
        $"{Launch.ServicesRoot}/store/apps/details?id={Uri.EscapeDataString(BrindleBundleIdAndroid)}";

    public void SetupAvatarLists() =>
        Avatars ??= [
            new("Emma", AvatarPath + "A") { gender = 0 },
            new("George", AvatarPath + "B") { gender = 1 },
            new("Dennis", AvatarPath + "C") { gender = 1 },
            new("Lissa", AvatarPath + "D") { gender = 0 },
            new("Tara", AvatarPath + "E") { gender = 0 },
            new("Jay", AvatarPath + "F") { gender = 1 },
        ];
}
