namespace Marrowvale.Learning.Sdk;

/// <summary>The kind of an answer, which decides how the facade reads it and where it keeps it.</summary>
public enum SdkEntities
{
    SERVER_STATUS,
    BACKEND_HEALTH,
    SPLASH_VIDEO,
    USER,
    PLAYER,
    ANSWER,
    STATS,
    SUBTOPIC,
    SUBTOPIC_PROGRESSION,
    QUESTIONS,
    MATH_TEMPLATES,
    QUESTION_SOLUTION,
    TOKENS,
    ALL_PLAYERS,
    PLAYER_INTEREST,
    NUMBERNOOK_DATA,
    NUMBERNOOK_DATA_V2,
    NUMBERNOOK_DATA_PROG,
    GLOBAL_CONFIG,
    LANG_CONVERT,
    RESET_PASS,
    DYNAMIC_LANG,
    PLAYER_INTEREST_SAVE,
    GRADES,
    SUBJECTS,
    FORCED_APP_UPDATE,
    GAME_RECOMMENDATION,
    ASSET_BUNDLE,
    FLAG_LANG_LIST,
    VIDEO_CONTENT,
    NUMBERNOOK_TOPIC,
    TRACING_PROGRESSION,
    AGE_LIST,
    PARENTAL_LOCK,

    /// <summary>An answer that is only logged.</summary>
    DEFAUTLT,
}
