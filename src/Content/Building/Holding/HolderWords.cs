using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Building;

/// <summary>The words for things that go into holders, and for the common kinds of holder.</summary>
internal static class HolderWords
{
    /// <summary>Things in a stack are flattened to a tenth, so they need less depth.</summary>
    private const float StackStep = 0.03f;
    private const float StackFlattening = 0.1f;
    private const float RowReach = 0.4f;
    private const float BatherRoom = 0.45f;

    /// <summary>The toy can be put into holders.</summary>
    public static T Snaps<T>(this T toy)
        where T : Toy =>
        toy.Root.Has<Snapper>() ? toy : toy.Body(PhysicsBodyType.Snapper).With(it => it.Add<Snapper>());

    extension<T>(T thing)
        where T : Thing
    {
        /// <summary>Things with one of the tags stand on its spots.</summary>
        public T HoldsTagged(params string[] tags) =>
            thing.With(it => it.AddHolder<BottomSnapperHolder>(data: new() { m_SnapTags = [.. tags] }));

        /// <summary>Only these toys stand on its spots.</summary>
        public T Holds(params Func<Toy>[] toys) =>
            thing.With(it =>
                it.AddHolder<BottomSnapperHolder>(data: new() { m_SnapNames = [.. toys.Select(Toys.NameOf)] })
            );

        /// <summary>Anything up to a width stands on its spots, but for characters and clothes.</summary>
        public T HoldsAnything(float widest) =>
            thing.With(it => it.AddHolder(() => new SnapperHolderAnySnapper { m_AcceptableWidth = widest }));

        /// <summary>Things with a marker of this name hang from the spots by it.</summary>
        public T Hooks(string mark) =>
            thing.With(it => it.AddHolder(() => new HookSnapperHolder { m_SnapTransformName = mark }));

        /// <summary>Like <see cref="HoldsTagged"/>, but when it is full a newcomer pushes an old thing off.</summary>
        public T Exchanges(params string[] tags) =>
            thing.With(it =>
                it.AddHolder(
                    () => new ExchangableSnepperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
                    new() { m_SnapTags = [.. tags] }
                )
            );

        /// <summary>A bin, which swallows things that may be thrown away.</summary>
        public T Bins() => thing.With(it => it.AddHolder<TrashCan>()).SnapsWith(CastleSounds.Trash);

        /// <summary>Anything up to a width bobs on its spots.</summary>
        public T Floats(float widest) =>
            thing
                .With(it =>
                    it.AddHolder(() =>
                        new WaterSnapperHolder
                        {
                            m_AcceptableWidth = widest,
                            m_Distance = 0.045f,
                            m_Speed = 2.2f,
                        }
                    )
                )
                .SnapsWith(CastleSounds.WaterSplash, ParticleType.FRS_WaterSplashForSnap);

        /// <summary>A character sinks to the origin of a part, which is the water line and has a marker "Seat".</summary>
        public T Bathes(string part, bool fitsGiants = false)
        {
            Spots.MakeRoom(thing, [thing[part]], BatherRoom);
            var bath = thing.Part(part);
            bath.AddHolder(
                () => new BathSeat { m_Emotion = ExpressionType.Pleasure, m_AcceptGinats = fitsGiants },
                new DataSnapperHolderAnimation { m_SnapTags = [Figure.Tag] },
                [bath["Seat"]]
            );
            bath.SnapsWith(CastleSounds.WaterSplashStronger, ParticleType.WaterSplashEffect);
            return thing;
        }

        /// <summary>
        /// A stack of any number of tagged things, which shows the newest one in front of another at "Spot".
        /// </summary>
        public T Stacks(int shown, params string[] tags) =>
            thing.With(it => Stack<UnlimitedSnapperHolder>(it, shown).Parameters.m_SnapTags = [.. tags]);

        /// <summary>A basket: takes any number of things, and scatters the newest over a width around "Spot".</summary>
        public T Gathers(int shown, float width, float widest) =>
            thing.With(it => it.AddGathering<UnlimitedAnySnapperHolder>(shown, width, widest));

        /// <summary>Keeps things that fit the tray in a centred row on the level line "Row".</summary>
        public T LinesUp(int most) => thing.With(it => AddRow(it, most));

        /// <summary>The sound and the effect with which the latest holder answers an arrival.</summary>
        public T SnapsWith(SoundType sound, ParticleType effect = ParticleType.Null)
        {
            var data = thing.Root.GetAll<SnapperHolder>()[^1].Parameters;
            data.m_SnapSound = sound;
            data.m_Effect = effect;
            return thing;
        }
    }

    /// <summary>A basket of any class.</summary>
    public static THolder AddGathering<THolder>(this Thing thing, int shown, float width, float widest)
        where THolder : UnlimitedAnySnapperHolder, new()
    {
        // The holder scatters around x 0 of the spots' parent.
        if (thing["Spot"].LocalPosition.X != 0)
        {
            throw new ContentException($"The Spot of {thing.Root.Name} must lie at x 0 of its group.");
        }

        var basket = Stack<THolder>(thing, shown);
        basket.m_Width = width;
        basket.m_AcceptableWidth = widest;
        return basket;
    }

    private static THolder Stack<THolder>(Thing thing, int shown)
        where THolder : UnlimitedSnapperHolder, new()
    {
        // One spot always stays free.
        var spots = Spots.InDepth(thing, shown + 1, StackStep);
        return thing.AddHolder(
            () =>
                new THolder
                {
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    m_StackTranform = spots[0].Parent!.MarkAt("Stack", spots[0].Position),
                    m_VisibleCount = spots.Length,
                    m_Step = StackStep,
                    m_LocalScaleForClonesZ = StackFlattening,
                },
            spots: spots
        );
    }

    private static void AddRow(Thing thing, int most)
    {
        var row = thing["Row"];
        var span = thing.Art["Row"].Bounds;
        Spots.MakeRoom(thing, [row], (most + 1) * Spots.Room);

        // The row comes nearer from left to right, so that crowded things overlap cleanly.
        var left = new Node("Left", row) { LocalPosition = span.Min };
        var right = new Node("Right", row) { LocalPosition = span.Max.WithZ(-most * Spots.Room) };
        foreach (var above in (float[])[RowReach / 2, 2 * RowReach])
        {
            var up = Vec2.Up * above;
            Bodies.Capsule(row, span.Min + up, span.Max + up, RowReach, PhysicsBodyType.SnapperHolder, thing);
        }

        // Spots that start at one place are filled in order, which is the order of the row.
        Node[] spots = [.. Enumerable.Range(1, most).Select(i => row.MarkAt($"Spot{i}", right.Position))];
        thing.AddHolder(
            () =>
                new SnapperHolderOnLine
                {
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    m_Line =
                    [
                        new()
                        {
                            m_PointA = left,
                            m_PointB = right,
                            m_ActiveParents = [.. spots],
                        },
                    ],
                },
            spots: spots
        );
    }
}
