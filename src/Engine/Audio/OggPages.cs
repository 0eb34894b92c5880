/*
 * Walks an Ogg file page by page from the front, and accepts it once a page flagged as the last is
 * reached with every checksum right so far. Running out of bytes first, even exactly between two
 * pages, means the file was cut.
 */
using System.Buffers.Binary;

namespace Marrowvale.Engine.Audio;

/// <summary>Tells a whole Ogg file from a cut or garbled one, which the decoder would play in part without a word.</summary>
internal static class OggPages
{
    private const int HeaderSize = 27;
    private const int FlagsAt = 5;
    private const int ChecksumAt = 22;
    private const int LastPageFlag = 4;
    private const uint Polynomial = 0x04c11db7;

    public static bool AreIntact(ReadOnlySpan<byte> file)
    {
        while (PageSize(file) is int size && size <= file.Length && HasRightChecksum(file[..size]))
        {
            if ((file[FlagsAt] & LastPageFlag) != 0)
            {
                return true;
            }
            file = file[size..];
        }
        return false;
    }

    private static int? PageSize(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderSize || !file.StartsWith("OggS"u8) || file.Length < HeaderSize + file[HeaderSize - 1])
        {
            return null;
        }
        int size = HeaderSize;
        foreach (byte segment in file.Slice(HeaderSize, file[HeaderSize - 1]))
        {
            // Each segment takes one byte in the length table and its own bytes after it: lengths
            // 255 and 10 give 27 + 256 + 11 = 294.
            size += 1 + segment;
        }
        return size;
    }

    private static bool HasRightChecksum(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        for (int i = 0; i < page.Length; i++)
        {
            // The checksum was taken with its own field as zeros.
            sum ^= i is >= ChecksumAt and < ChecksumAt + sizeof(uint) ? 0 : (uint)page[i] << 24;
            for (int bit = 0; bit < 8; bit++)
            {
                // The polynomial is mixed in only when the bit shifted out is 1.
                sum = (sum << 1) ^ ((sum >> 31) * Polynomial);
            }
        }
        return sum == BinaryPrimitives.ReadUInt32LittleEndian(page[ChecksumAt..]);
    }
}
