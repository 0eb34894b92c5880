namespace Marrowvale.Game.Scene;

/// <summary>The collider layers that the ground is drawn on.</summary>
public static class GroundLayers
{
    /// <summary>Where things come to rest.</summary>
    public const int Ground = 15;

    /// <summary>A fall that starts in here starts again above or below.</summary>
    public const int Reserve = 16;

    /// <summary>Water and void, which send a thing to the nearest ground.</summary>
    public const int Offshore = 31;

    public const int GroundMask = 1 << Ground;
    public const int ReserveMask = 1 << Reserve;
    public const int OffshoreMask = 1 << Offshore;

    /// <summary>Gives the layers their names, for code that asks by name.</summary>
    public static void Define()
    {
        Layers.Define(Ground, "Ground");
        Layers.Define(Reserve, "GroundReserve");
        Layers.Define(Offshore, "GroundOffshore");
    }
}
