/*
 * Furnishes the far end of the garden floor: the grill and picnic, the cloud machine, the archery
 * corner and the gold sand. Furnish calls one helper for each. The cloud machine and the target
 * are driven by their clips: events in the clip call methods by name on components added to the
 * same prop, so a clip and its components have to be changed together. The numbers passed with
 * some events are indexes into lists on those components.
 */
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The sunny end of the terrace: a grill and a picnic, the cloud machine, an archery corner and the gold sand.</summary>
internal static class PicnicGround
{
    public static void Furnish(Floor garden)
    {
        AddPicnic(garden);
        // The floor's index goes along because the machine needs it for the clouds it makes, as
        // m_CloudFloor.
        AddBubbleMachine(garden.Prop("BubbleMachine"), garden.Index);
        AddArchery(garden);
        AddGoldSand(garden.Prop("GoldPit").LetsScroll());
    }

    private static void AddPicnic(Floor garden)
    {
        var grill = garden.Prop("Grill");
        // The smoke starts switched off and is given to the grill's holder, which has it as its
        // particles; the sparks start off as well.
        var smoke = grill["Smoke"].Steam().Within(0.7, 0.1).Off();
        grill["Smoke"].Then("Sparks").Sparks().Stream(5).Within(0.7, 0.1).Upwards((1.5, 3), 60).Off();
        grill.AddHolder(() => new GrillSnapperHolder { m_Particles = smoke }, Cookware.ForFood());
        grill.Answers(EverydayWords.Bulge().Wobble("", 5), PickSounds.Metal);
        garden.Heap(garden.Mark(19.6f, -3.4f), Food.Sausage, Food.Corn, Food.Drumstick);

        garden
            .Put(PicnicToys.PicnicBox, at: garden.Mark(22.9f, -4.5f))
            .Holding(Food.Watermelon, "Spot2")
            .Holding(Larder.BreadSlice, "Spot3");
        garden.Put(Cookware.Platter, at: garden.Mark(21.1f, -4.7f));
        garden.Put(Vessels.Cup, at: garden.Mark(24.7f, -4.7f));
    }

    private static void AddBubbleMachine(Prop machine, int floor)
    {
        const string KeyFrame = nameof(BubbleMashine.AnimationKeyFrame);
        // The nest stays at a tenth of its size and 1.3 below its place until 0.3, the moment
        // CreateKey fires, so a new cloud starts small and low. It swells to 1.1, settles at full
        // size and in place by 0.92, and is let go by ReleaseKey at 0.95.
        var blowing = new MotionClip(BubbleMashine.ProcessClip, 1.8f)
            .ScaleY("Bellows", 1, 0.45, 1, 0.45, 1, 0.45, 1)
            .Squash("Boiler", 1, 1.05, 0.96, 1.05, 0.96, 1.05, 1)
            .Squash("Horn", 1, (0.3, 0.88), (0.5, 1.06), (0.8, 0.94), 1)
            .Turn("Wheel", 0, -720)
            .Scale("Nest", 0.1, (0.3, 0.1), (0.8, 1.1), (0.92, 1), 1)
            .MoveY("Nest", -1.3, (0.3, -1.3), (0.92, 0), 0)
            .Event(0.02, nameof(ParticlePlayFromAnimation.PlayParticle), 0)
            .Event(0.3, KeyFrame, BubbleMashine.CreateKey)
            .Event(0.95, KeyFrame, BubbleMashine.ReleaseKey);
        // Waiting leaves the foam idle until the clip's PlayParticle event. That event passes 0,
        // the place of the foam in m_Particles below.
        var foam = machine["Foam"].Bubbles().Stream(14, seconds: 1.5).Upwards((1, 2), 80).Waiting();
        machine.Add(() => new ParticlePlayFromAnimation { m_Particles = [foam] });
        var player = machine.Root.CanPlay(new MotionClip(BubbleMashine.IdleClip), blowing);
        // m_CloudParent is the "Nest" that the clip scales and lifts, which is how the cloud comes
        // to move with it.
        machine
            .Touchable()
            .Add(() =>
                new BubbleMashine
                {
                    m_Animation = player,
                    m_CloudParent = machine["Nest"],
                    m_CloudFloor = floor,
                    m_InitialScale = 1,
                    m_PossibleObjectsToCreate = [.. PicnicToys.Clouds.Select(Toys.Template)],
                }
            );
        machine.LetsScroll().SoundsOnTouch(PickSounds.Metal);
    }

    private static void AddArchery(Floor garden)
    {
        // There is one template, the hunter's spear, and the variety comes from m_AvailableArrows.
        // Enum.GetValues lists every ArrowElementType, so a new member of the enum is included
        // without a change here.
        garden
            .Prop("Quiver")
            .Touchable()
            .With(it =>
                it.Add(() =>
                    new ArrowInstanceCreator
                    {
                        m_PossibleObjectsToCreate = [Toys.Template(Handhelds.HuntersSpear)],
                        m_AvailableArrows = Enum.GetValues<ArrowElementType>(),
                    }
                )
            );
        AddTarget(garden.Prop("Target"));
        garden.Put(People.Elf, at: garden.Mark(28.9f, -3.4f));
        garden.Put(Handhelds.FireBow, at: garden.Mark(26.3f, -4));
        garden.Put(Handhelds.IceBow, at: garden.Mark(32.9f, -3.4f));
    }

    /// <summary>The target is ticklish: a touch sets it bouncing on its spring.</summary>
    private static void AddTarget(Prop target)
    {
        // The swings get smaller, from -20 over 15 and -10 down to 0, like a spring coming to
        // rest. The events need the three components added below: face 1 comes on at 0.01 and face
        // 0 returns at 0.9, with two bounce sounds and one burst of straw in between.
        var bounce = new MotionClip("Bounce", 1.4f)
            .Turn("Board", 0, -20, 15, -10, 6, -2, 0)
            .Squash("Board", 1, 0.9, 1.08, 0.96, 1.02, 1)
            .Event(0.01, nameof(AnimSpriteChangeWithEvent.ChangeSprite), 1)
            .Event(0.01, nameof(NetBounceSound.BounceSound))
            .Event(0.05, nameof(ParticleEmitFromAnimation.EmitParticle), 0)
            .Event(0.35, nameof(NetBounceSound.BounceSound))
            .Event(0.9, nameof(AnimSpriteChangeWithEvent.ChangeSprite), 0);
        // The emitter is created with a count of 0, and the burst comes from the event at 0.05.
        // Its argument 0 picks the first entry of both lists: this emitter and the count of 14.
        var straw = target["Straw"].Debris(0, [Bits.Blade], Hues.Gold, Hues.Lemon).OnRing(1.1);
        target.Add(() => new ParticleEmitFromAnimation { m_Particles = [straw], m_EmitCount = [14] });
        target.Add(() =>
            new NetBounceSound
            {
                m_BounceSounds = [MountainSounds.Floor3.Trampoline1, MountainSounds.Floor3.Trampoline2],
            }
        );
        // The order of the sprites gives the event arguments their meaning: 0 is the plain face
        // and 1 the giggle. The component is kept so that the plain face can also be restored from
        // code.
        var face = target.Add(() =>
            new AnimSpriteChangeWithEvent
            {
                m_SpriteRender = target["Face"].Get<SpriteView>()!,
                m_AnimSprites = [target.Art["Face"].Sprite, target.Art["Giggle"].Sprite],
            }
        );
        // The player is made for the bounce clip alone, and a touch plays it once.
        target.Touchable().Add(() => new PlayAnimationOnceOnDown { m_AnimationToPlay = target.Root.CanPlay(bounce) });

        // A floor change may stop the clip in mid-giggle.
        target.Add(() => new ActionOnEnable { m_Action = () => face.ChangeSprite(0) });
    }

    private static void AddGoldSand(Prop pit)
    {
        // The layer is expected somewhere below "Sand"; without it, the next line would fail on
        // null.
        var sand = pit["Sand"].GetBelow<SandLayer>()!;
        sand.m_DropSound = MountainSounds.Floor2.CoinSplash1;
        sand.m_DropParticle = ParticleType.MNT_Gold_Hit_Width;
        pit["Glitter"].Sparkles().Stream(3).Within(2.5, 0.15).Coloured(Hues.Cream);
        // A touch has four splash sounds to draw on, while something dropped into the sand has the
        // first of them alone.
        pit.Touchable()
            .Add(() =>
                new GoldSandClick
                {
                    m_GoldClickSounds =
                    [
                        MountainSounds.Floor2.CoinSplash1,
                        MountainSounds.Floor2.CoinSplash2,
                        MountainSounds.Floor2.CoinSplash3,
                        MountainSounds.Floor2.CoinSplash4,
                    ],
                }
            );
    }
}
