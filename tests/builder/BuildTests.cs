/*
 * Builds small content folders from real files on disk and looks at what a build makes and which
 * mistakes it tells. A test writes sources with Write or WriteAll, calls Run, and then compares
 * the names and messages or opens the output with Resources to look at single pixels. Sources and
 * output stay in one temporary folder for the length of a test, so a second Run meets what the
 * first has left. The order of writes and runs within a test is therefore part of what it proves.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

public class BuildTests : Stage
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so each one has a folder of its own and
    /// starts without any output.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("mossbell-build-").FullName;
    string Content => Path.Combine(folder, "content");
    string Output => Path.Combine(folder, "built");

    public override void Dispose()
    {
        Directory.Delete(folder, true);
        base.Dispose();
    }

    void Write(string path, string text)
    {
        var file = Path.Combine(Content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>What was made, and what was wrong.</summary>
    (string[] Made, string[] Mistakes) Run()
    {
        var made = new List<string>();
        // Each call has a new Build, so a second run can't lean on the fields of the first. The
        // lock keeps the list whole when files are reported from several threads at once.
        var build = new Build(Content, Output, [new SpriteMaker(new Icons("")), new TableMaker(), new TemplateMaker()],
            what => { lock (made) made.Add(Path.GetFileName(what)); }, () => Resources.Open(Output));
        bool isSound = build.Run();
        Assert.Equal(isSound, build.Mistakes.Count == 0);
        // The names are sorted because files may be finished in any order. They have lost their
        // folders, so tests compare "Sky.template" and not its path.
        return ([.. made.Order(StringComparer.Ordinal)], [.. build.Mistakes.Select(static m => m.Message)]);
    }

    /// <summary>
    /// Four files in a chain: Night uses Sky, and Sky shows the sprite Star. Day depends on none of
    /// them, which lets tests tell a change that spreads from one that doesn't.
    /// </summary>
    void WriteAll()
    {
        Write("Sprites/Common.sprites", "Common\n  Star size=4 | rect fill=berry\n  Moon size=4 | oval fill=white");
        Write("Pieces/Sky.template", "Sky size=10 | image sprite=Sprites/Common/Star");
        Write("Screens/Night.template", "Night size=100\n  Sky use=Pieces/Sky");
        Write("Screens/Day.template", "Day size=100");
    }

    [Fact]
    public void Templates_prove_themselves_side_by_side()
    {
        // Each of the 300 templates names 30 materials that no other one names, 9000 in all, so
        // the templates have plenty to look up while others are being made.
        for (int i = 0; i < 300; i++)
            Write($"Screens/Pond{i}.template", $"Pond{i}\n" + string.Concat(Enumerable.Range(0, 30).Select(n => $"  Water{n} | meshRenderer material=Water/Pond{i}x{n}\n")));
        Assert.Equal((300, 0), Run() is var (made, mistakes) ? (made.Length, mistakes.Length) : default);
    }

    [Fact]
    public void Only_what_would_come_out_differently_is_made_again()
    {
        WriteAll();
        Assert.Equal((4, 0), Run() is var (made, mistakes) ? (made.Length, mistakes.Length) : default);
        Assert.Empty(Run().Made);
        // A newer date with the same text makes nothing, so the date alone doesn't decide.
        File.SetLastWriteTimeUtc(Path.Combine(Content, "Screens/Day.template"), DateTime.UtcNow.AddDays(1));
        Assert.Empty(Run().Made);
        // Night's own text is unchanged, but it uses Sky and so is made again with it. Day and the
        // sprites are left alone.
        Write("Pieces/Sky.template", "Sky size=12 | image sprite=Sprites/Common/Star");
        Assert.Equal(["Night.template", "Sky.template"], Run().Made);
        File.Delete(Path.Combine(Output, "Screens/Day.template"));
        Assert.Equal(["Day.template"], Run().Made);
    }

    [Fact]
    public void What_has_lost_its_source_goes_also_when_nobody_remembers_it()
    {
        WriteAll();
        Run();
        // No run has made Old.template, while Day.template was made by the first run. Both have no
        // source at the second run, and both must go.
        File.WriteAllText(Path.Combine(Output, "Screens/Old.template"), "Old");
        File.Delete(Path.Combine(Content, "Screens/Day.template"));
        Run();
        Assert.Equal(["Night.template"], Directory.GetFiles(Path.Combine(Output, "Screens")).Select(Path.GetFileName));
    }

    [Fact]
    public void A_sprite_that_goes_is_missed_by_those_who_show_it()
    {
        WriteAll();
        Run();
        // Only the sheet changes here. Sky is still checked again, because it shows Star, and the
        // mistake stands at Sky's own "sprite", column 21 counted from 1. Putting Star back clears
        // it without a touch to Sky.
        Write("Sprites/Common.sprites", "Common\n  Moon size=4 | oval fill=white");
        Assert.Equal(["Pieces/Sky.template(1,21): There is no sprite \"Sprites/Common/Star\"."], Run().Mistakes);
        Write("Sprites/Common.sprites", "Common\n  Star size=4 | oval fill=white");
        Assert.Empty(Run().Mistakes);
    }

    [Fact]
    public void Every_mistake_names_its_file_row_and_column()
    {
        WriteAll();
        Write("Screens/Day.template", "Day size=100\n  Sun | image colour=red");
        Write("Screens/Dusk.template", "Dusk\n  Sun | whatsit");
        Assert.Equal(["Screens/Day.template(2,15): Image has no \"colour\".", "Screens/Dusk.template(2,9): There is no component \"whatsit\"."], Run().Mistakes);
        // Day and Dusk still have their mistakes, yet only the sheet's is told: a mistake in the
        // sprites keeps those of the templates out of the same run.
        Write("Sprites/Common.sprites", "Common\n  Star size=4 | hexagon");
        Assert.StartsWith("Sprites/Common.sprites(2,17): \"hexagon\"", Assert.Single(Run().Mistakes));
    }

    [Fact]
    public void A_sprite_can_be_a_photo_of_each_model_in_a_folder()
    {
        Write("Models/Ball.model", "Ball\n  * ball r=0.5 color=berry");
        Write("Sprites/Things.sprites", "Things\n  Each folder=Models size=20 | photo");
        Assert.Empty(Run().Mistakes);

        Resources.Open(Output);
        var sprite = Assert.Single(Resources.Load<SpriteSheet>("Sprites/Things")!.Sprites);
        Assert.Equal("Ball", sprite.Name);
        // Pixels lie row by row with four bytes each, red first and alpha last. A size of 20 gives
        // 40 pixels, so (20, 20) is the middle of the ball and (0, 0) an empty corner.
        byte[] Pixel(int x, int y) => sprite.Texture.Pixels.AsSpan(((sprite.Y + y) * sprite.Texture.Width + sprite.X + x) * 4, 4).ToArray();
        Assert.Equal(0, Pixel(0, 0)[3]);
        Assert.Equal(255, Pixel(20, 20)[3]);
        Assert.True(Pixel(20, 20)[0] > Pixel(20, 20)[1] * 1.5f, "it is red");

        // The sheet's text stays as it was; a new model in the folder that it names is enough to
        // make it again.
        Write("Models/Cube.model", "Cube\n  * box size=1 hard");
        Assert.Equal(["Things.sprites"], Run().Made);
    }

    [Fact]
    public void A_sheet_with_one_sprite_is_that_picture_with_its_parts()
    {
        Write("Sprites/dot.sprites", "dot size=4 | rect fill=$color");
        Write("Sprites/Flag.sprites", "Flag\n  Picture size=12x6 | rect fill=white\n    Sun use=Sprites/dot $color=#d02020 at=4,0");
        Assert.Empty(Run().Mistakes);

        Resources.Open(Output);
        var flag = Resources.Load<SpriteSheet>("Sprites/Flag")!.Texture;
        // Row 6 is the middle of 12. The sun is placed from the picture's centre: 4 to the right
        // is pixel 12 + 8 = 20, and its size of 4 covers pixels 16 to 24. So pixel 12 is still
        // white, and pixel 20 has the sun's green, 0x20 = 32.
        int Green(int x) => flag.Pixels[(6 * flag.Width + x) * 4 + 1];
        Assert.Equal((24, 12), (flag.Width, flag.Height));
        Assert.True(Green(12) > 200 && Green(20) < 100, "the sun is on the right");
    }

    [Fact]
    public void A_picture_can_be_cut_into_pieces_or_go_on_at_its_edges()
    {
        Write("Sprites/Wall.sprites", "Wall repeats\n  Wall size=4 | rect fill=berry");
        Write("Sprites/Puzzle.sprites", "Puzzle\n  Flag size=6x4 pieces=3x2 | rect fill=white\n    Dot size=2 at=0,1 | rect fill=black");
        Assert.Empty(Run().Mistakes);

        Resources.Open(Output);
        Assert.True(Resources.Load<SpriteSheet>("Sprites/Wall")!.Texture.Repeats);
        var pieces = Resources.Load<SpriteSheet>("Sprites/Puzzle")!.Sprites;
        Assert.Equal(["Flag_01", "Flag_02", "Flag_03", "Flag_04", "Flag_05", "Flag_06"], pieces.Select(static p => p.Name));
        // Pieces are numbered row by row from 01. Each is 2 by 2, or 4 by 4 pixels, and the black
        // dot, one below the centre, fills the middle one of the lower row: 3 + 2 = 5. The test
        // reads the red byte in the middle of each piece.
        Assert.Equal("Flag_05", Assert.Single(pieces, static p => p.Texture.Pixels[((p.Y + 2) * p.Texture.Width + p.X + 2) * 4] == 0).Name);

        Write("Sprites/Wall.sprites", "Wall repeats\n  Wall size=4 | rect fill=berry\n  Gate size=4 | rect fill=wood");
        Assert.EndsWith("A picture that repeats has its sheet to itself.", Assert.Single(Run().Mistakes));
    }

    /// <summary>
    /// The ball has no motions and there is no Motions/Faces, so each case fails for one reason
    /// only. Just the end of the message is compared, which leaves out the place in the file.
    /// </summary>
    [Theory]
    [InlineData("photo model=Models/Box", "There is no model \"Models/Box\".")]
    [InlineData("photo model=Models/Ball motion=walk", "Models/Ball has no motions.")]
    [InlineData("photo model=Models/Ball expression=happy", "There are no motions \"Motions/Faces\".")]
    public void A_photo_that_cannot_be_taken_says_why(string photo, string why)
    {
        Write("Models/Ball.model", "Ball\n  * ball r=0.5 color=berry");
        Write("Sprites/Things.sprites", $"Things\n  Thing | {photo}");
        Assert.EndsWith(why, Assert.Single(Run().Mistakes));
    }
}
