using static Marrowvale.Content.Building.ClipWords;
using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>How the Dragon and the griffin stand, fly, dance and lie, and what their wings do meanwhile.</summary>
internal static class WingBeats
{
    private const float Fade = 0.4f;
    private const float BeatSeconds = 0.8f;

    private static readonly string[] Legs = ["Fore", "FarFore", "Hind", "FarHind"];

    public static StateGraph Body(string lying) =>
        new StateGraph()
            .State(Loop(Idle, 3.6f).Bob("Body", 0.012))
            .While(IdleStatic, Loop(IdleStatic, 1), Fade)
            .While(Fly, Flying(), Fade)
            .While(Dancing, Loop(Dancing, 0.8f).MoveY("Body", 0, 0.14, 0, 0.14, 0).Sway("Body", 4), Fade)
            .While(lying, Lying(lying), Fade);

    /// <summary>The Dragon's clips also wag its tail, and move the point that its head follows.</summary>
    public static MotionClip[] OfDragon() =>
        [
            Wings("WingsIdle", 4, -4, 4).Sway("Tail", 6).MoveX("Gaze", 0, -0.1, 0, 0.08, 0).Bob("Gaze", 0.04),
            Beating("WingsFly").Sway("Tail", 10).MoveX("Gaze", -0.35).MoveY("Gaze", -0.1),
            Wings("WingsLay", 4, -24, -20).Turn("Tail", 6),
            Wings("WingsSpot", 3, -16, -8).Turn("Tail", 4, 14, 4).MoveX("Gaze", 0, -0.15, 0),
            Wings("WingsSleep", 4.4f, -40, -34).Turn("Tail", 0).MoveX("Gaze", -0.85).MoveY("Gaze", -1.78, -1.72, -1.78),
        ];

    public static MotionClip[] OfGriffin() =>
        [
            Wings("GriffinIdle", 4, -6, 3),
            // The head leans out of the way of what the rider holds.
            Beating("GriffinFly").MoveX("Head", -0.52).MoveX("Ruff", -0.28),
            Wings("GriffinLay", 4.4f, -24, -19),
            Wings("GriffinCompactIdle", 4, -24, -20).Scale("Wing", 0.7).Scale("FarWing", 0.7),
        ];

    public static MotionClip[] Ears() =>
        [
            Loop("Calm", 4).Turn("Ear", 0, 0, 0, -16, 0, -12, 0, 0).Turn("FarEar", 0, 12, 0, 0, 0, 0),
            Loop("Pricked", 0.5f).Turn("Ear", 24, 34, 24).Turn("FarEar", 16, 26, 16),
        ];

    public static MotionClip Ruffling() => Loop("Ruffle", 2.3f).Sway("", 6);

    private static MotionClip Wings(string name, float seconds, double from, double to) =>
        Loop(name, seconds).Turn("Wing", from, to, from).Turn("FarWing", from * 1.3, to * 1.3, from * 1.3);

    private static MotionClip Beating(string name) =>
        Loop(name, BeatSeconds).Turn("Wing", 16, -52, 16).Turn("FarWing", 10, -60, 10).Lagging(0.06);

    /// <summary>The beast hovers where its rider got on, so the picture rises to clear the ground.</summary>
    private static MotionClip Flying() =>
        Legs.Aggregate(
            Loop(Fly, BeatSeconds).MoveY("Body", 0.7, 0.88, 0.7).Turn("Body", -5, -3, -5),
            (clip, leg) => clip.Turn(leg, 26, 36, 26)
        );

    private static MotionClip Lying(string name) =>
        Legs.Aggregate(
            Loop(name, 4).MoveY("Body", name == WingedBeasts.Lay ? -0.34 : -0.52),
            (clip, leg) => clip.Turn(leg, -72).MoveY(leg, -0.08)
        );
}
