/*
 * Opens the default playback device as a stereo float stream at the mixer's rate, and SDL then
 * calls Feed for samples. Mixer.HasListener says whether that stream is running. Disposal clears
 * it first, before the stream goes.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Mossbell.Engine;
using SDL;
using static SDL.SDL3;

namespace Mossbell.Desktop;

/// <summary>Lets the system's sound device hear the mixer. Without a device the game goes on in silence.</summary>
sealed unsafe class Speaker : IDisposable
{
    readonly SDL_AudioStream* stream;

    public Speaker()
    {
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Feed, 0);
        Mixer.HasListener = stream is not null && SDL_ResumeAudioStreamDevice(stream);
        if (!Mixer.HasListener) Log.Warning($"There is no sound: {SDL_GetError()}");
    }

    /// <summary>Runs on the device's own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint user, SDL_AudioStream* stream, int needed, int total)
    {
        const int Frames = 512, FrameSize = 2 * sizeof(float);
        float* samples = stackalloc float[Frames * 2];
        // Mixes in blocks so that the stack buffer keeps one small size: 8000 bytes are 1000
        // frames, mixed as 512 and then 488. A need of 0 mixes nothing.
        for (int frames = needed / FrameSize; frames > 0; frames -= Frames)
        {
            int now = Math.Min(frames, Frames);
            Mixer.Mix(new Span<float>(samples, now * 2), now);
            SDL_PutAudioStreamData(stream, (nint)samples, now * FrameSize);
        }
    }

    public void Dispose()
    {
        Mixer.HasListener = false;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
