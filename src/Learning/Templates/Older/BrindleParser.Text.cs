/*
 * Turns the template text of an older question into what the child reads. ParseQuestionText puts
 * in the variables, translates a text that is nothing but a shape's name, puts in the names of
 * characters, power-ups, obstacles and places, and makes the first letter a capital. The helpers
 * change the text by reference, so whatever was filled in before an exception is kept.
 */
using Marrowvale.Learning.Sdk;
using Entities = System.Collections.Generic.List<Marrowvale.Learning.Shell.BrindleSettings.QuestionEntity>;

namespace Marrowvale.Learning.Templates;

public static partial class BrindleParser
{
    private const int PlaceholdersOfAKind = 4;

    private static bool IsEnglishDevice => DetectDeviceLanguage.instance.GetDeviceCurrLanguage().Contains("English");

    /// <summary>Fills in variables and names. After an error, the text is returned as far as it had come.</summary>
    public static string ParseQuestionText(
        Component? caller,
        string text,
        Question question,
        BrindleSettings? settings,
        Entities? questionEntityCharacters = null,
        Entities? questionEntityCharactersHeight = null,
        Entities? questionEntityPowerUps = null,
        Entities? questionEntityObstacles = null,
        Entities? questionEntityObstaclesHeight = null,
        Entities? questionEntityLocation = null
    )
    {
        try
        {
            FillVariables(ref text, question);
            // Has to follow the variables: a text such as "(T)" matches an option only once its
            // value is in place.
            if (IsShapeName(text, question))
            {
                text = Translated(text);
            }
            FillNames(ref text, "Character", NoneIfEmpty(questionEntityCharacters));
            // Serves only when the list before it was null or empty, since otherwise the
            // placeholders have already been replaced.
            FillNames(ref text, "Character", NoneIfEmpty(questionEntityCharactersHeight));
            FillNames(ref text, "Powerup", questionEntityPowerUps);
            FillNames(ref text, "Obstacle", NoneIfEmpty(questionEntityObstacles));
            FillNames(ref text, "Obstacle", NoneIfEmpty(questionEntityObstaclesHeight));
            FillNames(ref text, "Location", questionEntityLocation);
        }
        catch (Exception failure)
        {
            LogFailure(failure);
        }
        return string.IsNullOrEmpty(text) ? text : char.ToUpperInvariant(text[0]) + text[1..];
    }

    internal static void LogFailure(Exception failure) =>
        EngineLog.Error($"{failure.Message}. stacktrace: {failure.StackTrace}");

    /// <summary>A shape's name in the device's language.</summary>
    internal static string Translated(string shape) =>
        Stage.Find<BrindleLocalisation>()?.ChangeGeometryQuestionText(shape) ?? shape;

    /// <summary>
    /// An empty list would make FillNames fail on entities[0]; null makes it skip the kind.
    /// </summary>
    private static Entities? NoneIfEmpty(Entities? entities) => entities is [] ? null : entities;

    private static void FillVariables(ref string text, Question question)
    {
        foreach (var (name, value) in question.varVals ?? [])
        {
            text = text.Replace($"({name})", value);
            // The empty value is ruled out because string.Replace throws on an empty search text.
            // The translation then replaces the value wherever it stands in the text, not just
            // where the placeholder was.
            if (name is "T" or "S" && value != "" && question.tag?.Contains("picture") == true && !IsEnglishDevice)
            {
                text = text.Replace(value, Translated(value));
            }
        }
    }

    /// <summary>
    /// Numbers are kept out, so an option such as "12" is not sent for translation.
    /// </summary>
    private static bool IsShapeName(string text, Question question) =>
        question.options?.Contains(text) == true
        && text.AsNumber() is null
        && PlayerInterface.GetInstance.GetPlayerSubtopic()?.questionStyle == QuestionStyle.QuestionStyleType.Picture
        && !IsEnglishDevice;

    private static void FillNames(ref string text, string kind, Entities? entities)
    {
        for (var i = 0; entities is not null && i < PlaceholdersOfAKind; i++)
        {
            // Placeholders count from 1 and the list from 0: "(Obstacle2)" takes entities[1]. If
            // the list is too short, the index throws, and ParseQuestionText logs it and skips the
            // remaining names.
            var placeholder = $"({kind}{i + 1})";
            if (text.Contains(placeholder))
            {
                text = text.Replace(placeholder, entities[i].Name);
            }
        }
    }
}
