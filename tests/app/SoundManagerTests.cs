/*
 * Plays music and effects through the real loader, SoundManager and Mixer and judges them by the
 * mixed samples. The constructor writes clips of constant level into a temporary folder, names
 * them in small tables and loads the effects. Steps then runs the game, the loader, the manager
 * and the mixer in that order and returns the last sample, in which the levels of all playing
 * sounds add up. Dispose turns the listener off again and deletes the folder.
 */
using Mossbell.Game;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Mossbell.Tests;

/// <summary>Each sound here is a steady level, so that what is heard tells which of them play, and how loud.</summary>
public class SoundManagerTests : Stage
{
    const int Town = 1, Shop = 2;
    const string Tap = "Sound/SE/Tap", Wind = "Sound/SE/Wind";

    /// <summary>
    /// The highest sample since the test began, not just of the last call to Steps.
    /// </summary>
    float loudest;
    readonly SmallTables tables = new();
    readonly string folder = Directory.CreateTempSubdirectory("sounds-").FullName;

    public SoundManagerTests()
    {
        Write("Sound/BGM/Town", 0.1f, 10);
        Write("Sound/BGM/Shop", 0.01f, 10);
        // Half a second, so it ends by itself within the tests; the other clips last ten.
        Write(Tap, 0.2f, 0.5f);
        Write(Wind, 0.3f, 10);
        Resources.Open(folder);
        tables.Fill("Sound/SoundBgmResourceData", $"""
            mSOUND_BGM_RESOURCE_ID | mResourcePath
            {Town}                 | Sound/BGM/Town
            {Shop}                 | Sound/BGM/Shop
            """);
        tables.Fill("Sound/SoundSeResourceData", $"""
            mSOUND_SE_RESOURCE_ID | mResourcePath
            5                     | {Tap}
            """);
        tables.Fill("Sound/CommonSoundDefine", """
            mCOMMON_SOUND_ENUM | mSeResourceID | mScene
            COMMON_SE_ENTER_01 | 5             | FIELD
            """);

        Mixer.HasListener = true;
        new SceneObject("GameMain");
        ResourceLoader.Initialize();
        SoundManager.Initialize();
        // The table ties the common effect to FIELD and, through resource 5, to Tap. Wind is in no
        // table and is loaded by its path.
        SoundResourceManager.Load(CSceneData.SCENE.FIELD);
        SoundResourceManager.Load(Wind);
        // Gives the effects time to load, so that a test can play them at once.
        Steps(10);
    }

    public override void Dispose()
    {
        Mixer.HasListener = false;
        tables.Dispose();
        Directory.Delete(folder, true);
        base.Dispose();
    }

    void Write(string path, float level, float seconds)
    {
        var file = Path.Combine(folder, path + ".sound");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // One channel at 8000 samples a second: half a second makes 4000 samples, and a level of
        // 0.1 is stored as 3276.
        File.WriteAllBytes(file, SoundFile.Write(new SoundClip(path, 8000, 1, [.. Enumerable.Repeat((short)(level * short.MaxValue), (int)(seconds * 8000))])));
    }

    /// <summary>Steps of the game; what the last of them sounds like.</summary>
    float Steps(int count)
    {
        // Holds one step of two channels; Mix is therefore told half the length.
        var samples = new float[Mixer.Rate / Clock.StepsPerSecond * 2];
        for (int i = 0; i < count; i++)
        {
            Step();
            ResourceLoader.Update();
            SoundManager.Update();
            Mixer.Mix(samples, samples.Length / 2);
            loudest = Math.Max(loudest, samples.Max());
        }
        // Three digits hide the rounding of the 16-bit samples, yet keep the shop's 0.01 apart
        // from silence.
        return MathF.Round(samples[^1], 3);
    }

    [Fact]
    public void One_piece_fades_into_the_next()
    {
        Assert.Equal(0, SoundManager.PlayBGM(Town, 0));
        Assert.Equal(0.1f, Steps(10));
        // Town is playing already, so nothing begins and -1 comes back. Shop gets 1, and Town
        // later its 0 again.
        Assert.Equal(-1, SoundManager.PlayBGM_CrossFade(Town, 1));
        Assert.Equal(1, SoundManager.PlayBGM_CrossFade(Shop, 1));
        // Halfway through the second both pieces are at half: 0.05 + 0.005 = 0.055.
        Assert.InRange(Steps(15), 0.04f, 0.07f);
        Assert.Equal(0.01f, Steps(25));
        Assert.Equal(0, SoundManager.PlayBGM_CrossFade(Town, 0));
        Assert.Equal(0.1f, Steps(2)); // it was kept
    }

    [Fact]
    public void A_fade_begins_in_silence()
    {
        SoundManager.PlayBGM(Town, 2);
        Steps(20);
        // A piece that began at full volume would have left 0.1 in loudest, even if the fade had
        // set in right after.
        Assert.InRange(loudest, 0.01f, 0.04f);
    }

    [Fact]
    public void Music_asked_for_while_another_loads_plays_when_it_has_loaded()
    {
        SoundManager.PlayBGM(Town, 0);
        // One step only, so that Town is still loading when Shop is asked for. Shop alone must be
        // heard.
        Steps(1);
        SoundManager.PlayBGM(Shop, 0);
        Assert.Equal(0.01f, Steps(10));
    }

    [Theory, InlineData(0), InlineData(0.2f)]
    public void Paused_music_goes_on_also_when_it_had_not_begun(float fade)
    {
        // With 0 steps the pause comes before the music has loaded, with 10 while it sounds.
        foreach (int before in new[] { 0, 10 })
        {
            SoundManager.PlayBGM(Town, 0);
            Steps(before);
            SoundManager.PauseBGM(fade);
            Assert.Equal(0, Steps(10));
            SoundManager.UnPauseBGM(fade);
            Assert.Equal(0.1f, Steps(15));
            // Back to silence, so that the second pass doesn't begin with music already playing.
            SoundManager.ReleaseAllBGM();
            Assert.Equal(0, Steps(2));
        }
    }

    [Fact]
    public void Volumes_multiply_and_change_over_time()
    {
        SoundManager.PlayBGM(Town, 0);
        Steps(10);
        SoundManager.ChangeBGMVolume(0.5f, 2);
        // Thirty steps are one second, half of the change from 1 to 0.5: 0.1 * 0.75. The next
        // thirty complete it.
        Assert.Equal(0.075f, Steps(30));
        Assert.Equal(0.05f, Steps(30));
        SoundManager.mBGMVolumeMaster = 0.4f;
        SoundManager.ChangeBGMVolume(1, 0.1f);
        // Clip, volume and master multiply: 0.1 * 1 * 0.4.
        Assert.Equal(0.04f, Steps(5));
    }

    [Fact]
    public void The_end_of_music_leaves_other_sounds_alone()
    {
        SoundManager.PlayBGM(Town, 0);
        Steps(10);
        SoundManager.PlaySE(Wind, true);
        SoundManager.ReleaseAllBGM();
        Assert.Equal(0.3f, Steps(2));
        SoundManager.StopAllSE();
        Steps(1);
        SoundManager.PlaySE(Wind, true);
        // A single 0.3 shows that the stopped wind is gone; with it the sum would be 0.6.
        Assert.Equal(0.3f, Steps(1));
    }

    [Fact]
    public void An_effect_sounds_once_in_a_step()
    {
        int first = SoundManager.PlaySE(COMMON_SE_ENTER_01);
        // The common effect is the same clip as Tap, so a second one in the same step is refused
        // with -1.
        Assert.Equal(-1, SoundManager.PlaySE(Tap));
        Assert.Equal(0.2f, Steps(1));
        Assert.Equal(first + 1, SoundManager.PlaySE(Tap));
        // Both are still sounding, 0.2 + 0.2, because the first lasts fifteen steps.
        Assert.Equal(0.4f, Steps(1));
        // Stops every running effect of that clip, also the one started by its path.
        SoundManager.StopSE(COMMON_SE_ENTER_01);
        Assert.Equal(0, Steps(1));
        Assert.Equal(-1, SoundManager.PlaySE(COMMON_SE_SOUND_NONE));
    }

    [Fact]
    public void A_paused_effect_waits_and_goes_on_from_there()
    {
        int id = SoundManager.PlaySE(Tap);
        Steps(10);
        SoundManager.PauseSE(id);
        Assert.Equal(0, Steps(30));
        SoundManager.ReplaySE(id);
        // Ten of the fifteen steps were heard before the pause, so two more still sound and the
        // next six pass the end. A clip that began anew would still be found then.
        Assert.Equal(0.2f, Steps(2));
        Steps(6);
        Assert.Null(SoundManager.SearchSE(id));
        id = SoundManager.PlaySE(Wind, true);
        SoundManager.PauseSE(id);
        SoundManager.StopAllSE();
        // The paused effect is stopped as well, but only gone after a step.
        Steps(1);
        Assert.Null(SoundManager.SearchSE(id));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_effect_ends_with_what_it_belongs_to(bool destroyed)
    {
        var window = new SceneObject("window");
        SoundManager.PlaySE(Wind, true, window);
        Assert.Equal(0.3f, Steps(2));
        // Hiding the owner ends the looping sound just as destroying it does.
        if (destroyed) window.Destroy(); else window.SetActive(false);
        Assert.Equal(0, Steps(2));
    }

    [Fact]
    public void Too_many_effects_end_the_oldest_that_does_not_loop()
    {
        var wind = SoundResourceManager.GetAudioClip(Wind);
        // The first two loop and are spared although they are the oldest; ids[2] is the first that
        // may go. Played as a clip, the same sound is accepted repeatedly in one step.
        var ids = Enumerable.Range(0, SoundManager.SE_TRACK_MAX + 2).Select(i => SoundManager.PlaySE(wind, i < 2)).ToArray();
        Assert.Equal([ids[2]], ids.Where(static id => SoundManager.SearchSE(id) is null));
    }

    [Fact]
    public void Numbers_of_effects_begin_anew()
    {
        int last = 0;
        // Even a null clip uses up a number, so the count can be run to its end without a sound.
        // It then goes on at 1, not 0.
        for (int i = 0; i < SoundManager.SE_ID_MAX; i++) last = SoundManager.PlaySE((SoundClip?)null);
        Assert.Equal(SoundManager.SE_ID_MAX, last);
        Assert.Equal(1, SoundManager.PlaySE((SoundClip?)null));
    }
}
