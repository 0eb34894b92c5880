using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>Asks the question service for a batch that suits the player.</summary>
public sealed class MathstemplateTempObj
{
    public string? subject;
    public int grade;
    public string? language;
    public string? player_id;

    public static MathstemplateTempObj ForCurrentPlayer() =>
        new()
        {
            subject = Family.CurrentSubject(),
            grade = Family.CurrentPlayerGrade(),
            language = Family.ConvertedLang(),
            player_id = Family.CurrentPlayerID().AsText(),
        };
}
