/*
 * Exercises what the game keeps on disk: background file writes, stored settings, credentials and
 * bundles, and also which addresses it opens outside. BackgroundFiles takes writes at once and
 * carries them out later, so a test calls Finish, or Restart, before it looks at the disk itself.
 * Restart ends the world and starts it again on the same data folder, which shows what survives.
 * Disk.Room limits how many bytes a write may have, and so makes writes fail on demand.
 */
using System.Text;

namespace Marrowvale.Engine.Tests.Storage;

public sealed class StorageTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_read_sees_the_last_background_write_and_so_does_the_disk()
    {
        var path = DataFolder.PathOf("save.dat");
        // Shrinking lengths tell the writes apart: a stale read would be too long, and so would a
        // file left by an earlier write. The loop ends at zero, so the byte does not wrap round.
        for (byte length = 20; length > 0; length--)
        {
            BackgroundFiles.Write(path, new byte[length]);
            Assert.Equal(length, BackgroundFiles.Read(path)!.Length);
        }

        _world.Restart();

        Assert.Single(File.ReadAllBytes(path));
        // The file must also be alone in the folder, with no temporary one left beside it.
        Assert.Equal([path], Directory.GetFiles(DataFolder.Root));
    }

    [Fact]
    public void A_delete_is_not_overtaken_by_an_earlier_write()
    {
        var path = DataFolder.PathOf("save.dat");
        BackgroundFiles.Write(path, [1]);

        BackgroundFiles.Delete(path);
        BackgroundFiles.Finish();

        Assert.False(BackgroundFiles.Exists(path));
    }

    [Fact]
    public void A_refused_write_is_still_what_is_read_and_is_tried_again_without_holding_up_others()
    {
        var save = DataFolder.PathOf("save.dat");
        var settings = DataFolder.PathOf("settings.dat");
        BackgroundFiles.Write(save, [1]);
        BackgroundFiles.Finish();

        // Three bytes are now refused, while the single byte of the settings still fits.
        _world.Disk.Room = 2;
        BackgroundFiles.Write(save, new byte[3]);
        BackgroundFiles.Write(settings, [2]);
        BackgroundFiles.Finish();
        // Finish returns although the save is still refused. Read answers with the 3 waiting
        // bytes, and the disk keeps the old single byte.
        Assert.Equal((3, 1), (BackgroundFiles.Read(save)!.Length, File.ReadAllBytes(save).Length));
        Assert.Equal([2], File.ReadAllBytes(settings));

        _world.Disk.Room = 3;
        // Game time has to pass for the retry to come round; room alone does not bring it about.
        _world.Run(6);
        BackgroundFiles.Finish();
        Assert.Equal(3, File.ReadAllBytes(save).Length);
    }

    [Fact]
    public void The_end_waits_a_moment_for_a_refused_write()
    {
        var path = DataFolder.PathOf("save.dat");
        _world.Disk.Room = 2;
        // Room is made from a pool thread, because the test's own thread is busy inside Restart by
        // then.
        _ = Task.Delay(150).ContinueWith(_ => _world.Disk.Room = 3, TaskScheduler.Default);
        BackgroundFiles.Write(path, new byte[3]);

        _world.Restart();

        Assert.Equal(3, File.ReadAllBytes(path).Length);
    }

    [Fact]
    public void A_start_finishes_a_finished_set_and_clears_an_unfinished_one()
    {
        // The world's own start settles files, too, on another thread.
        BackgroundFiles.Finish();
        // Each file holds the name of its folder, so its content tells which set was used:
        // "written" stands for a finished set, "writing" for one cut short.
        foreach (var folder in (string[])["written", "writing"])
        {
            Directory.CreateDirectory(DataFolder.PathOf(folder));
            File.WriteAllText(DataFolder.PathOf($"{folder}/save.dat"), folder);
        }
        // Even before a restart, a read prefers the finished set that has not yet been moved into
        // place.
        Assert.Equal("written"u8, BackgroundFiles.Read(DataFolder.PathOf("save.dat"))!);

        _world.Restart(killed: true);
        // The start settles files on another thread, so wait for it before looking at the folder.
        BackgroundFiles.Finish();

        Assert.Equal("written", File.ReadAllText(DataFolder.PathOf("save.dat")));
        // Just save.dat may remain; both folders are gone.
        Assert.Single(Directory.GetFileSystemEntries(DataFolder.Root));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_file_that_another_program_holds_is_waited_for_and_never_replaced_unread(bool forGood)
    {
        var path = DataFolder.PathOf("save.dat");
        await File.WriteAllTextAsync(path, "good");
        // FileShare.None makes other opens fail for as long as the holder lives. Leaving the block
        // lets go of the file in both cases, so the write below can succeed.
        using (var holder = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            _ = forGood ? null : Task.Delay(150).ContinueWith(_ => holder.Dispose(), TaskScheduler.Default);
            // Held for 150 milliseconds, the file is waited for and read; held for good, the read
            // gives up with an IOException.
            Assert.Equal(forGood, Record.Exception(() => BackgroundFiles.Read(path)) is IOException);
        }

        BackgroundFiles.Write(path, "new"u8.ToArray());
        BackgroundFiles.Finish();

        // The new content wins either way. If the old one could not be read, it is set aside under
        // ".damaged" instead of being lost; if it was read, no such copy appears.
        Assert.Equal("new", await File.ReadAllTextAsync(path));
        Assert.Equal(
            forGood,
            File.Exists(path + ".damaged") && await File.ReadAllTextAsync(path + ".damaged") == "good"
        );
    }

    [Fact]
    public void Settings_keep_their_kinds_over_a_restart_with_what_was_set_in_tear_down()
    {
        StoredSettings.Game.SetInt("count", 1);
        StoredSettings.Game.SetFloat("volume", 1);
        StoredSettings.Learning.SetText("count", "one");
        StoredSettings.Learning.DeleteAll();
        // This component sets a value while the world is being torn down, so settings must be
        // saved after that.
        new Node("Clock").Add<LastWords>();
        var id = Device.Id;

        _world.Restart();

        var game = StoredSettings.Game;
        Assert.Equal((1, 1f, "bye"), (game.GetInt("count"), game.GetFloat("volume"), game.GetText("last")));
        // A float of 1 could be stored as a plain 1, yet it must not come back as an int, so the
        // fallback is returned.
        Assert.Equal(-1, game.GetInt("volume", -1));
        Assert.False(StoredSettings.Learning.Has("count"));
        Assert.Equal(id, Device.Id);
    }

    [Fact]
    public void Settings_are_written_when_the_window_loses_focus()
    {
        StoredSettings.Game.SetText("key", "kept");

        GameLoop.ReportFocus(false);
        // Losing focus queues the write and Finish sees it through; no restart is involved.
        BackgroundFiles.Finish();

        Assert.Contains("kept", File.ReadAllText(DataFolder.PathOf("settings-game.json")));
    }

    [Theory]
    [InlineData("settings-game.json")]
    [InlineData("credentials.dat")]
    public void A_damaged_file_is_set_aside(string name)
    {
        File.WriteAllText(DataFolder.PathOf(name), "{\"Ints\":{\"a\":");

        // The first Has is false, so || goes on to the second and both stores are consulted,
        // whichever file is damaged.
        Assert.False(StoredSettings.Game.Has("a") || StoredSettings.Credentials.Has("a"));
        StoredSettings.Game.SetInt("b", 1);
        StoredSettings.Credentials.SetInt("b", 1);
        _world.Restart();

        Assert.True(StoredSettings.Game.Has("b") && StoredSettings.Credentials.Has("b"));
        Assert.True(File.Exists(DataFolder.PathOf(name + ".damaged")));
    }

    [Fact]
    public void A_folder_that_others_could_read_is_taken_from_them()
    {
        if (!OperatingSystem.IsWindows())
        {
            // The bits read 755: all rights for the owner, read and enter for group and others.
            // Afterwards 700 is left. Windows has no such modes, so nothing is checked there.
            File.SetUnixFileMode(DataFolder.Root, (UnixFileMode)0b111_101_101);

            DataFolder.KeepToOwner();

            Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(DataFolder.Root));
        }
    }

    [Fact]
    public void Credentials_survive_a_restart_unreadable_to_others_and_to_other_installations()
    {
        StoredSettings.Credentials.SetText("token", "open-sesame");
        _world.Restart();

        Assert.Equal("open-sesame", StoredSettings.Credentials.GetText("token"));
        foreach (var file in Directory.GetFiles(DataFolder.Root, "*", SearchOption.AllDirectories))
        {
            // Latin1 turns each byte into one character, so the plain token would be found even
            // inside binary data.
            Assert.DoesNotContain("open-sesame", Encoding.Latin1.GetString(File.ReadAllBytes(file)));
            Assert.True(
                OperatingSystem.IsWindows()
                    || File.GetUnixFileMode(file) == (UnixFileMode.UserRead | UnixFileMode.UserWrite)
            );
        }

        // Without its keys the credentials file is as unreadable as on another installation, and
        // the store comes up empty instead of failing.
        Directory.Delete(DataFolder.PathOf("keys"), recursive: true);
        _world.Restart();
        Assert.False(StoredSettings.Credentials.Has("token"));
    }

    [Fact]
    public void A_bundle_comes_back_whole_and_no_damage_makes_it_throw()
    {
        var bytes = new Bundle("voices") { Sounds = { ["hello.en"] = [1, 2] }, Pictures = { ["sun"] = [3] } }.ToBytes();

        var bundle = Bundle.FromBytes(bytes)!;
        Assert.Equal("voices", bundle.Name);
        Assert.Equal([1, 2], bundle.Sounds["hello.en"]);
        Assert.Equal([3], bundle.Pictures["sun"]);

        Assert.Null(Bundle.FromBytes(bytes[..(bytes.Length / 2)]));
        Assert.Null(Bundle.Open(DataFolder.PathOf("missing")));
        // Flips one byte at a time in a fresh copy. A changed byte may still give a bundle or may
        // give null; just an exception counts as failure.
        for (var i = 0; i < bytes.Length; i++)
        {
            var damaged = bytes.ToArray();
            damaged[i] ^= 0xFF;
            Assert.Null(Record.Exception(() => Bundle.FromBytes(damaged)));
        }
    }

    [Theory]
    [InlineData("https://example.org/a b?c=$(d)", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("--help", false)]
    [InlineData(null, false)]
    public void Only_web_and_mail_addresses_leave_the_game(string? address, bool opens)
    {
        Assert.Equal(opens, Opener.Open(address));
        // An accepted address arrives unaltered, with its space and shell characters; a refused
        // one leaves no trace.
        Assert.Equal(opens ? [address!] : [], _world.OpenedAddresses);
    }

    private sealed class LastWords : Component
    {
        public override void OnTearDown() => StoredSettings.Game.SetText("last", "bye");
    }
}
