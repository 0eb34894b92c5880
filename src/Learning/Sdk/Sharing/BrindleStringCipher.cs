using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// Enciphers the shared account file as the publisher's other apps do: Base64 of salt, vector and text.
/// </summary>
public static class BrindleStringCipher
{
    /// <summary>Bits in the key and in a block. Blocks of this size make it Rijndael proper, not AES.</summary>
    public const int Keysize = 256;
    public const int DerivationIterations = 1000;

    private const int BlockBytes = Keysize / 8;

    public static string Encrypt(string plainText, string passPhrase)
    {
        var salt = Generate256BitsOfRandomEntropy();
        var vector = Generate256BitsOfRandomEntropy();
        var cipherText = Transform(
            encipher: true,
            DeriveKey(passPhrase, salt),
            vector,
            Encoding.UTF8.GetBytes(plainText)
        );
        return Convert.ToBase64String([.. salt, .. vector, .. cipherText]);
    }

    /// <exception cref="FormatException">The text is not Base64.</exception>
    /// <exception cref="CryptographicException">The text is damaged or the phrase is wrong.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        var bytes = Convert.FromBase64String(cipherText);
        if (bytes.Length < 3 * BlockBytes)
        {
            throw new CryptographicException("The enciphered text is too short.");
        }

        var key = DeriveKey(passPhrase, bytes[..BlockBytes]);
        var vector = bytes[BlockBytes..(2 * BlockBytes)];
        try
        {
            return Encoding.UTF8.GetString(Transform(encipher: false, key, vector, bytes[(2 * BlockBytes)..]));
        }
        catch (CryptoException failure)
        {
            throw new CryptographicException(failure.Message, failure);
        }
    }

    public static byte[] Generate256BitsOfRandomEntropy() => RandomNumberGenerator.GetBytes(BlockBytes);

    internal static byte[] Transform(bool encipher, byte[] key, byte[] vector, byte[] input)
    {
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());
        cipher.Init(encipher, new ParametersWithIV(new KeyParameter(key), vector));
        return cipher.DoFinal(input);
    }

    private static byte[] DeriveKey(string passPhrase, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(passPhrase, salt, DerivationIterations, HashAlgorithmName.SHA1, BlockBytes);
}
