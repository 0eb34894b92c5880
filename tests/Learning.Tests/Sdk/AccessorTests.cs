/*
 * Tests what BrindleDLLManager and QuestionInterface hand out once server answers have been taken
 * in. Most tests feed JSON through the Answer helper into OnSuccessEntities, which stores it under
 * the given SdkEntities kind without a request, and then compare the accessors' results. The
 * answers hold duplicates, mixed casing and gaps on purpose, so the expected values spell out
 * which entry wins and what an accessor returns when nothing matches. A new SdkWorld for each case
 * keeps stored answers apart.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Sdk.SdkEntities;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class AccessorTests : IDisposable
{
    private readonly SdkWorld _world = new();

    private BrindleDLLManager Sdk => _world.Sdk;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Before_any_answer_the_demonstration_player_plays_and_settings_fail()
    {
        Assert.Equal(
            ("PlayerDemo", "DemoMaths", 10, "Emma"),
            (
                Sdk.GetCurrentPlayerName(),
                Sdk.GetCurrentPlayerSubject(),
                Sdk.GetCurrentPlayerGrade(),
                Sdk.GetCurrentPlayerAvatarName()
            )
        );
        Assert.Equal(new DateTime(1972, 5, 30), Sdk.GetCurrentPlayerCreatedDate());
        Assert.Equal(
            ("Key", "", ""),
            (Sdk.LocalizeText("Key"), Sdk.FirstMathSubtopic(), Sdk.GetSoundAssetPersistandPath())
        );
        Assert.Empty(Sdk.AvailableSubjects());
        // These three have no stand-by value as the accessors above do, so a caller must have the
        // matching answer in place first.
        Assert.Throws<InvalidOperationException>(() => Sdk.CompulsaryQuestFrequency());
        Assert.Throws<InvalidOperationException>(() => Sdk.GetGrade("5"));
        Assert.Throws<InvalidOperationException>(() => Sdk.GetIntValueFromDynamicJson("Generic", "Rating", "Key"));
    }

    [Fact]
    public void The_remembered_player_is_current_and_only_a_new_list_falls_back_to_the_first()
    {
        // The two players spell their keys differently (ID and Id, nickname and Nickname), so
        // reading them must ignore case.
        const string Players = "{'PLAYERS':[{'ID':4,'nickname':'Ada'},{'Id':9,'Nickname':'Bo'}]}";
        Answer(ALL_PLAYERS, Players);
        Assert.Equal(4, Sdk.GetCurrentPlayerID());
        // Nobody has been chosen yet, so looking up the remembered player finds none and the id
        // drops to 0. Only the arrival of the list had put the first player in place.
        Sdk.UpdateCurrentPlayer();
        Assert.Equal(0, Sdk.GetCurrentPlayerID());

        // Takes a position in the list, not an id: 1 is Bo. The same list arriving again must then
        // keep Bo and not return to Ada.
        Sdk.SetCurrentPlayer(1);
        Answer(ALL_PLAYERS, Players);
        Assert.Equal("Bo", Sdk.GetCurrentPlayerName());
        // Names match without regard to case. With true as second argument the current player is
        // left out of the search, so Bo's own name counts as free while Ada's is taken.
        Assert.Equal(
            (true, false, true),
            (Sdk.IsPlayerNameExist("BO"), Sdk.IsPlayerNameExist("bo", true), Sdk.IsPlayerNameExist("ada", true))
        );
    }

    /// <summary>
    /// The expected values fit one rule: the current entry's position plus one is looked up as a
    /// sequence number. So a (position 0) leads to sequence 1, which is c; b (1) leads to sequence
    /// 2, which is b itself; c (2) finds no sequence 3 and falls back to a.
    /// </summary>
    [Theory]
    [InlineData("a", "c")]
    [InlineData("b", "b")]
    [InlineData("c", "a")]
    [InlineData("unknown", "a")]
    public void The_next_subtopic_goes_by_sequence_number_not_by_position(string current, string next)
    {
        Answer(
            SUBTOPIC_PROGRESSION,
            "{'questionprogressionlist':[{'subtopic_id':'a','sequence':0},{'subtopic_id':'b','sequence':2},{'subtopic_id':'c','sequence':1}]}"
        );
        // The first spelling has to win. If the later lower-case key were read, the current
        // subtopic would be c in all four rows and they could not differ.
        Answer(SUBTOPIC, $"{{'Subtopic':'{current}','subtopic':'c'}}");

        Assert.Equal(next, Sdk.GetNextSubtopic());
    }

    [Fact]
    public void A_preschool_player_sees_only_the_start_of_the_tree()
    {
        var tree =
            "{'Add':{'1':[{'subtopic_id':'a','subtopic_name':'A'}],'2':[],'3':[{'subtopic_id':'x'}]},'Take':{'1':[{'subtopic_id':'x'}]}}".Replace(
                '\'',
                '"'
            );
        Sdk.FetchNumbernookData(tree, _ => Assert.Fail("Called back."));
        Sdk.OnSuccessEntities(tree, NUMBERNOOK_DATA_PROG);
        Assert.Equal(["1", "2", "3"], SetupManager.Instance.operationsLevel["Add"]);
        Assert.Equal(["A"], Sdk.OperationLevelsSUbtopicName("Add", 1));
        // Both Add and Take hold x, and the later operation wins. The tuple is evaluated from left
        // to right, so the last element reads back what the call before it saved.
        Assert.Equal(
            ("Take", "a", "a"),
            (Sdk.GetMathsOperationName("x"), Sdk.SavedSubtopicNumbernook("Add", 1, 0), Sdk.SubtopicSavedByNumbernook())
        );
        // Position 1 is past the end of the level's single entry; the result is empty, and the
        // remembered subtopic is cleared along with it.
        Assert.Equal(("", ""), (Sdk.SavedSubtopicNumbernook("Add", 1, 1), Sdk.SubtopicSavedByNumbernook()));

        // The subject is recognised despite its spaces and capitals. From here on only the first
        // operation and its first two levels are listed.
        Sdk.UpdatePlayerObject(new Player40 { Subject = " PreSchool " });
        Assert.Equal(["Add"], Sdk.OperationList());
        Assert.Equal(["1", "2"], Sdk.OperationLevels("Add"));

        // This answer has no operations and replaces the plain tree only; the Prog variant still
        // lists its own. Two keys share one value, and the first of them is found.
        _world.Web.Answer("", """{"k1":"same","k2":"same"}""");
        _world.Succeed((s, f) => Sdk.GetNumberNookScreenData(new SubtopicDTO(), "token", s, f));
        Assert.Empty(Sdk.OperationList());
        Assert.Equal(["Add"], Sdk.OperationListProg());
        Assert.Equal(("k1", null), (Sdk.GetNumbernookKeyFromValue("same"), Sdk.GetNumbernookKeyFromValue("other")));
    }

    [Fact]
    public void Server_values_are_found_by_their_kind_and_later_sections_win()
    {
        Answer(
            DYNAMIC_LANG,
            """
            [{'Type':'T','SubType':'S','Data':[
              {'Key':'hello','Value':'Hi','MetaData':[{'Key':'m','Color':'red'}]}, {'Key':'blank','Value':''},
              {'Key':'hello','Value':'ftp://a/b','MetaData':[{'key':'m','color':'blue'},{'Key':'m','Color':'green'}]},
              {'Key':'pic','Value':'http://a/1.png'}, {'Key':'pic','Value':'http://a/2.png'}, {'Key':'pic','Value':'https://a/3.mp4'},
              {'Key':'n','Value':12}, {'Key':'n','Value':'13'}, {'Key':'n','Value':1.5}, {'Key':'on','Value':true}, {'Key':'list','Value':[1]}]},
             {'Type':'T','SubType':'Later','Data':[{'Key':'hello','Value':'Hey'},{'Key':'hello','Value':'Ho'},{'Key':'on','Value':'true'}]}]
            """
        );

        // The kind follows from the JSON value, and for text from its content: the ftp address and
        // '13' stay plain text (4), http images give 5 and the video 6. The whole number 12 gives
        // 1, while 1.5 gives 0.
        Assert.Equal(
            [4, 4, 4, 5, 5, 6, 1, 4, 0, 7, 8],
            Sdk.dynamicJsonLangData![0].Data!.Select(entry => (int)entry.type)
        );
        // The later section beats the earlier one, but within a section the first entry counts,
        // hence Hey and not Ho. An empty value yields the key itself.
        Assert.Equal(["Hey", "blank", "12"], new[] { "hello", "blank", "n" }.Select(Sdk.LocalizeText));
        Assert.Equal(
            ("http://a/2.png", "https://a/3.mp4"),
            (Sdk.GetImageUrl("T", "S", "pic"), Sdk.OnboardingVideoURL())
        );
        // A lookup goes by kind as well as key: 'true' in the Later section is text, so it does
        // not count as a boolean.
        Assert.Equal(
            (12, true, false),
            (
                Sdk.GetIntValueFromDynamicJson("T", "S", "n"),
                Sdk.GetBoolValueFromDynamicJson("T", "S", "on"),
                Sdk.GetBoolValueFromDynamicJson("T", "Later", "on")
            )
        );
        Assert.Equal(["hello", "hello", "on"], Sdk.OnboardingKey("T", "Later"));
        // Of the entries named hello the last one counts, and within its metadata the first match,
        // so blue beats both red and green.
        Assert.Equal(
            ("blue", false),
            (Sdk.GiftBadgeImageColor("T", "S", "hello", "m"), Sdk.IsMetaDataAvailableForKey("T", "S", "pic"))
        );
    }

    [Fact]
    public void The_overall_percentage_leaves_out_untried_subjects_and_rounds_down()
    {
        Answer(
            STATS,
            "{'subjectStat':[{'subject':'math','amount':10,'correct':67},{'subject':'preschool'},{'subject':'programming','amount':1,'correct':66}]}"
        );

        // The two tried subjects average (67 + 66) / 2 = 66.5, which is cut to 66. Counting
        // preschool as zero would give 44.
        Assert.Equal((11, 66), (Sdk.TotalAmountOfQuestionsStat(), Sdk.QuestionsAnswerPercentage()));
        Assert.Equal((1, 0, 0), (Sdk.NoOfMathsQuestionsStat(), Sdk.PreschoolPercentage(), Sdk.ProgPercentage()));
    }

    [Fact]
    public void Videos_and_subjects_go_round()
    {
        Answer(VIDEO_CONTENT, "{'video':[{'Id':1,'VideoURL':'a'},{'Id':2,'VideoURL':'b'},{'Id':3,'VideoURL':'c'}]}");
        Answer(
            SUBJECTS,
            "[{'SubjectName':'Sums','Identifier':'math'},{'SubjectName':'Tracing','Identifier':'preschool'}]"
        );

        Assert.Equal(["b", "a", "a"], new[] { "a", "c", "unknown" }.Select(Sdk.NextVideoURL));
        // A number is compared with the video's Id, not its position: as a position, 2 would be
        // the last of three.
        Assert.Equal((false, true, false), (Sdk.IsLastVideo(2), Sdk.IsLastVideo("c"), Sdk.IsLastVideo(99)));
        // Positions wrap at both ends: with two subjects, -1 and 1 both reach the second and 2 the
        // first again.
        Assert.Equal(["Tracing", "Tracing", "Sums"], new[] { -1, 1, 2 }.Select(Sdk.LocalizeSubjectName));
        Assert.Equal(
            ("preschool", -1),
            (Sdk.GetSubjectIdentifierViaLocalize("Tracing"), Sdk.GetSubjectIdentifierIndexViaLocalize("sums"))
        );
    }

    [Fact]
    public void Tracing_reads_the_letters_unless_told_otherwise()
    {
        Answer(
            TRACING_PROGRESSION,
            "[{'SubSubject':'123','Played':{'1':{}}},{'SubSubject':'ABC','LastSubmitted':'A','Played':{'B':{'locked':true},'A':{'count':2,'objectName':'apple'}}}]"
        );

        // The result is one past the last submitted letter in the order received: A is second,
        // which gives 2. Without a LastSubmitted it is 0.
        Assert.Equal((2, 0), (Sdk.GetLasstSubmittedTracingIndex(null), Sdk.GetLasstSubmittedTracingIndex("123")));
        Assert.Equal(
            (true, 0, "apple"),
            (Sdk.IsTracingObjectLocked("", "B"), Sdk.NoOfTracingCompletion("", "a"), Sdk.GetTraingCharObjName("", "A"))
        );
        Assert.Equal(["1"], Sdk.GetTracingNumericKeys());
    }

    [Fact]
    public void An_older_batch_is_handed_out_one_question_at_a_time()
    {
        var questions = QuestionInterface.GetInstance;
        Assert.Null(questions.AskQuestion());
        Answer(
            QUESTIONS,
            "{'tutorial':true,'templates':[{'vhNum':3}],'qList':[{'id':1,'topic':'Addition','varVals':{'a':2}},{'id':2}]}"
        );

        var first = questions.AskQuestion()!;
        // The name joins the topic in lower case with the template's number, and the numeric
        // variable comes out as text.
        Assert.Equal(("1", "addition3", "2", null), (first.id, first.VHName, first.varVals!["a"], first.options));
        Assert.Equal((false, true), (Sdk.ChangeSubtopic(), questions.IsTutorialQuestion(null)));
        // The second question is the last of the batch, so ChangeSubtopic turns true only after it
        // is handed out; asking once more throws until the index is reset.
        Assert.Equal(("2", true), (questions.AskQuestion()!.id, Sdk.ChangeSubtopic()));
        Assert.Throws<ArgumentOutOfRangeException>(() => questions.AskQuestion());

        Sdk.ResetSubtopicQuestionIndex();
        Assert.Equal("1", questions.AskQuestion()!.id);
    }

    /// <summary>
    /// Turns single quotes into double ones so that the JSON stays readable in C# strings; the text
    /// can therefore hold no apostrophe of its own.
    /// </summary>
    private void Answer(SdkEntities kind, string json) => Sdk.OnSuccessEntities(json.Replace('\'', '"'), kind);
}
