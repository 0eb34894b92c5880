namespace Marrowvale.Content.Features;

/// <summary>The gestures of a hint's hand.</summary>
internal enum HandGesture
{
    Tap,
    Pull,
    Rub,
    Circle,
}

/// <summary>The words for things that show the child what to do with them. A key stands for one lesson, on all islands.</summary>
[ProcessWide]
internal static class HintWords
{
    /// <summary>Hints are drawn over all toys, held ones too.</summary>
    public const int SortingOrder = 20;

    private const float NearTop = 0.5f;

    private static readonly Dictionary<(ArtPart Thing, ArtPart Goal, string Drawing), string> Bubbles = [];

    private static ArtSheet Sheet => FeatureContent.Sheet("Lessons");

    public static void Install()
    {
        foreach (var gesture in Enum.GetValues<HandGesture>())
        {
            Catalog.AddTemplate(HintEntity.Folder + gesture, () => Pointer(gesture));
        }
    }

    /// <returns>The name of a hint's template, in which a thing goes to its goal.</returns>
    public static string AddBubble(ArtPart thing, ArtPart goal, string drawing = "Bubble")
    {
        // Things that differ only in colour share their names.
        var pictures = (thing, goal, drawing);
        if (!Bubbles.TryGetValue(pictures, out var name))
        {
            name = Bubbles[pictures] = $"{thing.Name}To{goal.Name}In{drawing}{Bubbles.Count}";
        }
        Catalog.AddTemplate(HintEntity.Folder + name, () => Bubble(Sheet[drawing], thing, goal));
        return name;
    }

    /// <summary>A hand whose finger tip is on the node.</summary>
    public static void AddHand(Node node)
    {
        var hand = Art.Sheet("Map/Prompts")["hand"].Show(node, "Picture");
        hand.LocalScale = new(0.55f, 0.55f, 1);
        hand.LocalAngles = new(0, 0, 20);
    }

    extension<T>(T thing)
        where T : Thing
    {
        /// <summary>While the thing is held, a bubble shows it going to the goal.</summary>
        /// <param name="key">What the child learns.</param>
        /// <param name="goal">Where it belongs.</param>
        /// <param name="low">Whether the bubble hangs below, where it would cover a face.</param>
        public T Hints(string key, ArtPart goal, bool low = false) =>
            thing.With(it =>
                it.Add<DynamicHint>(hint =>
                {
                    var art = it.Art;
                    hint.m_HintKey = key;
                    hint.m_HintTemplate = AddBubble(art, goal, low ? "LowBubble" : "Bubble");

                    // Beside a tall thing the bubble would cover whoever stands there.
                    var height = low ? art.Bounds.Center.Y : MathF.Max(art.Bounds.Center.Y, art.Bounds.Top - NearTop);
                    hint.m_Destination = it.Root.MarkAt("HintSpot", it.Root.ToWorld(new(art.Bounds.Left, height)));
                })
            );

        /// <summary>At a touch, a hand shows a gesture twice at one of the thing's parts.</summary>
        public T HintsOnTouch(string key, HandGesture gesture, string at) =>
            thing.Touchable().With(it => it.AddHint<StaticHint>(key, gesture, at).m_ActionDownCatch = true);

        /// <summary>Ends the thing's hint for good once a condition holds. Code may also end it by its key.</summary>
        public T LearntWhen<TWatched>(TWatched watched, Func<TWatched, bool> isDone)
            where TWatched : Component =>
            thing.With(it => it.Add(() => new Lesson { Hint = it.Get<DynamicHint>(), IsDone = () => isDone(watched) }));
    }

    /// <summary>A hint of any class, for a component that starts it by itself.</summary>
    public static THint AddHint<THint>(this Thing thing, string key, HandGesture gesture, string at)
        where THint : DynamicHint, new() =>
        thing.Add(() =>
            new THint
            {
                m_HintKey = key,
                m_HintTemplate = $"{gesture}",
                m_Destination = thing[at],
                m_Center = thing[at],
            }
        );

    private static Node Pointer(HandGesture gesture)
    {
        var pointer = new Node($"{gesture}");
        Sheet["Ripple"].Show(pointer);
        AddHand(new Node("Hand", pointer) { LocalPosition = Vec3.Back * Depths.SceneryStep });
        var clip = new MotionClip("Show", 1.6f).Looping().Scale("Ripple", 0.4, 1.6).Fade("Ripple", 0, 1, 1, 0);
        return Playing(
            pointer,
            gesture switch
            {
                HandGesture.Tap => clip.Move("Hand", new(0.2f, -0.35f), Vec2.Zero, new(0.2f, -0.35f))
                    .Scale("Hand", 1, 0.88, 1),
                HandGesture.Pull => clip.MoveY("Hand", 0, (0.2, 0), (0.8, 1.9), 1.9)
                    .Fade("Hand", 0, (0.1, 1), (0.85, 1), 0),
                HandGesture.Rub => clip.MoveX("Hand", 0, 0.35, -0.35, 0.35, -0.35, 0),
                _ => clip.MoveX("Hand", 0, 0.5, 0, -0.5, 0).MoveY("Hand", 0.5, 0, -0.5, 0, 0.5),
            }
        );
    }

    private static Node Bubble(ArtPart drawing, ArtPart thing, ArtPart goal)
    {
        var pointer = new Node("Pointer");
        var bubble = drawing.Build(pointer);
        bubble["Card"].Add(() => new CardInView { Area = drawing["Card"].Bounds });
        goal.Show(bubble["Card/Goal"]).FittedTo(0.64f);
        thing.Show(bubble["Card/Thing"]).FittedTo(0.5f);
        Playing(
            bubble,
            new MotionClip("Show", 1.6f)
                .Looping()
                .MoveX("Card/Thing", 0, (0.25, 0), (0.65, 0.6), (0.85, 0.6), 0)
                .Scale("Card/Goal", 1, (0.6, 1), (0.72, 1.12), 1)
        );
        return pointer;
    }

    private static Node Playing(Node pointer, MotionClip clip)
    {
        Array.ForEach(pointer.GetAllBelow<Drawable>(), view => view.SortingOrder = SortingOrder);
        return pointer.Plays(clip).Node;
    }
}
