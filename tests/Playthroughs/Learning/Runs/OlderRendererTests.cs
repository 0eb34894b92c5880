/*
 * Checks the older renderer, which turns question data into values, texts with picture tags, and
 * hint pictures. The expressions and descriptions are JSON tables that refer to the variables of
 * one shared sample question. BrindleParser works out the values, BrindleSpriteManager turns
 * picture words into tags, and the hint creator builds nodes under the hint panel. Some calls
 * write back into the question's variables, which the tests check as well.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brindle.Core.Entities.Questions;
using Marrowvale.Learning.Sdk;
using Marrowvale.Learning.Templates;
using static Marrowvale.Playing.QuestionRuns;
using JsonTable = System.Collections.Generic.Dictionary<string, object?>;

namespace Marrowvale.Playthroughs.Learning.Runs;

public sealed class OlderRendererTests : RunFixture
{
    /// <summary>
    /// The values are kept as text and parsed on use. xUnit creates the class anew for each test,
    /// so changes to them do not carry over.
    /// </summary>
    private readonly Question _question = new()
    {
        VHName = "Multiplication",
        varVals = new()
        {
            ["n"] = "4",
            ["half"] = "2.5",
            ["xwidth"] = "9",
            ["X"] = "3",
            ["Y"] = "0",
            ["route"] = "1,0;1,1",
        },
    };

    private static Node Hint => Driver.VisualHintCreator!.GetVisualHintPanel()!;

    [Fact]
    public void Expressions_have_the_same_values_under_any_locale()
    {
        (string Expression, float Value)[] cases =
        [
            ("{'+':[2,3,'n']}", 9),
            ("{'+':[1],'-':[10,2,3]}", 5),
            ("{'/':[{'*':['half',4]},4]}", 2.5f),
            ("{'MAX':[-3,-1]}", 0),
            ("{'MIN':[]}", float.MaxValue),
            ("{'ABS':[],'%':[-7,3]}", -1),
            ("{'>':[{'values':[5,3,7],'type':'||','true':1,'false':0}]}", 1),
            ("{'>':[{'values':[5,3,7],'type':'&&','true':1,'false':0}]}", 0),
            ("{'=':[{'values':[5],'type':'&&'}],'ROUND':['half']}", 2),
            ("{'ROUND':[-3.5]}", -4),
            ("{'val':'index'}", 6),
            ("{'val':'xwidth'}", 10),
            ("{'val':'unknown'}", 0),
        ];
        var before = CultureInfo.CurrentCulture;
        // A decimal comma would spoil "2.5" if the parser followed the current culture.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };
        // ToList makes the parsing happen here, while the comma is in force; a lazy query would
        // run only after the culture is restored.
        var values = cases
            .Select(row => (row.Expression, BrindleParser.GetFloatValue(Table(row.Expression), _question, 6)))
            .ToList();
        BrindleParser.SetVarValue(_question.varVals, "n", 1.5f);
        // Restored before the assertions, so that a failing one cannot leave the comma in place.
        CultureInfo.CurrentCulture = before;
        Assert.Equal(cases, values);
        Assert.Equal("1.5", _question.varVals!["n"]);
    }

    [Fact]
    public void A_text_is_filled_as_far_as_its_names_reach()
    {
        // Only one character is supplied, so "(Character2)" has nothing to stand for it and stays
        // as written.
        string Parse(string text) => BrindleParser.ParseQuestionText(null, text, _question, null, [new("ada", "")]);
        Assert.Equal("Ada has 4", Parse("(Character1) has (n)"));
        Assert.Equal("Ada meets (Character2)", Parse("(Character1) meets (Character2)"));
        Assert.Equal("", Parse(""));
    }

    [Fact]
    public void Picture_words_become_tags_and_tags_are_left_alone()
    {
        (string Text, string Pictures)[] cases =
        [
            ("a XPICTURE0 b", "a [fruitMedium1][fruitMedium1][fruitMedium1] b"),
            ("a YPICTURE0 b", "a  b"),
            ("a PICTURE7 = X", "a [BLANKsmall] = 3"),
            ("a 12PACKAGE0 XPACKAGE0", "a [fruitMedium12] [fruitMedium3]"),
            ("a PACKAGE", "a [BLANKsmall]"),
            ("XmoneyTEN moneyONE", "[TEN][TEN][TEN] [ONE]"),
            ("analogClockHandBig CROCless analogClock", "[analogClockHandBig] [CROCless] [analogClock]"),
        ];
        Assert.Equal(cases, cases.Select(row => (row.Text, Format(row.Text, "fruitMedium+"))));
        // Two equal categories must get different pictures, while the repeated PICTURE0 keeps its
        // own; Distinct would otherwise leave three. Sorting means that it does not matter which
        // category gets which number.
        Assert.Equal(
            "[fruitMedium1][fruitMedium2]",
            string.Concat(
                Format(" PICTURE0 PICTURE1 PICTURE0", "fruitMedium", "fruitMedium").Split(' ').Distinct().Order()
            )
        );
    }

    [Fact]
    public void A_downloaded_picture_replaces_only_the_sheet_of_its_name()
    {
        var picture = new PixelTexture(2, 1);
        // Two pixels of four bytes each.
        picture.Update(new byte[8], 2, 1);
        var bundle = new Bundle("sheets") { Pictures = { ["Unknown"] = picture.ToPng(), ["Fruit"] = picture.ToPng() } };
        BrindleSpriteManager.DownloadedSpritesheetAssetbundle(new BundleRequest(bundle));
        Assert.Equal(2, InlineSheet.Named("Brindle/Fruit")!.Texture!.Width);
        Assert.Null(InlineSheet.Named("Brindle/Outlines")!.Texture);
    }

    [Fact]
    public void A_hint_is_built_from_its_description_and_leaves_no_variables_behind()
    {
        // The array splits 347 into 3, 4 and 7, and num10 is the middle digit. The object named
        // hidden is skipped because Y is 0. A count of 2.2 gives three pictures, and the index of
        // the copies starts at 0.
        BuildHint(
            """
            {'vars':[{'name':'num','value':347,'array':'100,10,1'}],'objects':[
              {'name':'pie','pie':0.25},
              {'name':'hidden','condition':{'val':'Y'},'text':'no'},
              {'name':'tens','text':{'val':'num10'},'size':60,'setval':[{'value':'n','set':8}]},
              {'name':'row','width':500,'height':80,'contents':{'alignment':'left','objects':[{'image':'obstacle1','count':2.2,'max':5}]}},
              {'name':'copy','image':'checkpoint','count':2,'x':{'*':[{'val':'index'},50]},'y':0,'flip':1},
              {'name':'half','image':'movechar','mask':0.5},
              {'name':'pathgrid','rows':2,'columns':3,'spacing':10,'width':340,'height':230,'pathlist':{'val':'route'},'pathimage':'grid_path'}
            ]}
            """
        );
        Assert.Equal(
            ["pie", "tens", "row", "copy", "copy", "half", "pathgrid"],
            Hint.Children.Select(child => child.Name)
        );
        // A quarter of the circle is 90 degrees, and the rest is 270.
        Assert.Equal([90, 270], Hint["pie"].Get<UiPieChart>()!.Values);
        Assert.Equal(("4", "8"), (Hint["tens"].Get<UiLabel>()!.Text, _question.varVals!["n"]));
        Assert.Equal((3, new Vec2(80, 80)), (Hint["row"].Children.Count, Hint["row"].Get<UiGrid>()!.CellSize));
        Assert.Equal((50, -1), (Hint.Children[4].UiRect.AnchoredPosition.X, Hint.Children[4].LocalScale.X));
        Assert.Equal(new Vec2(51, 101), Hint["half"].UiRect.Size);

        var onPath = Hint["pathgrid"]
            .Children.Select(cell => cell.Get<UiImage>()!.Sprite == BrindleVisualHintCreator.GetSprite("grid_path"));
        // The route names column 1 in rows 0 and 1. With three columns these are cells 0 * 3 + 1 =
        // 1 and 1 * 3 + 1 = 4.
        Assert.Equal([false, true, false, false, true, false], onPath);
        // The spacing also lies along the outer edges: (340 - 4 * 10) / 3 = 100.
        Assert.Equal(
            (100, 1),
            (BrindleParser.GetVarValue(null, "GridCellW"), BrindleParser.GetVarValue(null, "GridFirstPathX"))
        );
        // Still the six the question began with; num and its digits were there only while the hint
        // was built.
        Assert.Equal(6, _question.varVals.Count);
    }

    [Fact]
    public void An_error_ends_a_hint_where_it_stands()
    {
        // The second object fails, so the first stays in place and the third is never reached.
        BuildHint("{'objects':[{'text':'kept'},{'rows':2,'columns':2},{'text':'never'}]}");
        Assert.Single(Hint.Children);
        Assert.Contains(Play.Logged, entry => entry.Message.Contains(". stacktrace: "));
        Driver.VisualHintCreator!.ResetPanel();
        // The children are counted only after a step, which gives the removal time to take effect.
        Play.Step();
        Assert.Empty(Hint.Children);
    }

    /// <summary>
    /// Single quotes keep the descriptions readable and are swapped for double ones, so no text in
    /// them may contain an apostrophe. The outermost value must be an object, or the cast fails.
    /// </summary>
    private static JsonTable Table(string json) => (JsonTable)UntypedJson.Read(json.Replace('\'', '"'))!;

    private void BuildHint(string description)
    {
        Driver.questionPanel.SetActive(true);
        Driver.VisualHintCreator!.SetupQuestionVisual(Table(description), _question);
    }

    /// <summary>
    /// Shortens each tag to its picture name in brackets. Only the two sheets in the pattern are
    /// matched; a tag from another sheet stays at full length and makes the comparison fail.
    /// </summary>
    private string Format(string text, params List<string> categories) =>
        Regex.Replace(
            BrindleSpriteManager.FormatQuestionText(text, categories, _question),
            "<sprite=\"Brindle/(?:Fruit|EMPTYsmall)\" name=\"(\\w+)\">",
            "[$1]"
        );
}
