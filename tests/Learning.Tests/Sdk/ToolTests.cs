/*
 * Tries the client's small helpers directly: the masking of secrets, the log, date conversion, and
 * the reading and writing of untyped JSON tables. No client is started; a plain TestWorld supplies
 * the clock and collects the log lines. The helpers report through static members, such as the log
 * level and the error event, so a test sets or subscribes to these before it calls.
 */
using Brindle.Core.JsonTools;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class ToolTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// In readable JSON a secret's value becomes "***" whatever its type, an escaped name is still
    /// recognised, and repeated names are all kept. Text that cannot be read as a whole, such as
    /// JSON inside a message or a body cut off midway, is masked in place: the value and its quotes
    /// give way to bare asterisks, up to the end if no quote closes it. Names that merely contain
    /// "Code" or "OTP", and plain sentences, stay as they are.
    /// </summary>
    [Theory]
    [InlineData(
        """{"a":[{"OldPassword":"x","otp":123}],"b":1}""",
        """{"a":[{"OldPassword":"***","otp":"***"}],"b":1}"""
    )]
    [InlineData(
        """{"p\u0061ssword":"x","passkey":"y","passkey":"z"}""",
        """{"password":"***","passkey":"***","passkey":"***"}"""
    )]
    [InlineData("""{"Message":"bad body {\"otp\":\"12\"}"}""", """{"Message":"bad body {\"otp\":***}"}""")]
    [InlineData("""{"id":1,"refresh_token":"cut \" sho""", """{"id":1,"refresh_token":***""")]
    [InlineData("email=a&EmailAccessCode=77&x=1", "email=a&EmailAccessCode=***&x=1")]
    [InlineData(
        """{ "ColorCode": "#fff", "OTPRequestTimeLimit": 60 }""",
        """{ "ColorCode": "#fff", "OTPRequestTimeLimit": 60 }"""
    )]
    [InlineData("That password is wrong", "That password is wrong")]
    public void Secrets_are_masked_and_the_rest_is_left(string body, string masked) =>
        Assert.Equal(masked, SecretMask.Body(body));

    [Fact]
    public void The_log_drops_lines_above_its_level_and_ignores_unknown_levels()
    {
        BrindleLog.SetLogLevel("WARNING");
        // An unknown level leaves WARNING in force, so the debug line below is still dropped.
        BrindleLog.SetLogLevel("trace");
        BrindleLog.write("quiet", BrindleLogType.Debug);
        BrindleLog.write("loud", BrindleLogType.Warning);

        Assert.Equal(
            new LogEntry(LogSeverity.Warning, "Brindle SDK | Warning | 05/12/2027 10:00:00 | loud \n"),
            Assert.Single(_world.Logged)
        );
        Assert.Equal(
            """{ "a" = "1", "b" = "2" }""",
            BrindleLog.DictToString(new Dictionary<string, string> { ["a"] = "1", ["b"] = "2" })
        );
        // A table is written without quotes or spaces, and its null as nothing, unlike the string
        // dictionary above.
        Assert.Equal("{a=1,b=}", BrindleLog.DictToString(new JsonTable { ["a"] = 1, ["b"] = null }));
    }

    [Fact]
    public void Legacy_dates_are_month_first_and_kept_to_the_millisecond()
    {
        // The text is read as UTC: 1704067199 is one second before 2024 begins.
        Assert.Equal(1704067199, DateExtension.ConvertStringTodateTime("12-31-2023 23:59:59").ToUnixTimestamp());
        // 1.0004 seconds is 0.4 of a millisecond past the second, which is lost.
        Assert.Equal(new DateTime(1970, 1, 1, 0, 0, 1), DateExtension.ConvertUnixtimeToDatetime(1.0004));
        Assert.Throws<FormatException>(() => DateExtension.ConvertStringTodateTime("31/12/2023 23:59:59"));
    }

    [Fact]
    public void A_table_has_own_fields_first_and_no_absent_ones()
    {
        var question = new Question
        {
            id = "q",
            answer = [4],
            vars = [new() { num = 2 }],
        };

        // Unset references are left out, but the number sublevel is written as 0. The 4 in answer
        // has no fields of its own and so becomes an empty table.
        Assert.Equal(
            """{"sublevel":0,"answer":[{}],"vars":[{"num":2}],"id":"q"}""",
            UntypedJson.Write(new JsonHelper().ToHashtable(question))
        );
    }

    [Fact]
    public void A_legacy_summary_reports_each_bad_field_and_reads_the_rest()
    {
        List<string> errors = [];
        BrindleError.BrindleErrorEvent += error => errors.Add(error.ErrorMessage);
        var summary = new StatisticSummaryDTO();

        summary.Init(
            (JsonTable?)
                UntypedJson.Read(
                    """
                    {"summary":[{"correctAnswersPercent":80,"correct":75,"grade":2.5,"answersCount":"9"}],"weekly":3,
                     "subjects":[{"subject":"prog","correct":12.5},4],
                     "operations":[{"levelsCovered":1,"totalLevelsCount":2,"operation":"Add","levels":[{"level":3},5]},
                                   {"levelsCovered":1,"totalLevelsCount":2,"operation":"Take","playerId":7,"levels":1}]}
                    """
                )
        );

        // "correct" wins over "correctAnswersPercent", 75 against 80. The grade 2.5 is no whole
        // number and stays 0, while the text "9" is read as a number.
        Assert.Equal(
            (75, 0, 9),
            (summary.Summary![0].CorrectAnswersPercent, summary.Summary[0].Grade, summary.Summary[0].AnswersCount)
        );
        // Keys join the subject and the field name. A missing amount gives 0, and the stray 4 in
        // the list is skipped without an error.
        Assert.Equal(new() { ["progcorrect"] = 12.5f, ["progamount"] = 0 }, summary.Subjects);
        // A level without a percentage is still read, a numeric player id becomes text, and a
        // weekly value that is no table gives null.
        Assert.Equal(
            (3, "7", null),
            (summary.Operations![0].Levels![0].Level, summary.Operations[1].PlayerId, summary.Weekly)
        );
        // The order follows the reading: the first operation, then its levels, then the second
        // operation.
        Assert.Equal(
            [
                "ASummary Error, Cannot parse 'Grade' element as Int32.",
                "OperationSummary Error, Hashtable does not contain 'PlayerId' element.",
                "LevelSummary Error, Hashtable does not contain 'CorrectAnswersPercent' element.",
                "LevelSummary Error, Hashtable is null.",
                "OperationSummary Error, 'Levels' element is not an ArrayList.",
            ],
            errors
        );
    }
}
