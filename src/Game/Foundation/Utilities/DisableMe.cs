namespace Marrowvale.Game.Foundation;

/// <summary>Keeps its object switched off, whoever switches it on.</summary>
public class DisableMe : Component
{
    public override void OnCreate() => Node.SetActive(false);

    public override void OnFrame() => Node.SetActive(false);
}
