namespace Marrowvale.Harness;

/// <summary>The disk under the data folder. It can fill up, or stop in the middle of a write as when the power fails.</summary>
public sealed class TestDisk : Disk
{
    /// <summary>Longer files do not fit on it.</summary>
    public int Room { get; set; } = int.MaxValue;

    /// <summary>How many changes it makes before it stops.</summary>
    public int ChangesLeft { get; set; } = int.MaxValue;

    public override void Write(string path, ReadOnlySpan<byte> bytes)
    {
        if (ChangesLeft == 1 || bytes.Length > Room)
        {
            base.Write(path, bytes[..(bytes.Length / 2)]);
            ChangesLeft -= ChangesLeft == 1 ? 1 : 0;
            throw new IOException("No space left on device");
        }
        Change();
        base.Write(path, bytes);
    }

    public override void Move(string from, string to)
    {
        Change();
        base.Move(from, to);
    }

    public override void Delete(string path)
    {
        Change();
        base.Delete(path);
    }

    private void Change()
    {
        if (ChangesLeft == 0)
        {
            throw new IOException("The disk has stopped.");
        }
        ChangesLeft--;
    }
}
