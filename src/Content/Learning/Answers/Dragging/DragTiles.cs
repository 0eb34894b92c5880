using Brindle.MathsTemplate;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>The size of a panel's option tiles, and of the letters and pictures on them.</summary>
internal sealed record TileSize(float Width, float Height, float FontSize);

/// <summary>Builds the rows, slots and option tiles of a drag-and-drop panel.</summary>
internal static class DragTiles
{
    public const float OptionsY = -282;

    private const float OptionGap = 36;
    private const float OptionDelay = 0.8f;
    private const float TraceAlpha = 0.4f;

    /// <summary>A panel whose slots stand in a row at that height, with room for the options below.</summary>
    public static T NewPanel<T>(string name, float slotsY)
        where T : BrindleDragDropTemplate, new()
    {
        var panel = DragArt.NewPanel<T>(name);
        var row = panel.lowerPanel.AddLayer("Slots").Node.Add<UiStack>();
        row.Padding = new Margins(0, slotsY, 0, -slotsY);
        panel.topPanel = row.Node.Add<UiGroup>().Node.Hidden();
        panel.OptionDummyPanelTransform = panel.lowerPanel.AddRow("Places", OptionGap).At(0, OptionsY).Node;
        panel.bottomPanel = panel.lowerPanel.AddLayer("Options").Node.Add<UiGroup>().Node.Hidden();
        panel.Touclockeer = panel.AddWideBlocker();
        return panel;
    }

    extension(BrindleDragDropTemplate panel)
    {
        /// <summary>Scenery behind the slots, which fades in before them. Add it first.</summary>
        public UiImage AddScenery(string part, float x, float y)
        {
            var scenery = panel.topPanel.AddImage(part, DragArt.Of("Grounds", part)).At(x, y);
            scenery.Node.Enters<TweenPanel>(PanelTweenBase.ShowEffect.Alpha, 0.6f, Ease.Linear);
            return scenery.OutsideLayout().Untouchable();
        }

        /// <summary>A slot that takes drops on all of its picture. An option comes to lie this far above its middle.</summary>
        public BrindleDragDropObject AddSlot(Sprite? picture, TileSize size, float hollowY = 0)
        {
            var slot = NewTile(panel.topPanel.AddImage("Slot", picture));
            var hollow = slot.AddBox("Hollow", size.Width, size.Height).At(0, hollowY);
            slot.Node.Add(() => new BrindleDropHandler { dropSlot = hollow.Node });
            AddFaces(slot, hollow, size.FontSize);
            slot.baseText.Hidden();
            hollow.AddTrace(slot.baseImage, slot.basePanel, size.FontSize);
            hollow.AddTrace(slot.baseText, slot.basePanel, size.FontSize);
            return slot;
        }

        public void AddOptions(int count, TileSize size)
        {
            for (var i = 0; i < count; i++)
            {
                var option = panel.AddOption(i, size);
                AddFaces(option, option, size.FontSize);
                option.ParticleEffectObject = option.AddHintSpark(size.Width, size.Height);
            }
        }

        /// <summary>A bare card that can be dragged, and its placeholder.</summary>
        public BrindleDragDropObject AddOption(int place, TileSize size)
        {
            panel.OptionDummyPanelTransform.AddBox("Place", size.Width, size.Height).Hidden();
            var card = panel.bottomPanel.AddAnswerCard("Option", AnswerLook.ToneOf(place), size.Width, size.Height);
            card.Node.Add<BrindleTweenFollow>();
            card.Node.Add<BrindleDragHandler>();
            return NewTile(card);
        }
    }

    /// <summary>Tiles are small, so their labels reach nearer to the frame than those of other cards.</summary>
    public static UiLabel AddTileText(this Entity face, float fontSize, string name = "Text") =>
        face.AddCardText(fontSize, name).Stretched(38, 30, 38, 14);

    /// <summary>Traces an answer while a hint shows it faintly: by itself, the hint is too pale for a child to notice.</summary>
    public static UiLabel AddTrace(this Entity face, Node answer, Node hint, float fontSize)
    {
        var trace = face.AddTileText(fontSize, "Trace");
        var label = answer.Get<UiLabel>()!;
        var faint = hint.Get<UiGroup>()!;
        trace.Node.EachFrame(() =>
        {
            trace.Text = answer.IsActive && faint.Alpha is > 0 and < 1 ? label.Text : "";
            trace.Alpha = TraceAlpha;
        });
        return trace;
    }

    public static BrindleDragDropObject NewTile(UiImage picture)
    {
        picture.Node.Hidden().Add<UiGroup>();
        picture.Node.Pops<TweenPanel>(OptionDelay);
        return picture.Node.Add(() => new BrindleDragDropObject { ParentImage = picture.Node });
    }

    private static void AddFaces(BrindleDragDropObject tile, Entity face, float fontSize)
    {
        tile.upperParentPanel = tile.AddLayer("Upper").Hidden().Node.Set(upper => upper.MakeFirstSibling());
        tile.upperParentImage = tile.upperParentPanel.AddCardText(fontSize, "Picture", margin: 0).Hidden().Node;
        tile.upperParentText = tile.upperParentPanel.AddCardText(fontSize, margin: 0).Hidden().Node;

        tile.basePanel = face.AddLayer("Base").Node.Add<UiGroup>().Node;
        tile.baseImage = tile.basePanel.AddTileText(fontSize, "Picture").Node;
        tile.baseText = tile.basePanel.AddTileText(fontSize).Node;
        tile.baseQuestionMarkImage = face.AddCaption("?", 120, name: "Mark").Tinted(Palette.Wood).Hidden().Node;
    }
}
