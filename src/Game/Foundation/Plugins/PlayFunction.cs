namespace Marrowvale.Game.Foundation;

/// <summary>Lets a clip event call a method by name on another node.</summary>
public class PlayFunction : Component
{
    public Node m_Target = null!;

    public void CallFunction(string name)
    {
        EngineLog.Info($"{name} {m_Target}");
        m_Target.Call(name);
    }
}
