/*
 * Checks how template text becomes a tree of objects, and which place a mistake is blamed on. Read
 * parses the text, lets Assemble fetch the pieces that use= asks for, and makes a Template of it.
 * The tests then instantiate that and look at the tree, or expect Read itself to throw. Note is
 * the component the texts fill in, and it records its hooks with what it could see at that moment.
 * Its assembly must be registered before Read meets the name note, so the constructor does that.
 */
using System.Numerics;

namespace Mossbell.Tests;

public class TemplateTests : Stage
{
    public sealed class Note : Component
    {
        public string Text { get; set; } = "";
        public Vector3 Place { get; set; }
        public SceneObject? Other { get; set; }
        public Note? Friend { get; set; }
        public readonly List<string> Seen = [];

        // Everything of the tree must be there already: objects, settings and references.
        protected override void OnCreate() => Seen.Add($"create {Text} {Friend?.Text} {Object.Children.Count} {Other?.Name}");
        protected override void OnEnable() => Seen.Add("enable");
    }

    public TemplateTests() => ComponentTypes.Add(typeof(Note).Assembly);

    /// <summary>
    /// For an unknown name Array.Find returns the default tuple, whose Text is null, so the lookup
    /// answers null and Read fails with a mistake. A piece is parsed under its own name, which lets
    /// its mistakes point to it.
    /// </summary>
    static Template Read(string text, params (string Name, string Text)[] pieces) => new("T", TemplateNode.Parse(text, "T.template").Assemble(name =>
        Array.Find(pieces, p => p.Name == name) is { Text: { } piece } ? TemplateNode.Parse(piece, name) : null));

    [Fact]
    public void All_creation_hooks_run_before_it_returns_and_see_the_whole_tree()
    {
        var top = Read("""
            Top | note text="hello there" friend=Below other=Hidden
              Hidden hidden | note text=b enabled=false
              Below pos=1,2,3 | note text=c place=4,5,6
            """).Instantiate();
        Assert.Equal(["create hello there c 2 Hidden", "enable"], top.Get<Note>()!.Seen);
        // Null references print as nothing, hence the double blank and the one at the end. The
        // object is hidden and its note disabled, so OnCreate ran but OnEnable did not.
        Assert.Equal(["create b  0 "], top.Find("Hidden")!.Get<Note>()!.Seen);
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(4, 5, 6)), (top.Find("Below")!.Transform.LocalPosition, top.Find("Below")!.Get<Note>()!.Place));
    }

    [Fact]
    public void Pieces_are_used_and_changed_by_name_and_numbers_make_many()
    {
        (string, string) cell = ("Cell", "Cell $label=none | note text=\"[$label]\"\n  Icon | note text=icon");
        // The range keeps its leading zero. Under Last, Icon matches the piece's own Icon by name,
        // so it changes that one and adds Badge to it instead of making a second Icon.
        var list = Read("""
            List
              Cell_{01..03} use=Cell
              Last use=Cell $label=end
                Icon | note text=star
                  Badge
            """, cell).Instantiate();
        Assert.Equal(["Cell_01", "Cell_02", "Cell_03", "Last"], list.Children.Select(static c => c.Name));
        Assert.Equal(["[none]", "icon"], list.Find("Cell_02")!.GetAllBelow<Note>().Select(static n => n.Text));
        Assert.Equal(["[end]", "star"], list.Find("Last")!.GetAllBelow<Note>().Select(static n => n.Text));
        Assert.NotNull(list.Find("Last/Icon/Badge"));
    }

    [Fact]
    public void Each_of_many_stands_a_step_further()
    {
        var fence = Read("Fence\n  Post_{1..3} pos=1,0,2 step=0.5,0,-1\n    Nail_{1..2} step=0,0.1,0").Instantiate();
        // Post_1 stands at pos itself and Post_3 two steps on: 1 + 2 * 0.5 = 2 and 2 - 2 * 1 = 0.
        Assert.Equal([new(1, 0, 2), new(1.5f, 0, 1), new(2, 0, 0)], fence.Children.Select(static c => c.Transform.LocalPosition));
        Assert.Equal(new Vector3(0, 0.1f, 0), fence.Find("Post_3/Nail_2")!.Transform.LocalPosition);
    }

    [Fact]
    public void Widgets_find_their_place_by_their_edges()
    {
        var canvas = Read("""
            Canvas size=960x540 | canvas
              Corner right=10 top=20 size=100x40
              Bar left=30 right=50 bottom=0 h=60
              All stretch=5
              Middle at=7,8 size=20
            """).Instantiate();
        (Vector2, Vector2) Of(string name) { var r = canvas.Find(name)!.Rect!; return (new Vector2(r.Position.X, r.Position.Y) + r.Min, r.Size); }
        // The canvas runs from -480 to 480 and from -270 to 270, so Corner begins at 480 - 10 -
        // 100 = 370 and 270 - 20 - 40 = 210.
        Assert.Equal((new(370, 210), new(100, 40)), Of("Corner"));
        Assert.Equal((new(-450, -270), new(880, 60)), Of("Bar"));
        Assert.Equal((new(-475, -265), new(950, 530)), Of("All"));
        // Here at= places the centre and the single size counts for both sides: 7 - 10 = -3 and 8
        // - 10 = -2.
        Assert.Equal((new(-3, -2), new(20, 20)), Of("Middle"));
    }

    /// <summary>
    /// Rows and columns count from 1, and comment rows count too, so the bad Close lies in row 4. A
    /// bad value is blamed on the column where its setting begins: 5 for pos, not the column of the
    /// x. Mistakes in the shape of the tree or in a row with &gt; get column 1.
    /// </summary>
    [Theory]
    [InlineData("A\n  B | nothing", 2, 7, "nothing")]
    [InlineData("A\n  B | note text=a colour=red", 2, 19, "colour")]
    [InlineData("A\n  B pos=1,x,2", 2, 5, "1,x,2")]
    [InlineData("A\n  B wide=3", 2, 5, "wide")]
    [InlineData("A | note text=\"open", 1, 10, "never closed")]
    [InlineData("A\nB", 2, 1, "one object at its top")]
    [InlineData("A\n\tB", 2, 1, "tabs")]
    [InlineData("A\n  B use=Missing", 2, 1, "Missing")]
    [InlineData("A\n  B_{3..1}", 2, 1, "{1..5}")]
    [InlineData("A | note text=$name", 1, 10, "$name")]
    [InlineData("A size=1x1\n  B top=a", 2, 5, "\"a\"")]
    [InlineData("A | animator\n  > Open 1: pop\n", 2, 1, "needs a target")]
    [InlineData("A | animator\n  > Open 1\n  # for people\n  > Close x\n", 4, 1, "\"x\" is no number")]
    [InlineData("A | navigationArea\n  > circle 0,0 4\n  > square 3", 3, 1, "no shape")]
    public void Mistakes_are_told_with_their_row_and_column(string text, int row, int column, string says)
    {
        var mistake = Assert.Throws<TextMistake>(() => Read(text));
        Assert.Equal(("T.template", row, column), (mistake.File, mistake.Row, mistake.Column));
        Assert.Contains(says, mistake.Message);
    }

    [Fact]
    public void A_mistake_in_what_changes_a_piece_lies_in_the_file_that_changes_it()
    {
        (string, string) piece = ("Piece", "Piece\n  Below | note place=1,2,3");
        // A change is merged into a node that came from the piece, yet a mistake in it must keep
        // the file and row where the change was written.
        Assert.Equal(("T.template", 3), Where("A\n  B use=Piece\n    Below | note place=x"));
        Assert.Equal(("T.template", 3), Where("A\n  B use=Piece\n    Below | nothing"));
        Assert.Equal(("Piece", 2), Where("A\n  B use=Piece", ("Piece", "Piece\n  Below | note place=x")));

        (string, int) Where(string text, (string, string)? other = null)
        {
            var mistake = Assert.Throws<TextMistake>(() => Read(text, other ?? piece));
            return (mistake.File, mistake.Row);
        }
    }
}
