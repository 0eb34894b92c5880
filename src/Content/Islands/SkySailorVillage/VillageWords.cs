namespace Marrowvale.Content.Islands.SkySailorVillage;

internal static class VillageWords
{
    /// <summary>A touch makes a thing, or a part of it, shake.</summary>
    public static T Shakes<T>(this T thing, SoundType sound, string part = "", double by = 5)
        where T : Thing => thing.Answers(new MotionClip("Shake", 1.9f).Wobble(part, by), sound);

    /// <summary>Makes scenery answer that can't be a prop, whose name would change the paths in saves.</summary>
    /// <param name="scenery">What answers.</param>
    /// <param name="middle">The middle of the round body to touch, which is as large as a grown-up's head.</param>
    /// <param name="shiver">Plays its first clip.</param>
    /// <param name="sound">The sound of a touch.</param>
    public static void AnswersAt(this Node scenery, Vec2 middle, ClipPlayer shiver, SoundType sound)
    {
        const float Radius = 0.9f;
        Bodies.Circle(scenery, middle, Radius, PhysicsBodyType.Click, scenery);
        scenery.Add(() => new AudioOnDown { m_Sound = sound });
        scenery.Add(() => new ShiverOnTouch { Shiver = shiver });
    }
}
