namespace Brindle.MathsTemplate;

/// <summary>The five ways of showing a question above option buttons or a slider. One board is up at a time.</summary>
public sealed class QuestionBoards
{
    // For each layout: the entries of the question that it reads, and the seconds that a child gets to read them.
    private static readonly (int Entries, float ReadingTime)[] Layouts = [(1, 1.5f), (2, 3), (1, 3), (4, 5), (3, 0)];

    public Node type1Panel = null!;
    public Node type2Panel = null!;
    public Node type3Panel = null!;
    public Node type4Panel = null!;
    public Node type5Panel = null!;
    public UiLabel type1Question = null!;
    public UiLabel type2TopText = null!;
    public UiLabel type2LeftText = null!;
    public UiLabel type2RightText = null!;
    public UiLabel type3LeftText = null!;
    public UiLabel type3RightText = null!;
    public UiLabel type4Question = null!;
    public UiLabel type4FieldImg1 = null!;
    public UiLabel type4FieldValue1 = null!;
    public UiLabel type4FieldImg2 = null!;
    public UiLabel type4FieldValue2 = null!;
    public UiLabel type4FieldImg3 = null!;
    public UiLabel type4FieldValue3 = null!;
    public Node type5_leftPanel = null!;
    public Node type5_rightPanel = null!;
    public UiGrid type5_leftPanelLayout = null!;
    public UiGrid type5_rightPanelLayout = null!;
    public UiLabel type5leftHeading = null!;
    public UiLabel type5rightHeading = null!;

    private Node[] Panels => [type1Panel, type2Panel, type3Panel, type4Panel, type5Panel];

    public Node this[TemplateType layout] => Panels[(int)layout];

    /// <summary>How long the answers wait before they appear.</summary>
    public static float ReadingTime(TemplateType layout) => Layouts[(int)layout].ReadingTime;

    /// <exception cref="FormatException">The question names no layout, or has too little for the one it names.</exception>
    public static TemplateType LayoutOf(QuestionDataJson question)
    {
        var layout = question.ReadLayout();
        question.Require(question.QuestionData.Count >= Layouts[(int)layout].Entries, "a text for each place");
        return layout;
    }

    public void HidePanels() => Array.ForEach(Panels, panel => panel.SetActive(false));

    public void HideHeadings()
    {
        type5leftHeading.Node.SetActive(false);
        type5rightHeading.Node.SetActive(false);
    }

    /// <summary>The factor board comes up empty.</summary>
    public void Show(TemplateType layout, List<QuestionData> entries)
    {
        this[layout].RestoreAndShow();
        switch (layout)
        {
            case TemplateType.Type1:
                type1Question.Text = entries[0].Text1;
                break;
            case TemplateType.Type2:
                type2TopText.Text = entries[0].Text1;
                Fill(type2LeftText, type2RightText, entries[1]);
                break;
            case TemplateType.Type3:
                Fill(type3LeftText, type3RightText, entries[0]);
                break;
            case TemplateType.Type4:
                type4Question.Text = entries[0].Text1;
                Fill(type4FieldImg1, type4FieldValue1, entries[1]);
                Fill(type4FieldImg2, type4FieldValue2, entries[2]);
                Fill(type4FieldImg3, type4FieldValue3, entries[3]);
                break;
        }
    }

    private static void Fill(UiLabel first, UiLabel second, QuestionData entry)
    {
        first.Text = entry.Text1;
        second.Text = entry.Text2;
    }
}
