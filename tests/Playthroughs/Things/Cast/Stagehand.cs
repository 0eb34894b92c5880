/*
 * Reads a person's pose, lean, eyes and mouth straight from the node tree, so that playthroughs
 * can assert on what is drawn.
 */
namespace Marrowvale.Playthroughs.Things.Cast;

/// <summary>Reads off a person what a child would see.</summary>
internal static class Stagehand
{
    public static string PoseOf(Node person) =>
        person[CharacterScelet.ModelPath].Get<StateAnimator>()!.Current((int)CharacterAnimatorLayer.Base).Name;

    public static float LeanOf(Node person) => Maths.DeltaAngle(0, person[CharacterScelet.HipsPath].LocalAngles.Z);

    /// <summary>
    /// Single throws unless exactly one frame is active, so missing or doubled eyes fail the test
    /// as well.
    /// </summary>
    public static string EyesOf(Node person) =>
        person[Character.HeadPath + "/Eyes"].Children.Single(frame => frame.IsActiveSelf).Name;

    public static string MouthOf(Node person) =>
        person[Character.HeadPath + "/Mouth/Shapes"].Children.Single(shape => shape.IsActiveSelf).Name;
}
