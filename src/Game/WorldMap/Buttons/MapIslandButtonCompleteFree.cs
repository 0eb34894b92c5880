namespace Marrowvale.Game.WorldMap;

/// <summary>An island that the ship sails to without any questions.</summary>
public class MapIslandButtonCompleteFree : MapIslandButtonBase
{
    public MapIslandButtonAdvancedSlave? m_AllPlay;

    public override void Do() => SailHere();

    public override void SetZoom(float zoom) => m_AllPlay.OrNull()?.SetZoom(zoom);
}
