/*
 * Builds the five super eggs, which share their clips, components and tag and differ only in their
 * drawing and in the pitch of their sound. Each public method hands its number to Egg, which picks
 * the drawing, gives the toy its walking clips and then adds the components that need its parts.
 * Three sets of clips go to three places: Moves to the egg itself, Faces to its Mouth and Shakes
 * to its Shake node.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The five super eggs, each with a mask and cape of its own.</summary>
[ToyBox]
internal static class SuperEggs
{
    /// <summary>
    /// One string does two jobs: it is the tag that Only lets in, and the start of each drawing's
    /// name in the sheet. Renaming the type SuperEgg changes both.
    /// </summary>
    public const string Tag = nameof(SuperEgg);
    public const string WaveClip = "Wave";
    public const string FlyClip = "Fly";

    /// <summary>For a holder that takes nothing but eggs.</summary>
    public static DataSnapperHolder Only => new() { m_SnapTags = [Tag] };

    private static MotionClip[] Moves =>
        [
            new MotionClip(AnimalSteps.IdleClip, 2.2f).Looping().Squash("Pose", 1, 1.04, 1).Sway("Cape", 5),
            new MotionClip(AnimalSteps.RunClip, 0.32f)
                .Looping()
                .MoveY("Pose", 0, 0.09, 0, 0.09, 0)
                .Turn("Pose", 8, 3, 8)
                .MoveX("LeftFoot", -0.12, 0.2, -0.12)
                .MoveX("RightFoot", 0.08, -0.24, 0.08)
                .Turn("Cape", 25, 42, 25)
                .Sway("LeftArm", 35)
                .Sway("RightArm", 35),
            new MotionClip(WaveClip, 0.8f).Looping().Turn("LeftArm", -60, -105, -60).Sway("Pose", 4).Sway("Cape", 12),
            new MotionClip(FlyClip, 0.5f).Looping().Turn("LeftArm", -85).Turn("RightArm", 85).Turn("Cape", 25, 45, 25),
            Peek("ShowOnHide", 0.62),
            Peek(SuperEggsAnimalSH.PeekClip, 1.6),
            new MotionClip("AutoAction0", 0.8f).MoveY("Pose", 0, 0, 0.4, 0, 0).Squash("Pose", 1, 0.85, 1.1, 0.9, 1),
            new MotionClip("AutoAction1", 1.2f).Wobble("Pose", 16),
            new MotionClip("AutoAction2", 1.4f)
                .Turn("LeftArm", 0, -95, -80, -95, 0)
                .Turn("RightArm", 0, 95, 80, 95, 0)
                .Turn("Cape", 0, 40, 25, 40, 0),
        ];

    /// <summary>
    /// They reshape only the Jaw. Even Neutral does so, with half the drawn height, so the drawing
    /// itself matches none of the faces.
    /// </summary>
    private static MotionClip[] Faces =>
        [
            new MotionClip("Neutral").ScaleY("Jaw", 0.5),
            new MotionClip("Smile").ScaleX("Jaw", 1.3).ScaleY("Jaw", 0.7),
            new MotionClip("Wow").ScaleX("Jaw", 0.7).ScaleY("Jaw", 1.3),
            new MotionClip("Warcry").Scale("Jaw", 1.35),
            new MotionClip("Laugh", 0.25f).Looping().ScaleX("Jaw", 1.25).ScaleY("Jaw", 1.2, 0.7, 1.2),
            new MotionClip("Talk", 0.3f).Looping().ScaleY("Jaw", 0.3, 1.1, 0.3),
            new MotionClip("Pleasure", 0.8f).Looping().Sway("Jaw", 14).ScaleY("Jaw", 0.7),
        ];

    private static MotionClip[] Shakes =>
        [
            new MotionClip(SuperEggShakeAnimator.IdleClip),
            new MotionClip(SuperEggShakeAnimator.HitClip, 0.8f).Wobble("", 26).Squash("", 1, 0.75, 1.15, 0.95, 1),
            new MotionClip(SuperEggShakeAnimator.MissClip, 0.6f).Wobble("", 10),
        ];

    public static Toy SuperEgg1() => Egg(1);

    public static Toy SuperEgg2() => Egg(2);

    public static Toy SuperEgg3() => Egg(3);

    public static Toy SuperEgg4() => Egg(4);

    public static Toy SuperEgg5() => Egg(5);

    /// <summary>
    /// The number must have a drawing of its own in the Eggs sheet: 3 looks up SuperEgg3.
    /// </summary>
    private static Toy Egg(int number)
    {
        var egg = Toy.Of<SuperEggBehaviourModel>(PaintworksWing.Sheet("Eggs")[$"{Tag}{number}"]);
        egg.Tagged(Tag).Touchable("Grab").Walks(Moves).Sounds(PickSounds.Toy, DropSounds.Toy);
        egg.Add<SuperEgg>(it =>
        {
            it.m_FillSprites = [egg.Picture("Shell")];
            it.m_TestTransforms = egg.All("Target");
            // Select keeps the order, so the list at one place in m_EmotionSound holds the takes
            // from the same place in Clips().
            SoundList[] voice = [.. Voice.Critter.Clips().Select(takes => new SoundList { m_Sounds = takes })];
            it.SetParameters(new DataCharacterBase { m_EmotionSound = voice, m_ScaleInGUI = 1 });
        });
        // It runs from 0.91 for the first egg to 1.15 for the fifth.
        egg.Add(() => new SuperEggsSound { m_InitialPitch = 0.85f + 0.06f * number });
        egg.Add(() => new SuperEggEmotions { m_Animation = egg["Mouth"].CanPlay(Faces) });
        egg.Add(() => new CharacterEyes { m_Eyes = egg["Eyes"] });
        egg.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
        egg.Add(() => new SuperEggAutoEmotions { m_MinTime = 6, m_MaxTime = 14 });
        egg.Add<SuperEggAutoEmotionsSelector>();
        egg["Shake"].Add(() => new SuperEggShakeAnimator { m_Animation = egg["Shake"].CanPlay(Shakes) });
        return egg;
    }

    /// <summary>
    /// The egg stays at full height from 0.18 to 0.82 of the clip, about 1.4 of its 2.2 seconds,
    /// and tilts to both sides meanwhile. Only the height sets the two peeks apart: 0.62 or 1.6.
    /// </summary>
    private static MotionClip Peek(string name, double height) =>
        new MotionClip(name, 2.2f)
            .MoveY("Pose", 0, (0.18, height), (0.82, height), 0)
            .Turn("Pose", 0, 0, 12, -12, 12, 0, 0)
            .Turn("LeftArm", 0, -100, -60, -100, -60, 0);
}
