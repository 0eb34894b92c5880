/*
 * Signs a LearningPlaytest in and then switches it to real media programs with a Patience of one
 * minute; the before action goes to the sign-in, ahead of that switch.
 */
using Marrowvale.Desktop.Media;

namespace Marrowvale.Workbench.Visiting;

/// <summary>Plays with the real ffmpeg and the real browser.</summary>
internal static class RealMedia
{
    public static LearningPlaytest AtHome(string subject = "math", Action<LearningPlaytest>? before = null)
    {
        var play = LearningPlaytest.SignedIn(subject: subject, before: before);
        play.UseRealMedia();
        return play;
    }

    public static void UseRealMedia(this LearningPlaytest play) =>
        play.UseMedia(new MediaPrograms { Patience = TimeSpan.FromMinutes(1) });
}
