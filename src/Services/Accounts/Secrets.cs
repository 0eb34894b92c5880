using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Identity;

namespace Marrowvale.Services.Accounts;

/// <summary>Makes secrets, and the hashes that are stored in their place.</summary>
internal static class Secrets
{
    private const int TokenLength = 64;
    private const int CodeLength = 6;

    private static readonly PasswordHasher<object> Hasher = new();

    public static string NewToken() => RandomNumberGenerator.GetHexString(TokenLength, lowercase: true);

    public static string NewCode() => RandomNumberGenerator.GetString("0123456789", CodeLength);

    /// <summary>For tokens, which are too long to guess and must be found by their hash.</summary>
    public static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    /// <summary>For what people type, which is short.</summary>
    public static string SlowHash(string secret) => Hasher.HashPassword(Hasher, secret);

    public static bool Matches(string? slowHash, string guess) =>
        slowHash is not null
        && Hasher.VerifyHashedPassword(Hasher, slowHash, guess) != PasswordVerificationResult.Failed;
}
