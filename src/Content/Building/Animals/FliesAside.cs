using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Building;

/// <summary>
/// A flier that is let go before somebody's face would stay there, so it flies on to where the face is free. Nor does it
/// hide a whole toy, or itself behind a round button.
/// </summary>
internal sealed class FliesAside : InteractableObject
{
    private const float MostOfFace = 0.1f;
    private const float MostOfToy = 0.5f;

    /// <summary>But before what lets things fall at somebody's feet, from where a bird would fly up again.</summary>
    private const float AfterHolders = 43;

    /// <summary>Whoever hovers drifts about a little, and a butterfly more.</summary>
    private const float Restless = 0.35f;
    private const float Fluttering = 0.8f;

    /// <summary>It would go anywhere to hide one less.</summary>
    private const float Furthest = 5;

    private static readonly Vec2[] Ways =
    [
        .. from aside in Enumerable.Range(-20, 41)
        from up in Enumerable.Range(0, 14)
        let way = new Vec2(aside, up) * 0.2f
        select way,
    ];

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // Whoever flies on by itself needs no other end, but must not be let fall either.
        AddInteraction(this, this, WayOut(), AfterHolders);
    }

    private NoArgumentDelegate? WayOut() =>
        Get<BehaviourModelBase>()?.GetCurModel() switch
        {
            ComplexBirdPostDragGroundPlacementModel landing => () => LandAside(landing),
            LeviathanInertionGravityPlacementModel glide => () => glide.GoOn(WayToClearAir()),
            NesterBirdAutoFlyPlacementModel => () =>
                Get<NesterBirdBehaviourModel>()!.SetHomePosition(Node.Position.XY + WayToClearAir()),
            ButterflyAutoFlyPlacementModel => () =>
                Get<ButterflyBehaviourModel>()!.SetHomePosition(Node.Position + (Vec3)WayToClearAir(Fluttering)),
            _ => null,
        };

    private void LandAside(ComplexBirdPostDragGroundPlacementModel landing)
    {
        var place = Crowd.PlaceNear(Node, landing, landing.Landing);
        if (place != landing.Landing)
        {
            Get<BehaviourModelBase>()!
                .CreatePlacementModel(
                    ComplexBirdBehaviourModel.PostDragGround,
                    parameters: new PutBackPlacementModelParams(place, Vec3.Zero)
                );
        }
    }

    private Vec2 WayToClearAir(float restless = Restless)
    {
        var faces = new List<(Node Part, Rect Area)>();
        Faces.Collect(DestinationManager.Instance.m_GameWorldRoot, faces);
        faces.RemoveAll(face => face.Part.IsWithin(Node));
        List<(Rect Area, float Most)> seen =
        [
            .. faces.Select(face => (face.Area, MostOfFace)),
            .. Crowd.RoundButtons().Select(button => (button, MostOfFace)),
            .. DestinationManager
                .Instance.m_GameWorldRoot.GetAllBelow<FrontRow>()
                .Where(toy => toy.Node != Node && CameraControll.Instance.IsInScreen(toy.Node.Position, 0))
                .Select(toy => (Faces.DrawnArea(toy.Node), MostOfToy)),
        ];
        var outline = Faces.DrawnArea(Node).Grown(restless);
        return Ways.Where(way => CameraControll.Instance.IsInScreen(Node.Position + (Vec3)way, 0))
            .MinBy(way => way.Length + seen.Sum(other => HarmOf(way, other.Area, other.Most)));

        float HarmOf(Vec2 way, Rect other, float most)
        {
            var hidden = new Rect(outline.X + way.X, outline.Y + way.Y, outline.Width, outline.Height).Intersection(
                other
            );
            var share = hidden.IsEmpty ? 0 : hidden.Width * hidden.Height / (other.Width * other.Height);
            return share > most ? Furthest + share : 0;
        }
    }
}
