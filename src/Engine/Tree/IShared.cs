namespace Marrowvale.Engine.Tree;

/// <summary>Marks a class whose instances a copied tree keeps pointing at, instead of getting copies of its own.</summary>
public interface IShared;
