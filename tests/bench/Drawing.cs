using System.Diagnostics;
using Mossbell.Desktop;
using Mossbell.Engine;
using SDL;

namespace Mossbell.Bench;

/// <summary>Times pictures of the scene, and the graphics library's part in them.</summary>
sealed class Drawing
{
    readonly Window window;
    readonly Picture picture, watched;
    readonly Action draw;

    public Drawing(Window window)
    {
        this.window = window;
        picture = new(window.Gl);
        watched = new(Recorder.Watch(window.Gl, static name => SDL3.SDL_GL_GetProcAddress(name)));
        draw = picture.Draw;
    }

    public void Step() => World.Current.Step(draw);
    public void Save(string file) => picture.Save(file);

    /// <summary>
    /// A picture by the renderer, then the same calls with the same data by a bare loop, in turns, so that both meet the
    /// same machine. The quotient is that of the medians.
    /// </summary>
    public double Ratio(int pictures)
    {
        var (drawn, bare) = (new List<double>(), new List<double>());
        for (int i = -5; i < pictures; i++)
        {
            World.Current.Step();
            Recorder.Forget();
            watched.Draw();
            window.Gl.Finish();
            double first = Time(i % 2 == 0 ? draw : Recorder.Repeat), second = Time(i % 2 == 0 ? Recorder.Repeat : draw);
            if (i < 0) continue; // warming up
            drawn.Add(i % 2 == 0 ? first : second);
            bare.Add(i % 2 == 0 ? second : first);
        }
        Console.Error.WriteLine($"{Median(drawn):0.0} ms a picture, {Median(bare):0.0} ms bare; {picture.Triangles} triangles in {picture.Calls} calls");
        return Median(drawn) / Median(bare);
    }

    double Time(Action work)
    {
        long begin = Stopwatch.GetTimestamp();
        work();
        window.Gl.Finish();
        return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
    }

    static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
