using System.Globalization;

namespace Marrowvale.Game.Foundation;

/// <summary>Gives an owner its private key for locks, registrators, frame rates and disabled bodies.</summary>
public static class HashKeys
{
    /// <summary>The owner's hash code as decimal text.</summary>
    public static string HashKey(this Identified owner) => owner.GetHashCode().ToString(CultureInfo.InvariantCulture);
}
