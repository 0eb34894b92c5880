namespace Marrowvale.Content.Widgets;

/// <summary>Places and adjusts a node, or the node of a component, and hands it back for the next step.</summary>
public static class Placing
{
    extension<T>(T thing)
        where T : Entity
    {
        /// <summary>Puts its centre this far right of and above its parent's.</summary>
        public T At(float x, float y) => thing.Anchored(Alignment.Center, x, y);

        /// <summary>Puts its centre this far right of and above a corner or the middle of an edge of its parent.</summary>
        public T Anchored(Alignment place, float x, float y)
        {
            var rect = RectOf(thing);
            var size = rect.Size;
            rect.SetAnchors(place.ToShares(), place.ToShares());
            rect.Size = size;
            rect.AnchoredPosition = new Vec2(x, y) + (rect.Pivot - new Vec2(0.5f, 0.5f)) * size;
            return thing;
        }

        /// <summary>Tucks it into a corner or against an edge of its parent, with gaps. Give it its size first.</summary>
        public T Pin(Alignment place, float gapX = 0, float gapY = 0)
        {
            var inwards = Vec2.One - place.ToShares() * 2;
            var (x, y) = inwards * RectOf(thing).Size / 2;
            return thing.Anchored(place, x + gapX * Maths.Sign(inwards.X), y + gapY * Maths.Sign(inwards.Y));
        }

        public T Sized(float width, float height)
        {
            RectOf(thing).Size = new(width, height);
            return thing;
        }

        /// <summary>Covers its parent, but for a margin.</summary>
        public T Stretched(float margin = 0) => thing.Stretched(margin, margin, margin, margin);

        public T Stretched(float left, float bottom, float right, float top)
        {
            RectOf(thing).Stretch(new Margins(left, bottom, right, top));
            return thing;
        }

        /// <summary>Moves the point that it turns and grows about, but not the rectangle.</summary>
        public T Pivoted(Alignment place)
        {
            var rect = RectOf(thing);
            var min = rect.OffsetMin;
            var max = rect.OffsetMax;
            rect.Pivot = place.ToShares();
            rect.SetOffsets(min, max);
            return thing;
        }

        public T Turned(float degrees)
        {
            Ui.NodeOf(thing).LocalAngles = new(0, 0, degrees);
            return thing;
        }

        public T Hidden()
        {
            Ui.NodeOf(thing).SetActive(false);
            return thing;
        }

        /// <summary>Lets touches pass through it and all that is under it so far.</summary>
        public T Untouchable()
        {
            Array.ForEach(
                Ui.NodeOf(thing).GetAllBelow<UiElement>(includeInactive: true),
                element => element.TakesTouches = false
            );
            return thing;
        }

        /// <summary>Keeps its own place although its parent has a layout.</summary>
        public T OutsideLayout()
        {
            Ui.NodeOf(thing).GetOrAdd<UiLayoutItem>().Ignored = true;
            return thing;
        }

        /// <summary>Keeps a label or a layout as large as its content.</summary>
        public T Fitted(bool width = false, bool height = true)
        {
            var fitter = Ui.NodeOf(thing).GetOrAdd<UiSizeFitter>();
            fitter.FitsWidth = width;
            fitter.FitsHeight = height;
            return thing;
        }

        /// <summary>Bounces in whenever it is shown.</summary>
        public T PoppingIn()
        {
            Ui.NodeOf(thing).Add<PopIn>();
            return thing;
        }

        /// <summary>Sets anything else without breaking the chain.</summary>
        public T Set(Action<T> change)
        {
            change(thing);
            return thing;
        }
    }

    public static T Tinted<T>(this T element, Rgba colour)
        where T : UiElement
    {
        element.Colour = colour;
        return element;
    }

    private static UiRect RectOf(Entity thing) => Ui.NodeOf(thing).UiRect;
}
