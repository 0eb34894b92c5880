namespace Marrowvale.Game.Scene.Ground.Paths;

/// <summary>A hen or another bird whose chicks look for it on the walking paths.</summary>
public interface IPathWalker
{
    VikingsChickenType GetChickenType();
}
