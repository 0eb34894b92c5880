namespace Marrowvale.Content.Characters;

/// <summary>The places on a figure to which the parts of instruments and stilts move.</summary>
internal static class BodyPlaces
{
    public const string Chest = "Chest";
    public const string Mouth = "Mouth";
    public const string RightHand = "RightHand";
    public const string LeftHand = "LeftHand";
    public const string RightFoot = "RightFoot";
    public const string LeftFoot = "LeftFoot";

    /// <summary>Chest and mouth lie between the face and the forearms.</summary>
    public static void AddTo(Figure figure)
    {
        figure.Skeleton.AutoDeparts();
        Mark(Chest, "Spine3", new(0, -0.34f, -0.15f));
        Mark(Mouth, "Head 1", new(0, 0.26f, -0.09f));
        Mark(RightHand, "RightArm3 1", new(0, -0.07f, -0.01f), Rig.HoldingAngle);
        Mark(LeftHand, "LeftArm3 1", new(0, -0.07f, -0.01f), -Rig.HoldingAngle);
        Mark(RightFoot, "RightLeg3 1", new(0, 0, -0.03f));
        Mark(LeftFoot, "LeftLeg3 1", new(0, 0, -0.03f));

        void Mark(string place, string bone, Vec3 at, float angle = 0) =>
            new Node($"{place}Place", figure[bone]) { LocalPosition = at, LocalAngles = new(0, 0, angle) }.Add(() =>
                new DepartMarker { Name = place }
            );
    }
}
