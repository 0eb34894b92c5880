/*
 * Pairs each of two languages with each screen of AccountTour. A target starts the tour in its
 * locale, signed in or not as the screen asks, then opens the screen and runs for one second.
 */
namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>Every account screen, as "account-NAME" in English and "cuenta-NAME" in Spanish.</summary>
internal sealed class AccountTargets : ITargetSource
{
    public IEnumerable<Target> List() =>
        from language in new[] { (Prefix: "account", Locale: "en-US"), (Prefix: "cuenta", Locale: "es-ES") }
        from screen in AccountTour.Screens
        select Target.Played(
            $"{language.Prefix}-{screen.Name}",
            () => AccountTour.Start(screen.SignedIn, language.Locale),
            play =>
            {
                screen.Open(play);
                play.Run(1);
            }
        );
}
