/*
 * Plays one chosen sound from its own node when touched: ActionDown runs the inherited touch
 * handling, then hands Clip to the sound manager, and the static properties build clips to put
 * there.
 */
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Content.Building;

/// <summary>A creature's own call, for which the sound tables have no name.</summary>
internal sealed class CallOnTouch : InteractableObject
{
    /// <summary>
    /// Set this while creating the component, as Answers does in its initializer; null! only quiets
    /// the compiler and supplies no default call.
    /// </summary>
    public SoundClip Clip = null!;

    /// <summary>
    /// A computed property, as are the calls below: each read goes through FromRecipe again,
    /// whereas Clip keeps one result for later touches.
    /// </summary>
    public static SoundClip Gull => SoundClip.FromRecipe("Call_Gull", Foley.Gull());
    public static SoundClip Cat => SoundClip.FromRecipe("Call_Cat", Foley.Meow(1));
    public static SoundClip Penguin => SoundClip.FromRecipe("Call_Penguin", Foley.Cluck(1.3).Times(3, 0.14));

    public static SoundClip Ghost =>
        SoundClip.FromRecipe("Call_Ghost", Instruments.Vowels([380, 560, 620, 420], "wuuou", 0.7, 0.65));

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SoundManager.Instance.CreateAudio(Clip, 0, loop: false, Node, inGame: true);
    }
}
