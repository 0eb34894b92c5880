namespace Marrowvale.Game.Scene;

/// <summary>A hen or another bird whose chicks look for it on the walking paths.</summary>
public interface IPathWalker
{
    VikingsChickenType GetChickenType();
}
