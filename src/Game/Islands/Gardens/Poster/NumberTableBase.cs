namespace Marrowvale.Game.Islands.Gardens.Poster;

/// <summary>A scoreboard that counts on flip cards.</summary>
public class NumberTableBase : InteractableObject
{
    /// <param name="silent">Without sound or flip.</param>
    public virtual void ClearResult(bool silent) { }
}
