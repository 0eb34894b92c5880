namespace Marrowvale.Game.Characters;

/// <summary>The main animations that code asks for by name; seats and instruments bring names of their own.</summary>
public static class CharacterAnimations
{
    public const string Idle = "Idle";
    public const string IdleStatic = "IdleStatic";
    public const string Dancing = "Dancing";
    public const string Dragging = "Dragging";
    public const string Fly = "Fly";
    public const string Hold = "Hold";
    public const string BowLeft = "BowLeft";
    public const string BowRight = "BowRight";
    public const string SnakeFlute = "SingDuda";
    public const string Fakir = "FakyroLazda";
    public const string Juggling = "JugglingBalls";
    public const string Stilts = "Kojukai";
    public const string Tambourine = "PlayTambourine";
    public const string Chair = "Chair";
    public const string SitGround = "SitGround";
    public const string Throne = "Throne";
    public const string GiantStatic = "GiantIdle_Static";

    // The second animations, which play over the main one.
    public const string LeftArm = "LeftArm";
    public const string RightArm = "RightArm";
}
