using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The sunny end of the terrace: a grill and a picnic, the cloud machine, an archery corner and the gold sand.</summary>
internal static class PicnicGround
{
    public static void Furnish(Floor garden)
    {
        AddPicnic(garden);
        AddBubbleMachine(garden.Prop("BubbleMachine"), garden.Index);
        AddArchery(garden);
        AddGoldSand(garden.Prop("GoldPit").LetsScroll());
    }

    private static void AddPicnic(Floor garden)
    {
        var grill = garden.Prop("Grill");
        var smoke = grill["Smoke"].Steam().Within(0.7, 0.1).Off();
        grill["Smoke"].Then("Sparks").Sparks().Stream(5).Within(0.7, 0.1).Upwards((1.5, 3), 60).Off();
        grill.AddHolder<GrillSnapperHolder>(it => it.m_Particles = smoke, Cookware.ForFood());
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
        var foam = machine["Foam"].Bubbles().Stream(14, seconds: 1.5).Upwards((1, 2), 80).Waiting();
        machine.Add<ParticlePlayFromAnimation>(it => it.m_Particles = [foam]);
        var player = machine.Root.CanPlay(new MotionClip(BubbleMashine.IdleClip), blowing);
        machine
            .Touchable()
            .Add<BubbleMashine>(it =>
            {
                (it.m_Animation, it.m_CloudParent, it.m_CloudFloor, it.m_InitialScale) = (
                    player,
                    machine["Nest"],
                    floor,
                    1
                );
                it.m_PossibleObjectsToCreate = [.. PicnicToys.Clouds.Select(Toys.Template)];
            });
        machine.LetsScroll().SoundsOnTouch(PickSounds.Metal);
    }

    private static void AddArchery(Floor garden)
    {
        garden
            .Prop("Quiver")
            .Touchable()
            .With(it =>
                it.Add<ArrowInstanceCreator>(quiver =>
                {
                    quiver.m_PossibleObjectsToCreate = [Toys.Template(Handhelds.HuntersSpear)];
                    quiver.m_AvailableArrows = Enum.GetValues<ArrowElementType>();
                })
            );
        AddTarget(garden.Prop("Target"));
        garden.Put(People.Elf, at: garden.Mark(28.9f, -3.4f));
        garden.Put(Handhelds.FireBow, at: garden.Mark(26.3f, -4));
        garden.Put(Handhelds.IceBow, at: garden.Mark(32.9f, -3.4f));
    }

    /// <summary>It is ticklish: a touch sets it bouncing on its spring.</summary>
    private static void AddTarget(Prop target)
    {
        var bounce = new MotionClip("Bounce", 1.4f)
            .Turn("Board", 0, -20, 15, -10, 6, -2, 0)
            .Squash("Board", 1, 0.9, 1.08, 0.96, 1.02, 1)
            .Event(0.01, nameof(AnimSpriteChangeWithEvent.ChangeSprite), 1)
            .Event(0.01, nameof(NetBounceSound.BounceSound))
            .Event(0.05, nameof(ParticleEmitFromAnimation.EmitParticle), 0)
            .Event(0.35, nameof(NetBounceSound.BounceSound))
            .Event(0.9, nameof(AnimSpriteChangeWithEvent.ChangeSprite), 0);
        var straw = target["Straw"].Debris(0, [Bits.Blade], Hues.Gold, Hues.Lemon).OnRing(1.1);
        target.Add<ParticleEmitFromAnimation>(it => (it.m_Particles, it.m_EmitCount) = ([straw], [14]));
        target.Add<NetBounceSound>(it =>
            it.m_BounceSounds = [MountainSounds.Floor3.Trampoline1, MountainSounds.Floor3.Trampoline2]
        );
        var face = target.Add<AnimSpriteChangeWithEvent>(it =>
            (it.m_SpriteRender, it.m_AnimSprites) = (
                target["Face"].Get<SpriteView>()!,
                [target.Art["Face"].Sprite, target.Art["Giggle"].Sprite]
            )
        );
        target.Touchable().Add<PlayAnimationOnceOnDown>(it => it.m_AnimationToPlay = target.Root.CanPlay(bounce));

        // A floor change may stop the clip in mid-giggle.
        target.Add<ActionOnEnable>(it => it.m_Action = () => face.ChangeSprite(0));
    }

    private static void AddGoldSand(Prop pit)
    {
        var sand = pit["Sand"].GetBelow<SandLayer>()!;
        (sand.m_DropSound, sand.m_DropParticle) = (MountainSounds.Floor2.CoinSplash1, ParticleType.MNT_Gold_Hit_Width);
        pit["Glitter"].Sparkles().Stream(3).Within(2.5, 0.15).Coloured(Hues.Cream);
        pit.Touchable()
            .Add<GoldSandClick>(it =>
                it.m_GoldClickSounds = [
                    MountainSounds.Floor2.CoinSplash1,
                    MountainSounds.Floor2.CoinSplash2,
                    MountainSounds.Floor2.CoinSplash3,
                    MountainSounds.Floor2.CoinSplash4,
                ]
            );
    }
}
