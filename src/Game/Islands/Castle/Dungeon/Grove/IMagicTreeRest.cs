namespace Marrowvale.Game.Islands.Castle;

/// <summary>A state in which the magic tree can be held fast while it works its magic.</summary>
public interface IMagicTreeRest
{
    void Lock(bool l);
}
