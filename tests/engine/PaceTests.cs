namespace Mossbell.Tests;

public class PaceTests : Stage
{
    /// <summary>Plays for some seconds on a machine that needs a time for each step, looking at the clock now and then.</summary>
    static int Play(Pace pace, ref double now, double seconds, double stepTakes, double looksEvery)
    {
        int steps = 0;
        for (double end = now + seconds; now < end;)
        {
            if (pace.Wait(now) > 0) now += looksEvery;
            else { steps++; now += stepTakes; }
        }
        return steps;
    }

    [Theory]
    [InlineData(0.001, 0.0001)]     // a fast machine
    [InlineData(1 / 60.0, 0.001)]   // waits for a display of 60 pictures a second
    [InlineData(1 / 75.0, 0.004)]
    [InlineData(0.002, 1 / 144.0)]
    public void Thirty_steps_a_second_whatever_the_display_does(double stepTakes, double looksEvery)
    {
        double now = 100;
        Assert.InRange(Play(new Pace(), ref now, 100, stepTakes, looksEvery), 2999, 3001);
    }

    [Fact]
    public void A_slow_machine_slows_the_game_and_nothing_is_made_up_for_later()
    {
        var pace = new Pace();
        double now = 0;
        Assert.InRange(Play(pace, ref now, 10, 0.05, 0.001), 199, 201);
        Assert.InRange(Play(pace, ref now, 10, 0.001, 0.001), 299, 301);
        now += 60; // the machine slept
        Assert.InRange(Play(pace, ref now, 1, 0.001, 0.001), 29, 31);
    }

    [Fact]
    public void A_step_lasts_a_thirtieth_of_a_second_times_the_scale()
    {
        foreach (float scale in (float[])[1, 1.5f, 0])
        {
            Clock.Scale = scale;
            float before = Clock.Now;
            Step(30);
            Assert.Equal(scale / 30, Clock.Delta, 6);
            Assert.Equal(scale, Clock.Now - before, 4);
        }
    }
}
