/*
 * Checks that a Speaker registers as the mixer's listener when a sound driver opens, and that the
 * game only logs a message when none does. Neither test needs the window or PictureStage.
 */
using Mossbell.Desktop;
using static SDL.SDL3;

namespace Mossbell.Pictures;

/// <summary>With the sound device that every machine has: one that listens and stays silent.</summary>
public class SpeakerTests
{
    [Fact]
    public void The_device_hears_the_sounds_to_their_end()
    {
        // The hint must be set before the Speaker is made, since SDL reads it when audio starts.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        World.Begin();
        using var speaker = new Speaker();
        Assert.True(Mixer.HasListener);
        var source = new SceneObject("source").Add<AudioSource>();
        // 6400 mono samples at 32000 a second last 0.2 seconds, far below the five seconds
        // allowed.
        source.Clip = new SoundClip("clip", 32000, 1, new short[6400]);
        source.Play();
        Assert.True(source.IsPlaying);
        Assert.True(SpinWait.SpinUntil(() => !source.IsPlaying, 5000));
    }

    [Fact]
    public void Without_a_device_the_game_says_so_and_goes_on()
    {
        var told = new List<string>();
        void Listen(LogLevel level, string message) => told.Add(message);
        Log.Written += Listen;
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none of them");
        using (new Speaker()) Assert.False(Mixer.HasListener);
        Log.Written -= Listen;
        Assert.StartsWith("There is no sound", Assert.Single(told));
    }
}
