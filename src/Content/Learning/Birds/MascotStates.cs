/*
 * Maps each state name to its clip in one ordered dictionary, built at the first read and kept
 * from then on. MascotRig walks all of it to give a bird its states, or looks up one name for a
 * bird that repeats a single move. Names listed together share one MotionClip object, so copy a
 * clip before changing it for one use, as MascotRig does.
 */
using static Marrowvale.Content.Learning.MascotMoves;

namespace Marrowvale.Content.Learning;

/// <summary>The move behind each state name that the question screens and the home screen use.</summary>
[ProcessWide]
internal static class MascotStates
{
    public static OrderedDictionary<string, MotionClip> All => field ??= Build();

    private static OrderedDictionary<string, MotionClip> Build()
    {
        (MotionClip Clip, string[] AlsoCalled)[] moves =
        [
            (Idle(), []),
            (ToeTapping(), []),
            (LookingAround(), []),
            (Cheer(), ["well_done"]),
            (Celebration(), ["well_done2"]),
            (Explaining(), ["Explaining_eyes_open", "Information", "Intro2"]),
            (Wave(), ["Intro1", "Group_pose"]),
            (Greeting(), ["Intro4"]),
            (Tracing(), ["learning_time"]),
            (Lever("Lever_Pull", 1), []),
            (Lever("Lever_Push", -1), []),
            (Pointing("Pointing_Left", -1, 0), []),
            (Pointing("Pointing_Right", 1, 0), []),
            (Pointing("Pointing_Up", 1, 1), []),
            (Pointing("Pointing_down_Anim", 1, -0.7), []),
            (RobotDance(), []),
            (Dance(), []),
            (Startled(), ["Error"]),
            (Thinking(), ["Critical_Thinking"]),
            (Idea(), []),
            (TryAgain(), ["try_again"]),
            (Disappointment(), []),
            (Laugh(), ["Giggle", "interactively_talk_laugh"]),
            (Reading(), []),
            (Breathing(), []),
            (Rocket(), []),
            (Walk("Walk", 0.8f), []),
            (Walk("run", 0.4f).Turn("Rig", -8), []),
            (Walk("run_flip", 0.4f).Turn("Rig", 8), []),
            (WalkWithBox(), []),
        ];
        // Cheer, for example, yields two entries, "Cheer" and then "well_done", with the same
        // clip. A name that occurs twice makes the constructor throw, so every name and alias must
        // be unique.
        return new(
            moves.SelectMany(move =>
                move.AlsoCalled.Prepend(move.Clip.Name).Select(name => KeyValuePair.Create(name, move.Clip))
            )
        );
    }
}
