/*
 * Lets a component start the broadcasts of Misc with itself as the origin, leaving the optional
 * settings at their defaults.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>The utility library's component base, with the broadcasts of <see cref="Misc"/>.</summary>
public class AdvancedBehaviour : Component
{
    public void Run<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => Misc.Run(this, f);

    /// <summary>
    /// Runs on the shared list without a copy, so the callback must not start another such
    /// broadcast over the same type.
    /// </summary>
    public void RunChilds<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => Misc.RunChilds(this, f);

    /// <summary>
    /// Unlike RunChilds, this reaches inactive nodes too.
    /// </summary>
    public void RunChildsObjectScope<T, T2>(ComponentRunnerDelegate<T>.Run? f)
        where T : class
        where T2 : class => Misc.RunChildsObjectScope<T, T2>(this, f);

    public void RunParent<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => Misc.RunParent(this, f);
}
