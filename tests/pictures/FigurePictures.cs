/*
 * Takes pictures of the figures for people to look at, and asserts nothing itself. LineUp places a
 * group on tiles in a grid, Sheet writes a flat scene of sprites as template text, and Moments
 * poses copies of one figure along its motions. All three build their scene inside
 * PictureStage.Take. The name lists at the top are turned into resource paths, so each name must
 * match a model, and those of the cast a folder of faces too.
 */
using System.Numerics;

namespace Mossbell.Pictures;

/// <summary>Everybody side by side, and each of them in eight moments of every motion.</summary>
public class FigurePictures
{
    /// <summary>
    /// The order here is the order in the pictures, filled row by row.
    /// </summary>
    static readonly string[] cast =
    [
        "Odette", "Sage", "Tuff", "Bruno", "Wisp", "Mirabel", "Hob", "Knocker", "Sorrel",
        "Barrow", "Gekko", "Merle", "Mandragora", "Bramble", "Fern", "Tansy", "Pim", "Kip",
    ];
    static readonly string[] apprentices = ["Peg", "Dowel", "Chip", "Plank", "Knot", "Shim", "Lath", "Tack", "Mallet", "Twig"];
    static readonly string[] monsters =
    [
        "Stump", "Laundry", "Wardrobe", "Brolly", "Belltoad", "Bookworm", "Jamjelly", "Boots", "Sprout", "Teacrab", "Sulk", "Snowbun", "Acorn", "Prickle",
    ];
    static readonly string[] spirits =
    [
        "Hearth", "Tide", "Gale", "Dawn", "Midnight", "Kindle", "Ripple", "Breeze", "Halo", "Dusk", "Ember", "Drip", "Puff", "Glint", "Blot",
    ];

    [Fact] public void The_cast() => LineUp("cast", "Figures/", cast, 6, 1.75f);
    [Fact] public void The_apprentices_and_the_three_bodies_of_Fern() => LineUp("apprentices", "Figures/", [.. apprentices.Select(static a => "Apprentices/" + a), "Fern", "FernFrog", "FernZombie"], 7, 1.35f);
    [Fact] public void The_monsters() => LineUp("monsters", "Monsters/", monsters, 5, 1.75f);
    [Fact] public void The_spirits() => LineUp("spirits", "Spirits/", spirits, 5, 1.5f);

    static void LineUp(string name, string folder, string[] figures, int columns, float apart) => PictureStage.Take(name, () =>
    {
        // Rounded up: 14 monsters in 5 columns need 3 rows.
        int rows = (figures.Length + columns - 1) / columns;
        // The camera goes as far back as the more demanding side asks. For the monsters the width
        // wants 5 * 1.75 * 1.42, about 12.4, and the depth 3 * 2.36 * 1.9, about 13.5, so the
        // depth decides.
        float deep = apart * 1.35f, distance = MathF.Max(columns * apart * 1.42f, rows * deep * 1.9f);
        new SceneObject("Light").Add<Daylight>().ShadowReach = distance * 0.7f;
        var camera = new SceneObject("Main Camera").Add<Camera>();
        camera.FieldOfView = 26;
        camera.Transform.LocalEulerAngles = new(28, 180, 0);
        // Stepping back along its own view keeps the camera aimed at a point 0.45 above the middle
        // of the floor, whatever the distance.
        camera.Transform.LocalPosition = new Vector3(0, 0.45f, 0) - camera.Transform.Forward * distance;
        for (int i = 0; i < figures.Length; i++)
        {
            // The last row may be shorter and is centred by its own length: the third row of
            // monsters holds 14 - 10 = 4.
            int row = i / columns, inRow = Math.Min(columns, figures.Length - row * columns);
            // The camera looks from the far side of z, so the minus puts the first figure on the
            // left, and the first row stands at the back.
            var at = new Vector3((i % columns - (inRow - 1) / 2f) * -apart, 0, (row - (rows - 1) / 2f) * deep);
            var tile = Resources.Load<Template>("Models/Tiles/Grass")!.Instantiate();
            tile.Transform.LocalPosition = at;
            tile.Transform.LocalScale = new(apart * 0.56f);
            var figure = Resources.Load<Template>("Models/" + folder + figures[i])!.Instantiate();
            figure.Transform.LocalPosition = at;
            figure.Transform.LocalEulerAngles = new(0, at.X * -1.5f, 0);
        }
    }, 12, 1600, 900);

    /// <summary>What the talk window, menus and lists show of them.</summary>
    [Fact]
    public void Portraits()
    {
        string[] moods = ["Normal", "Happy", "Laugh", "Surprised", "Sad", "Angry", "Thinking", "Sleepy"];
        // Six to a row, 158 apart from -395 to 395, with rows 176 apart. i / 6 is a whole number
        // before it is multiplied, so picture 7 is at -237, 4.
        Sheet("portraits", cast.Select(static (who, i) => ($"Sprites/Faces/{who}/Normal", i % 6 * 158 - 395, 180 - i / 6 * 176, "166x174")));
        Sheet("moods", ((string[])["Fern", "Tansy", "Gekko"]).SelectMany((who, row) => moods.Select((mood, i) => ($"Sprites/Faces/{who}/{mood}", i * 118 - 413, 180 - row * 176, "124x130"))));
        // Fifteen to a row, 62 apart from -434 to 434. The index runs on over the three sheets, so
        // none of them starts a new row.
        Sheet("icons", ((string[])["Monsters", "Spirits", "Furniture"]).SelectMany(sheet =>
            Resources.Load<SpriteSheet>("Sprites/" + sheet)!.Sprites.Select(s => $"Sprites/{sheet}/{s.Name}")).Select(static (icon, i) => (icon, i % 15 * 62 - 434, 230 - i / 15 * 62, "58x58")));
    }

    static void Sheet(string name, IEnumerable<(string Sprite, int X, int Y, string Size)> pictures) => PictureStage.Take(name, () =>
    {
        // Half the height is 270, so positions reach from -270 to 270 upwards and, at 16:9, from
        // -480 to 480 across. Indentation makes the tree: the four spaces before each Picture put
        // it under Canvas.
        var text = new System.Text.StringBuilder("Sheet\n  Camera pos=0,0,-100 | camera orthographic orthographicSize=270 clear=color background=paper mask=-1\n  Canvas | canvas camera=Camera\n");
        foreach (var (sprite, x, y, size) in pictures) text.Append($"    Picture at={x},{y} size={size} | image sprite={sprite}\n");
        new Template("Sheet", TemplateNode.Parse(text.ToString(), "Sheet")).Instantiate();
    }, 1, 1600, 900);

    /// <summary>
    /// xUnit reads this through MemberData, which asks for a public static member with one array of
    /// arguments per case. Of the apprentices only Mallet is included.
    /// </summary>
    public static IEnumerable<object[]> Everybody =>
        [.. cast.Concat(["FernFrog", "FernZombie", "Apprentices/Mallet"]).Select(static f => "Figures/" + f).Concat(monsters.Select(static m => "Monsters/" + m)).Concat(spirits.Select(static s => "Spirits/" + s)).Select(static f => new object[] { f })];

    /// <summary>Two motions a row. What to look for: no limb through a body, no foot through the floor, a face that fits.</summary>
    [Theory, MemberData(nameof(Everybody))]
    public void Eight_moments_of_each_motion(string figure)
    {
        // The number of pages is known only once the first scene is built: Moments returns it
        // inside Take, and the loop condition then reads the new value.
        for (int page = 0, pages = 1; page < pages; page++) PictureStage.Take($"motions/{figure.Replace('/', '-')}-{page + 1}", () => pages = Moments(figure, page), 2, 1600, 900, int.MaxValue);
    }

    /// <returns>How many pages all motions fill.</returns>
    static int Moments(string figure, int page)
    {
        const int Moments = 8, Across = 2, Rows = 9;
        var template = Resources.Load<Template>("Models/" + figure)!;
        var first = template.Instantiate();
        // This first copy serves only to read the motions and the height of the figure, and is
        // destroyed before the picture.
        var clips = first.Get<ClipPlayer>()!.States.Select(static s => s.Clip).ToArray();
        // The side of a cell, from the height of the figure's top plus some room: a top at 1.5
        // gives 1.95.
        float size = first.Find("Reference/Top_Fix")!.Transform.Position.Y * 1.1f + 0.3f;
        first.Destroy();

        var light = new SceneObject("Light").Add<Daylight>();
        (light.ShadowReach, light.FogStart, light.FogEnd) = (0, 1000, 2000);
        var camera = new SceneObject("Main Camera").Add<Camera>();
        (camera.Clear, camera.Background) = (ClearMode.Color, Color.Palette["paper"]);
        // With the distance at four times the height of all rows, the angle below is always about
        // 14 degrees and nine rows fill the picture exactly, for small and large figures alike.
        // Sixteen cells across match its 16:9 shape.
        float distance = Rows * size * 4;
        camera.FieldOfView = Angles.Degrees(MathF.Atan(Rows * size / 2 / distance)) * 2;
        camera.Far = distance * 2;
        camera.Transform.LocalPosition = new(0, 0, distance);
        camera.Transform.LocalEulerAngles = new(0, 180, 0);
        // Index counts after Skip, so i starts at 0 on each page.
        foreach (var (i, clip) in clips.Skip(page * Rows * Across).Take(Rows * Across).Index())
            for (int moment = 0; moment < Moments; moment++)
            {
                var posed = template.Instantiate();
                // Even i fill the left half and odd i the right one, and i / Across gives the row
                // from the top. The minus on size answers to the turned camera.
                posed.Transform.LocalPosition = new((i % Across * Moments + moment - (Moments * Across - 1) / 2f) * -size, (Rows / 2f - i / Across - 1) * size + 0.15f, 0);
                posed.Transform.LocalEulerAngles = new(8, 28, 0);
                var player = posed.Get<ClipPlayer>()!;
                // Play selects the motion; then the time is set and a speed of 0 holds it there.
                // Moment 7 shows seven eighths of the motion, so its very end is not seen.
                player.Play(clip.Name);
                (player[clip.Name]!.Time, player[clip.Name]!.Speed) = (clip.Length * moment / Moments, 0);
            }
        // Rounded up: 18 motions fit on one page, and 19 need two.
        return (clips.Length + Rows * Across - 1) / (Rows * Across);
    }
}
