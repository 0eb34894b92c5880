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
            subject = SdkGameManager.Instance.CurrentSubject(),
            grade = SdkGameManager.Instance.CurrentPlayerGrade(),
            language = SdkGameManager.Instance.ConvertedLang(),
            player_id = SdkGameManager.Instance.CurrentPlayerID().AsText(),
        };
}
