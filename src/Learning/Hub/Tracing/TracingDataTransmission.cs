using System.Text.Json;
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>Builds the script call that gives the tracing page its data.</summary>
public sealed class TracingDataTransmission
{
    public const string FirstLoadReceiver = "TracingMainScreen";
    public const string RuntimeReceiver = "TracingRestart";

    public string tracingAPIData = "";

    /// <summary>Null when the progression is not JSON.</summary>
    public string? GenerateDataToPass(string progression, bool atRuntime)
    {
        if (Rewritten(progression) is not { } gameData)
        {
            return null;
        }

        var page = RecordJson.Write(
            new TracingMainScreenWebData
            {
                Title = Mascots.instance.GetTitleName(),
                LangCode = Family.ConvertedLang(),
                Subjects = Family.PreSchoolType(),
                balloonClicked = CameFromHomeScreen,
            }
        );
        return $"{(atRuntime ? RuntimeReceiver : FirstLoadReceiver)}({page[..^1]},\"GameData\":{gameData}}});";
    }

    // The answer becomes part of a script, so it must be one value and nothing more.
    private static string? Rewritten(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            return JsonSerializer.Serialize(document.RootElement);
        }
        catch (JsonException problem)
        {
            EngineLog.Warning(problem.Message);
            return null;
        }
    }
}

/// <summary>What the tracing page is told besides the player's progress. The fields' names are the JSON keys.</summary>
public sealed class TracingMainScreenWebData
{
    public string Title = "";
    public string LangCode = "";
    public string MascotName = nameof(MascotAnimationHandler.Mascot.Duck);
    public string[] Subjects = [];
    public bool balloonClicked;
}
