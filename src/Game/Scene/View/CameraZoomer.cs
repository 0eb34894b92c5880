namespace Marrowvale.Game.Scene;

/// <summary>The resting zoomer: widens the view wherever a zone under the rig asks for it.</summary>
public class CameraZoomer : CameraZoomerBase
{
    private readonly List<ZoomerEntityBase> m_Zooms = [];

    protected float SizeHere => GetOrthoSize(Island.GetLocalPosition().XY);

    public override void OnCreate()
    {
        RunChilds<ZoomerEntityBase>(m_Zooms.Add);
        m_PrevOrthoSize = Island.GetOrthoSize();
    }

    public override void OnFrame() => UpdateOrthoByPosition();

    public void UpdateOrthoByPosition() => Apply(SizeHere);

    public float GetOrthoSize(Vec2 position)
    {
        var extra = 0f;
        foreach (var zone in m_Zooms)
        {
            extra = MathF.Max(extra, zone.GetFactor(position));
        }
        return Island.GetInitialOrthoSize() + extra;
    }
}
