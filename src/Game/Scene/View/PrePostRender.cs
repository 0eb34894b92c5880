namespace Marrowvale.Game.Scene;

/// <summary>On the island's camera: puts things in their order of depth just before it draws.</summary>
public class PrePostRender : AdvancedBehaviour_Old
{
    public override void OnBeforeRender() => SafeRun(() => RegisterManager.Find<ZetArrangerRegistrator>()?.PreRender());
}
