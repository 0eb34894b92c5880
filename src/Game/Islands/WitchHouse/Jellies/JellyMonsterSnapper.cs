namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Seats the jelly monster, whose glow gives it away when it hides in its own bush.</summary>
public class JellyMonsterSnapper : PrimitiveCharacterSnapper
{
    public const string OwnBush = "HiddenBush3";

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder.GetParentObject() is { } place && RegistratorNamesAndIds.TruncateId(place.GetId()) == OwnBush)
        {
            Glow(true);
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Glow(false);
    }

    private void Glow(bool on) =>
        Run<JellyMonsterParticles>(glow => glow.Active(GetHashCode(), on, JellyMonsterParticles.Calm));
}
