/*
 * Holds the feedback sounds of the learning screens: a dictionary of effects looked up by name,
 * and separate fields for answers, mascot reactions and the intro and outro. Spoken and giggled
 * sounds all come from the one Mascot voice, so changing its settings alters them everywhere.
 * Musical ones are written as note strings played by a chosen instrument at a fixed step.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the learning screens. Right rises and rings; wrong is low, soft and never scolds.</summary>
[ProcessWide]
internal static class LearningRecipes
{
    /// <summary>
    /// Must stay above the fields that use it: static initialisers run in the order they are
    /// written, so anything built earlier would find this field still unset.
    /// </summary>
    private static readonly Voice Mascot = new(Pitch: 400, Throat: 0.7, Pace: 1.1);

    /// <summary>The effects by the names of their nodes.</summary>
    public static readonly Dictionary<string, Recipe> Effects = new()
    {
        ["ButtonClick"] = Pop(520) + Click(900) * 0.4,
        ["AnswerRight"] = Phrase("cegc'", 0.075, Mallet) + Sparkle("c'e'g'").After(0.22) * 0.5,
        ["AnswerWrong"] = Phrase("E.C", 0.1, Mallet).Quieter(2),
        ["Subquestion"] = Phrase("eg", 0.09, Tine),
        ["CoinCollect"] = Coins(0.12) * 0.5 + Phrase("gc'e'", 0.05, Tine),
        ["HighscoreWin"] = Fanfare() + Applause(1.6).After(0.7) * 0.4,
        ["PokeSFX"] = Boing(280, 0.3) * 0.6 + Mascot.Giggle(4).After(0.08),
        ["CommandClick"] = Click(760) + Marimba(659, 0.2),
        ["Intro_Ollop_Short"] = Mascot.Say("le:0 loo:5 . la:4 li:7 laa:9") + Sparkle("cegc'") * 0.3,
        ["HittingWall"] = Thud(150) + Boing(170, 0.3) * 0.6,
        ["LoosingLife"] = Whistle([660, 600, 330], 0.55, 0.02, 8).Fading(),
        ["RefreshButton"] = Whoosh([600, 1900, 700], 0.35) + Phrase("gec", 0.05, Mallet) * 0.6,
        ["DeleteButton"] = Whistle([620, 360], 0.1) + Click(520) * 0.6,
        ["TutorialButton"] = Pop(440) + Chime(880, 0.5).After(0.04) * 0.7,
        ["PlayButton"] = Pop(400) + Phrase("Gcg", 0.07, Mallet),
        ["CompleteRevive"] = Phrase("CEGcegc'", 0.07, Harp) + Sparkle("gc'e'").After(0.45),
        ["CompleteShop"] = Coins(0.5) + Phrase("ceg.c'", 0.1, Mallet),
        ["CompleteUnlock"] =
            Click(800).Times(2, 0.07) + (Phrase("Gceg--", 0.1, Brass) + Sparkle("gc'e'g'").After(0.3)).After(0.15),
        ["GeneralError"] = Phrase("D.D", 0.08, Mallet).Quieter(2),
        ["InputKeyboard"] = Click(1000).Quieter(6),
        ["InputMoveBar"] = Marimba(784, 0.1).Quieter(6),
        ["Tutorial_Intro"] = Mascot.Say("le:2 loo:7 . mi:4 la:5 wo:4 li:2 maa:5 . lu:4 wee:9"),
        ["Tutorial_Intro2"] = Mascot.Say("lu:4 ma:5 lii:7 . wo:2 le:4 mi:5 la:4 loo:0"),
        ["WordBalloon"] = Bubble(380, 0.14).Quieter(3),
        ["Pobble_Video_Game"] = Mascot.Say("wi:4 le:5 moo:7 . o:2 . la:4 mee:9"),
        ["PobbleImpatient"] = Mascot.Say("mm:2 mm:0 mmm:4 . . iu:7 uuu:4"),
        ["Button_pressed"] = Click(640) + Pop(420) * 0.8,
    };

    /// <summary>
    /// The effect names above are plain strings, matched exactly and by case, so the compiler
    /// cannot catch a misspelling and odd ones such as "LoosingLife" must stay as they are.
    /// </summary>
    public static readonly Recipe CorrectOption = Phrase("gc'", 0.08, Tine) + Pop(520) * 0.5;
    /// <summary>
    /// The parentheses let Quieter lower both layers; without them it would reach only the Marimba.
    /// </summary>
    public static readonly Recipe WrongOption = (Thud(190) + Marimba(220)).Quieter(2);
    public static readonly Recipe CorrectMascot = Mascot.Say("ia:4 uuu:12") + Sparkle("cegc'e'") * 0.6;
    public static readonly Recipe WrongMascot = Mascot.Say("o:3 . ooo:-1").Quieter(2);
    public static readonly Recipe PokeMascot = Mascot.Giggle(5);
    public static readonly Recipe ImpatientMascot = Mascot.Say("la:4 la:2 laa:0 . mmm:5");
    public static readonly Recipe QuestionCounter = Click(900).Times(2, 0.05).Then(Marimba(880, 0.3));
    /// <summary>
    /// Both phrases have eight places at a step of 0.11, counting the dots as rests, so melody and
    /// harp stay in line for 0.88 seconds. Lengthen them together. Room and lowering are applied to
    /// the pair.
    /// </summary>
    public static readonly Recipe IntroScreen = (
        Phrase("G.ceg.eg", 0.11, Mallet) + Phrase("C...E..c", 0.11, Harp) * 0.6
    )
        .InRoom()
        .Quieter(3);
    public static readonly Recipe OutroScreen = Fanfare() + Sparkle("cegc'e'g'", 0.08).After(1.1) * 0.6;
}
