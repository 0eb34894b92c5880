namespace Marrowvale.Game.Creatures;

/// <summary>A colour dragon snatches a shot out of the air with its paws.</summary>
public class ColorDragonObjectCatchPlacementModel : ShotChasePlacementModel
{
    private CharacterTriggerBody Paws => UniversalCatchPlacementModel.OwnPart<CharacterTriggerBody>(m_Parent);

    protected override Component FindGrip() => Paws;

    protected override void Take(DynamicObject shot)
    {
        if (shot.Get<Mount>() is { } mount)
        {
            Paws.Mount(mount);
        }
    }
}
