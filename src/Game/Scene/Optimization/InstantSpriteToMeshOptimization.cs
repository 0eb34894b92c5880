namespace Marrowvale.Game.Scene;

/// <summary>Turns every sprite below it into a mesh when play starts, and then goes.</summary>
public class InstantSpriteToMeshOptimization : SpriteToMeshOptimization
{
    public OptimizedSpriteMaterialType m_Type;

    public override void OnFirstFrame()
    {
        foreach (var view in GetAllBelow<SpriteView>().Where(view => !view.Node.Has<InstantSpriteToMeshSkip>()))
        {
            Optimize(view.Node, useSameSceneObject: true, m_Type);
        }
        Destroy();
    }
}

/// <summary>On a sprite that must stay a sprite, because code swaps or tints it.</summary>
public class InstantSpriteToMeshSkip : Component;
