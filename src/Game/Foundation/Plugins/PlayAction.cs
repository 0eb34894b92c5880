namespace Marrowvale.Game.Foundation;

/// <summary>Lets a clip event or a button raise whatever content has bound here.</summary>
public class PlayAction : Component
{
    public Signal m_Event = new();

    public void PlayEvent() => m_Event.Raise();
}
