using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Wardrobe;

/// <summary>The words that let a character wear or hold a toy.</summary>
internal static class WearWords
{
    public const string HatMark = "MHat11Trans";

    /// <summary>How far a pot or a basket reaches above the hands that carry it, to just below the chin.</summary>
    public const float AboveHands = 0.42f;

    /// <summary>Degrees at which a thing looks half as high.</summary>
    private const float SunkBack = 60;

    extension<T>(T toy)
        where T : Toy
    {
        /// <summary>Makes a toy a hat. Its origin, or a marker "MHat11Trans", goes on the middle of the brow.</summary>
        public T Hat(bool coversEyes = false) => toy.Hat(() => new HatMount { m_NoGlasses = coversEyes });

        /// <summary>Makes a toy glasses. The markers "Left" and "Right" go on the eyes.</summary>
        public T Glasses() =>
            toy.Worn(() =>
                new FaceMount
                {
                    m_Left = toy["Left"],
                    m_Right = toy["Right"],
                    m_MinScale = 0.7f,
                    m_MaxScale = 1.6f,
                    m_Emotion = ExpressionType.Wow,
                }
            );

        /// <summary>Makes a toy a moustache. The markers "Left" and "Right" go on the corners of the mouth.</summary>
        public T Moustache() =>
            toy.Worn(() =>
                new MouthMount
                {
                    m_Left = toy["Left"],
                    m_Right = toy["Right"],
                    m_Emotion = ExpressionType.Laugh,
                }
            );

        /// <summary>Makes a toy a necklace that hangs from its origin. The neck hides its part "Back".</summary>
        public T Necklace() =>
            toy.Worn(() => new NeckleMount { m_NeckleBack = toy["Back"] }, CharacterNeckleTrigger.Mark);

        public T OnAnkle() => toy.Worn(() => new LegMount(), CharacterLegTrigger.Mark);

        /// <summary>Lets one hand hold a toy up by its origin, or by its marker "MHandTrans".</summary>
        /// <param name="lean">Degrees by which it leans away from the face.</param>
        public T InHand(float lean = 12) => toy.InHand(() => new ArmsUpMount(), lean);

        /// <summary>Lets one hand hold a can or a gun, drawn with the handle on the right, away from the face.</summary>
        public T ByHandle(float lean = -25) => toy.InHand(() => new ArmsUpMount { m_InitialFlip = true }, lean);

        /// <summary>
        /// A small thing without a handle rests on the hand. It must be brought right there, so that a hand does not
        /// snatch what is on its way to the mouth. A marker "MHandTrans" says where it is gripped instead.
        /// </summary>
        public T OnPalm(float lean = 0)
        {
            const float Reach = 0.15f;
            const float TowardsTheFace = 0.15f;
            var box = toy.Art.Bounds;
            if (toy.Find(CharacterTriggerHand.Mark) is null)
            {
                var grip = MathF.Min(box.Center.X, box.Left + TowardsTheFace);
                toy.Root.MarkAt(CharacterTriggerHand.Mark, new(grip, box.Bottom + Reach));
            }
            Bodies.Circle(toy, box.Center, Reach, PhysicsBodyType.Mount, toy);
            return toy.InHand(() => new PalmMount(), lean);
        }

        /// <summary>Lets a toy be carried in front of the chest.</summary>
        public T InBothHands() => toy.Worn(() => new BodyMount(), CharacterTriggerBody.Mark);

        /// <summary>Lets a pot or a basket be carried with its top just below the chin.</summary>
        public T InBothArms()
        {
            var box = toy.Art.Bounds;
            toy.Root.MarkAt(CharacterTriggerBody.Mark, new(box.Center.X, box.Top - AboveHands));
            return toy.InBothHands();
        }

        /// <summary>A tall, soft thing sinks back where it lies, to half its height, and stands up in the finger.</summary>
        public T SinksBack()
        {
            toy.Object.m_IdleRotation = new(SunkBack, 0, 0);
            toy.Bottom.m_DrawnHeight = toy.Bottom.m_LeviathanHeight = toy.Art.Bounds.Height / 2;
            return toy;
        }

        /// <summary>A long thing lies on its side, turned by so many degrees, and stands up in the finger.</summary>
        /// <param name="degrees">To the left.</param>
        /// <param name="flat">Whether it is seen from above, half as high: a broad thing would look worn.</param>
        public T LiesDown(float degrees = -80, bool flat = false)
        {
            // In a pail or on a spot, the toy stands as it is drawn.
            if (toy.Find(BottomSnapperHolder.BottomMark) is null)
            {
                toy.Root.MarkAt(BottomSnapperHolder.BottomMark, toy.Bottom.GetOffset(ObjectBottomType.Ground).XY);
            }
            var box = Rect.Around([.. toy.Art.Outline.Select(point => point.Rotated(degrees))]);
            if (flat)
            {
                box = new(box.X, box.Y / 2, box.Width, box.Height / 2);
            }
            toy.Object.m_IdleRotation = new(flat ? SunkBack : 0, 0, degrees);

            // It swings up about its pivot, which would take it far from the finger.
            toy.Object.m_CentriseOnPick = true;
            toy.Object.m_PiskOffset += toy.Art.Bounds.Center;
            toy.Bottom.m_LyingDown = new Vec2(box.Center.X, box.Bottom) - toy.Bottom.m_Center.XY;
            toy.Bottom.m_Center = new Vec2(box.Center.X, box.Bottom);
            toy.Bottom.m_Width = box.Width;
            toy.Bottom.m_DrawnHeight = toy.Bottom.m_LeviathanHeight = box.Height;
            return toy;
        }
    }

    /// <summary>A hat with a mount of its own kind.</summary>
    public static T Hat<T, TMount>(this T toy, Func<TMount> make)
        where T : Toy
        where TMount : HatMount =>
        toy.Worn(
            () =>
            {
                var hat = make();
                hat.m_MinScale = 0.6f;
                hat.m_MaxScale = 1.8f;
                return hat;
            },
            HatMark
        );

    /// <summary>A thing for one hand with a mount of its own kind. Draw it for the hand on the screen's right.</summary>
    public static T InHand<T, TMount>(this T toy, Func<TMount> make, float lean = 12)
        where T : Toy
        where TMount : ArmsUpMount
    {
        toy.Worn(
            () =>
            {
                var held = make();
                held.m_Flip = true;
                return held;
            },
            CharacterTriggerHand.Mark
        );
        toy[CharacterTriggerHand.Mark].LocalAngles = new(0, 0, -lean);
        return toy;
    }

    /// <summary>Any mount, with a body to find triggers. Unless it is made otherwise, it snaps on and brings a smile.</summary>
    /// <param name="toy">The thing to wear.</param>
    /// <param name="make">Makes the mount with its own fields.</param>
    /// <param name="mark">The marker that its trigger looks for; it is put at the origin unless it is drawn.</param>
    public static T Worn<T, TMount>(this T toy, Func<TMount> make, string? mark = null)
        where T : Toy
        where TMount : Mount
    {
        // A marker's depth would shift the whole thing out of its layer on the wearer.
        if (mark is not null)
        {
            var marker = toy.Find(mark) ?? new Node(mark, toy);
            marker.LocalPosition = marker.LocalPosition.WithZ(0);
        }

        toy.Add(() =>
        {
            var mount = make();
            mount.m_Sound = mount.m_Sound.m_SoundEnum == CastleSounds.Null ? CastleSounds.Snap : mount.m_Sound;
            mount.m_Emotion = mount.m_Emotion is default(ExpressionType) ? ExpressionType.Smile : mount.m_Emotion;
            return mount;
        });
        toy.Object.m_CollisionMask |= LootMask(toy.Get<TMount>());
        return (toy.HasBody(PhysicsBodyType.Mount) ? toy : toy.Body(PhysicsBodyType.Mount)).Snaps();
    }

    /// <summary>The snake dragon pinches hats and what is held in one hand.</summary>
    private static int LootMask(Mount mount) =>
        mount switch
        {
            HatMount => 1 << SnakeDragonRegistrator.HeadwearLayer,
            ArmsUpMount => 1 << SnakeDragonRegistrator.HandheldLayer,
            _ => 0,
        };
}
