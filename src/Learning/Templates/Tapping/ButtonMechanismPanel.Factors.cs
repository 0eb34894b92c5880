/*
 * Plays the common-factor question as a timed routine. StartFactorQuestion checks the data, hides
 * the options and starts the routine, which spawns a cell for each number, highlights the shared
 * pairs and then brings the options back. The cell lists link these steps: a place in the
 * question's data is an index into them, so they must be empty when a new question starts.
 * DestroyFactorCells sees to that.
 */
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

// The common-factor question: two lists build up cell by cell, their shared numbers light up, then the options come.
public sealed partial class ButtonMechanismPanel
{
    private static readonly Wait Beat = Wait.Seconds(0.5f);

    /// <summary>
    /// Spawned cells need a label below them and an image on the node itself, because Highlight
    /// colours both.
    /// </summary>
    public Template numbertemplate = null!;
    public Rgba whiteColor;
    public Rgba pinkColor;

    private readonly List<Node> leftFactors = [];
    private readonly List<Node> rightFactors = [];

    public IEnumerator NumberFactorQuestion(QuestionDataJson JsonData)
    {
        var numbers = JsonData.QuestionData[0];
        var factors = JsonData.QuestionData[1];
        yield return Beat;
        boards.HideHeadings();
        yield return ShowHeading(boards.type5leftHeading, numbers.Text1);
        yield return ListFactors(factors.Text1, boards.type5_leftPanel, boards.type5_leftPanelLayout, leftFactors);
        yield return Beat;
        yield return ShowHeading(boards.type5rightHeading, numbers.Text2);
        yield return ListFactors(factors.Text2, boards.type5_rightPanel, boards.type5_rightPanelLayout, rightFactors);
        // Switched off so that the grids do not rearrange the cells while Highlight scales them.
        // ListFactors switches each on again when it next adds a cell.
        boards.type5_leftPanelLayout.Enabled = boards.type5_rightPanelLayout.Enabled = false;
        yield return Beat;

        foreach (var (left, right) in SharedPlaces(JsonData))
        {
            yield return Highlight(leftFactors[left], rightFactors[right]);
        }

        ShowBottomPanel(true);
        yield return Beat;
        foreach (var option in options.Take(totalOptions))
        {
            option.m_buttonObject.SetActive(true);
            yield return Beat;
        }
    }

    private static Wait ShowHeading(UiLabel heading, string number)
    {
        heading.Text = number;
        heading.Node.SetActive(true);
        return Beat;
    }

    /// <summary>
    /// Pairs the two position lists in order: "1 3" and "0 2" give (1, 0) and (3, 2). Places count
    /// from 0, and Zip drops the surplus of the longer list.
    /// </summary>
    private static (int Left, int Right)[] SharedPlaces(QuestionDataJson question)
    {
        var factors = question.QuestionData[1];
        var places = question.QuestionData[2];
        return [.. Read(places.Text1, factors.Text1).Zip(Read(places.Text2, factors.Text2))];

        int[] Read(string positions, string list)
        {
            int[] found =
            [
                .. positions.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(it => it.ToWholeNumber()),
            ];
            // The list is split here just as in ListFactors, empty pieces included, so a place
            // that passes has a cell to match.
            question.Require(found.All(place => place >= 0 && place < list.Split(' ').Length), "places in its lists");
            return found;
        }
    }

    private void StartFactorQuestion(QuestionDataJson question)
    {
        // Failing later, inside the routine, would leave a question without options.
        _ = SharedPlaces(question);
        ShowBottomPanel(false);
        // Hides every option, while the routine shows only the first totalOptions again.
        Array.ForEach(options, option => option.m_buttonObject.SetActive(false));
        StartRoutine(NumberFactorQuestion(question));
    }

    private IEnumerator ListFactors(string factors, Node parent, UiGrid layout, List<Node> cells)
    {
        foreach (var factor in factors.Split(' '))
        {
            var cell = numbertemplate.Spawn(parent);
            cell.GetBelow<UiLabel>()!.Text = factor;
            cells.Add(cell);
            // The layout is off until the end of the frame in which the cell is spawned, then on
            // again for the pause.
            layout.Enabled = false;
            yield return Wait.EndOfFrame;
            layout.Enabled = true;
            yield return Beat;
        }
    }

    private IEnumerator Highlight(Node left, Node right)
    {
        const float seconds = 0.2f;
        foreach (var cell in (Node[])[left, right])
        {
            cell.GetBelow<UiLabel>()!.Colour = whiteColor;
            cell.Get<UiImage>()!.Colour = pinkColor;
        }
        left.ScaleTo(1.2f, seconds);
        right.ScaleTo(1.1f, seconds);
        // Longer than the 0.2 seconds of growth, so the cells reach full size before the shrinking
        // tweens begin.
        yield return Wait.Seconds(0.3f);
        left.ScaleTo(1, seconds);
        right.ScaleTo(1, seconds);
        yield return Beat;
    }

    private void DestroyFactorCells()
    {
        foreach (var cells in (List<Node>[])[leftFactors, rightFactors])
        {
            cells.ForEach(cell => cell.Destroy());
            // Without this, the next question's places would point at destroyed cells.
            cells.Clear();
        }
    }
}
