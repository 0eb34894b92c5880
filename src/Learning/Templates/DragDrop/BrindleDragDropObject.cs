/*
 * Keeps what one tile stands for and passes it on to the child nodes that show it. Storing data,
 * writing a label and showing a node are mostly separate calls, so a template has to make all
 * those that its layout needs. A slot also remembers the option lying in it, which lets
 * disableDroppedObject close the pair together. The wrapper class at the end gathers a tile's
 * components, so that the template can work on lists of tiles without looking them up again.
 */
using Brindle.Tween.Utility;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A slot or an option of a drag-and-drop question: what it stands for, and the parts that show it.</summary>
public sealed class BrindleDragDropObject : Component
{
    private const float CloseAfterSeconds = 1;

    /// <summary>Whether it is a blank, which takes drops.</summary>
    public bool isQuestion;
    public bool isOption;
    /// <summary>
    /// On an option, marks it as a right answer; TakeAway points out the waiting options that have
    /// it set.
    /// </summary>
    public bool isCorrect;

    /// <summary>The option that sits in this slot.</summary>
    public Node? droppedObject;

    /// <summary>Rich text that shows pictures by their tags.</summary>
    public string textMeshData = "";
    public string textValueData = "";
    /// <summary>
    /// The key that pairs options with slots: HaveSameIndex and SendOptionsToSlots compare it as
    /// text. SetDragDropData, SetQuestionTextData and SetOptionTextData all write it, so the last
    /// call wins.
    /// </summary>
    public string indexData = "";
    public Node? ParticleEffectObject;
    public Node ParentImage = null!;

    public Node upperParentPanel = null!;
    public Node upperParentImage = null!;
    public Node upperParentText = null!;

    /// <summary>
    /// ShowPicture fills this base layer, while ShowUpperPicture fills the upper one above.
    /// </summary>
    public Node basePanel = null!;
    public Node baseImage = null!;
    public Node baseText = null!;
    public Node baseQuestionMarkImage = null!;

    // Tiles without pictures use these instead.
    public string questiontext = "";
    public string questionhint = "";
    public string optiontext = "";
    public string optionValue = "";
    public Node questionText = null!;
    public Node optionText = null!;
    public UiGroup optionHint = null!;

    /// <summary>
    /// Keeps a tile that is shown again from starting with its particles on.
    /// </summary>
    public override void OnActivate() => SetSparkling(false);

    public bool GetIsQuestionType() => isQuestion;

    public void SetIsQuestionType(bool value) => isQuestion = value;

    public bool GetIsOptionType() => isOption;

    public void SetIsOptionType(bool value) => isOption = value;

    public bool GetCorrectOption() => isCorrect;

    public void SetCorrectOption(bool value) => isCorrect = value;

    public string GetTextMeshString() => textMeshData;

    public string GetTextValue() => textValueData;

    public string GetIndexNumber() => indexData;

    /// <summary>
    /// Stores all three texts but writes only the value to a label. The picture text needs its own
    /// call to SetBaseImageSprite.
    /// </summary>
    public void SetDragDropData(string textMeshSpriteString, string textValueString, string indexDataString)
    {
        textMeshData = textMeshSpriteString;
        textValueData = textValueString;
        indexData = indexDataString;
        Write(baseText, textValueData);
    }

    /// <summary>
    /// The picture node is a label too: the string becomes its rich text, and a picture tag in it
    /// shows the image.
    /// </summary>
    public void SetBaseImageSprite(string str) => Write(baseImage, str);

    public void SetUpperImageSprite(string str) => Write(upperParentImage, str);

    public void SetUpperTextValue(string textValue) => Write(upperParentText, textValue);

    public void SetBasePanelEnable(bool shown) => basePanel.SetActive(shown);

    public void SetBaseImageEnable(bool shown) => baseImage.SetActive(shown);

    public void SetBaseTextEnable(bool shown) => baseText.SetActive(shown);

    public void SetBaseQuestionMarkEnable(bool shown) => baseQuestionMarkImage.SetActive(shown);

    public void SetUpperParentPanelEnable(bool shown) => upperParentPanel.SetActive(shown);

    public void SetUpperParentImageEnable(bool shown) => upperParentImage.SetActive(shown);

    public void SetUpperParentTextEnable(bool shown) => upperParentText.SetActive(shown);

    /// <summary>
    /// ShowAnswersFaintly passes a low alpha such as 0.125 here, so that the answer just shows
    /// through the blank.
    /// </summary>
    public void SetBaseDropSlotCanvasGroupValue(float f) => basePanel.Group.Alpha = f;

    /// <summary>
    /// Changes the size of the tile's own rectangle; no picture is touched.
    /// </summary>
    public void SetParentObjectSprite(Vec2 size) => Node.UiRect.Size = size;

    /// <summary>
    /// Turns off only the image component, so the node and its children stay active.
    /// </summary>
    public void SetDragParentImageEnable(bool enabled) => ParentImage.Get<UiImage>()!.Enabled = enabled;

    public void SetQuestionTextEnable(bool shown) => questionText.SetActive(shown);

    public void SetOptionTextEnable(bool shown) => optionText.SetActive(shown);

    /// <summary>
    /// Only stores the texts; SetQuestionText is what puts one on the label.
    /// </summary>
    public void SetQuestionTextData(string text, string hint, string index)
    {
        questiontext = text;
        questionhint = hint;
        indexData = index;
    }

    public void SetOptionTextData(string text, string index)
    {
        optiontext = text;
        indexData = index;
    }

    public void SetQuestionText(string text) => Write(questionText, text);

    public void SetOptionText(string text) => Write(optionText, text);

    public void SetOptionHintText(string text) => Write(optionHint.Node, text);

    public void SetQuestionTextCanvasGroupAlpha(float alpha) => questionText.Group.Alpha = alpha;

    public void SetOptionHintCanvasGroupAlpha(float alpha) => optionHint.Alpha = alpha;

    /// <summary>
    /// The effect node is optional, and a tile without one ignores the call.
    /// </summary>
    public void SetSparkling(bool sparkling) => ParticleEffectObject.OrNull()?.SetActive(sparkling);

    public void enableparticleFx() => SetSparkling(true);

    /// <summary>
    /// Switches the particles off one second after the routine starts; enableparticleFx is what
    /// turns them on.
    /// </summary>
    public IEnumerator _enableParticleFx()
    {
        yield return Wait.Seconds(0.5f);
        yield return Wait.Seconds(0.5f);
        SetSparkling(false);
    }

    /// <summary>Closes this slot together with the option in it.</summary>
    public void disableDroppedObject(float time)
    {
        // An empty slot has no option to close, so only the slot itself goes.
        if (droppedObject != null)
        {
            CloseLater(droppedObject, time);
        }
        CloseLater(Node, time);
    }

    private static void CloseLater(Node tile, float delay)
    {
        // The tile must carry a TweenPanel, or this throws. The wait before Close is one second
        // for every tile; what differs from slot to slot is showDelay, for example 1 for the third
        // slot at a beat of 0.5.
        var tween = tile.Get<Tween.Utility.TweenPanel>()!;
        tween.showDelay = delay;
        ScreenTween.CallLater(tile, CloseAfterSeconds, tween.Close);
    }

    /// <summary>
    /// Throws if the node has no UiLabel, so every node passed in must have one.
    /// </summary>
    private static void Write(Node label, string text) => label.Get<UiLabel>()!.Text = text;
}

/// <summary>The components of one tile, looked up once for each question.</summary>
public sealed class BrindleDragDropObjectsClass(Node tile)
{
    public readonly Node sceneObject = tile;
    public readonly BrindleDragDropObject brindleDragDropObject = tile.Get<BrindleDragDropObject>()!;
    public readonly Tween.Utility.TweenPanel tweenPanel = tile.Get<Tween.Utility.TweenPanel>()!;
    /// <summary>
    /// This and the drag handler may be null, so callers use them conditionally. A tile without a
    /// handler never counts as waiting.
    /// </summary>
    public readonly BrindleTweenFollow? tweenFollow = tile.Get<BrindleTweenFollow>();
    public readonly BrindleDragHandler? brindleDragHandler = tile.Get<BrindleDragHandler>();

    /// <summary>Whether it is an option that is shown and lies in no slot.</summary>
    public bool IsWaiting => sceneObject.IsActiveSelf && brindleDragHandler is { isDropped: false };
}
