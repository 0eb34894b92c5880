/*
 * Plays the game's mixed sound through SDL. Open prepares a paused stream and connects the device
 * to the sound system; Start supplies the mixer and lets the stream run. From then on SDL calls
 * Refill on its own thread, which finds this object through a handle and renders blocks until the
 * request is met. Dispose ends the stream before it frees that handle.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Marrowvale.Desktop;

/// <summary>The computer's default loudspeakers.</summary>
internal sealed unsafe class SdlSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>
    /// Counted in floats, not bytes: 512 samples for each channel.
    /// </summary>
    private const int BlockSize = 512 * Mixer.Channels;

    /// <summary>
    /// Keeps the object alive while only native code refers to it. Not readonly, since Free would
    /// then clear a copy and IsAllocated would stay true.
    /// </summary>
    private GCHandle self;
    private SDL_AudioStream* stream;
    private Mixer? mixer;

    private SdlSoundDevice() => self = GCHandle.Alloc(this);

    /// <summary>Connects the game to the loudspeakers; without any it runs in silence and this gives none.</summary>
    public static SdlSoundDevice? Open()
    {
        var device = new SdlSoundDevice();
        var format = new SDL_AudioSpec
        {
            format = SDL_AudioFormat.SDL_AUDIO_F32LE,
            channels = Mixer.Channels,
            freq = Mixer.Rate,
        };
        // Has to come before SDL opens the sound library, which complains while looking for
        // devices.
        HushAlsa();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            nint handle = GCHandle.ToIntPtr(device.self);
            device.stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Refill, handle);
        }
        // Covers both a failed start of the audio system and a failed opening of the device.
        if (device.stream == null)
        {
            EngineLog.Info($"Playing without sound: {SDL_GetError()}");
            device.Dispose();
            return null;
        }
        SoundSystem.Connect(device);
        return device;
    }

    public void Start(Mixer source)
    {
        // Set before the stream resumes, because Refill uses it without a null check.
        mixer = source;
        SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        // The freed handle marks a device that is already disposed, so a second call does nothing.
        if (!self.IsAllocated)
        {
            return;
        }
        if (stream != null)
        {
            // Ends the callbacks first; Refill would otherwise look up a freed handle.
            SDL_DestroyAudioStream(stream);
        }
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }

    /// <summary>On a machine without a sound card, Linux's sound library fills the terminal with complaints.</summary>
    private static void HushAlsa()
    {
        // Where the library or the function is missing, nothing is changed.
        if (
            OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)
        )
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&IgnoreComplaint);
        }
    }

    /// <summary>
    /// Declares none of the arguments it is called with. Under cdecl the caller clears them away,
    /// so they can be left out.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void IgnoreComplaint() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Refill(nint handle, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        var device = (SdlSoundDevice)GCHandle.FromIntPtr(handle).Target!;
        float* block = stackalloc float[BlockSize];
        // Gives whole blocks, so it may exceed the request: with two channels a block is 4096
        // bytes, and 5000 wanted bytes get 8192. SDL copies the data and keeps the surplus, so one
        // block of stack memory serves all rounds.
        for (int given = 0; given < bytesWanted; given += BlockSize * sizeof(float))
        {
            device.mixer!.Render(new Span<float>(block, BlockSize));
            SDL_PutAudioStreamData(stream, (nint)block, BlockSize * sizeof(float));
        }
    }
}
