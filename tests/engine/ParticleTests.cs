/*
 * Checks particle systems by stepping them and counting or measuring what lives. Each system gets
 * its settings before Make adds it to an object, and it starts to play without being told. With
 * fixed lifetimes and 30 steps a second, the expected counts follow from rate times life. Stop
 * ends only the emission; a system counts as stopped once its last particles are gone.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class ParticleTests : Stage
{
    static ParticleSystem Make(ParticleSystem system, SceneObject? parent = null)
    {
        new SceneObject("Effect", parent).Add(system);
        return system;
    }

    /// <summary>
    /// Thirty a second living 0.5 s make about 15 at a time, however long it runs. After Stop these
    /// live on for up to 15 steps, and the system still counts as playing until they are gone.
    /// </summary>
    [Fact]
    public void A_loop_emits_at_its_rate_for_ever_and_lives_out_after_a_stop()
    {
        var system = Make(new() { Rate = 30, Life = new(0.5f, 0.5f) });
        Step(300);
        Assert.InRange(system.Count, 14, 16);
        system.Stop();
        Step();
        Assert.True(system.IsPlaying && system.Count > 0);
        Step(15);
        Assert.Equal((0, true), (system.Count, system.IsStopped));
        system.Play();
        Step(10);
        Assert.InRange(system.Count, 9, 10);
    }

    /// <summary>
    /// The delay of 0.1 s is 3 steps, so nothing is there after 2 and all 8 are after 4. They have
    /// died by step 19, yet the system plays on until its own duration is over. Played again, it
    /// waits for the delay anew.
    /// </summary>
    [Fact]
    public void A_burst_comes_at_once_and_ends_by_itself_unless_it_is_played_again()
    {
        var system = Make(new() { Rate = 0, Burst = 8, Loop = false, Life = new(0.5f, 0.5f), Delay = 0.1f });
        Step(2);
        Assert.Equal(0, system.Count);
        Step(2);
        Assert.Equal(8, system.Count);
        Step(15);
        Assert.Equal(0, system.Count);
        Assert.True(system.IsPlaying);
        Step(20);
        Assert.True(system.IsStopped);
        system.Stop();
        system.Play();
        Step(4);
        Assert.Equal(8, system.Count);
    }

    [Fact]
    public void An_emission_shorter_than_a_step_isnt_missed_and_a_jump_in_time_bursts_once()
    {
        var flash = Make(new() { Rate = 0, Burst = 3, Loop = false, Duration = 0.01f });
        var loop = Make(new() { Rate = 0, Burst = 3, Duration = 0.5f, Life = new(0.2f, 0.2f) });
        Step();
        Assert.Equal((3, 3), (flash.Count, loop.Count));
        // The jump skips 200 rounds of 0.5 s. The next 5 steps lead from 100.4 past 100.5, and
        // just one burst may come of it, not one for each skipped round.
        loop.Time = 100.4f;
        Step(5);
        Assert.Equal(3, loop.Count);
    }

    [Fact]
    public void Pause_and_stop_reach_the_systems_below_also_hidden_ones()
    {
        var main = Make(new() { Rate = 30 });
        var below = Make(new() { Rate = 30 }, main.Object);
        Step(5);
        main.Pause();
        var (counts, time) = ((main.Count, below.Count), main.Time);
        Step(20);
        Assert.Equal(counts, (main.Count, below.Count));
        Assert.Equal(time, main.Time);
        Assert.True(below.IsPaused && !below.IsStopped);
        // Stop must also reach a hidden child; otherwise it would go on emitting when shown again.
        below.Object.SetActive(false);
        main.Stop();
        Assert.False(main.IsPaused || below.IsPaused);
        below.Object.SetActive(true);
        Step(40);
        Assert.True(main.IsStopped && below.IsStopped);
    }

    [Fact]
    public void Particles_fly_fall_and_change_as_they_age()
    {
        var system = Make(new()
        {
            Rate = 0, Burst = 1, Loop = false, Life = new(1, 1), Speed = new(4, 4), SpeedFactor = 0.5f, Size = new(1, 1), SizeFactor = 3,
            Shape = ParticleShape.Point, Gravity = 2, SimulationSpeed = 2, StartColor = new(1, 0, 0), Colors = [Color.White, Color.White.WithAlpha(0)], Sizes = [1, 3],
        });
        system.Transform.Position = new(5, 0, 0);
        Step(8);
        var particle = system.Particles[0];
        // Eight steps at double speed are 16 / 30 s, about 0.533. The particle starts upward at 4
        // * 0.5 = 2 and gravity takes 2 * 0.533, leaving 0.933. Its size is 1 * 3 times a factor
        // that has grown from 1 to 2.067.
        float age = 16 / 30f;
        Assert.Equal(age, particle.Age, 3);
        Assert.Equal(2 - 2 * age, particle.Velocity.Y, 3);
        Assert.Equal(5, particle.Position.X, 3);
        Assert.Equal(3 * (1 + 2 * age), system.SizeOf(particle), 3);
        var color = system.ColorOf(particle);
        Assert.Equal((1f, 0f), (color.R, color.G));
        Assert.Equal(1 - age, color.A, 3);

        system.Transform.Position = Vector3.Zero; // it stays where it was born
        Step();
        Assert.Equal(5, system.Particles[0].Position.X, 3);
    }
}
