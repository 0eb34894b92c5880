namespace Brindle.IntroOutro;

/// <summary>The kinds of question run, which differ in their intro and in how they can be left.</summary>
public enum IntroOutroType
{
    NULL,
    INTRO_COMPULSORY,
    INTRO_REVIVE,
    INTRO_POWERUPS,
    INTRO_SHOPS,
    Intro_PreSchool_Learning,
    Intro_PreSchool_PowerUps,
    OUTRO,
    Ballon_Question,
    CUSTOM_SHOPS,
}
