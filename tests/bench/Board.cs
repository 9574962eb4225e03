/*
 * Builds the scene that the measurements run on. Lay starts a new World and seeds Chance before
 * anything is drawn by lot, so the board stays the same from run to run as long as the order of
 * the draws is kept. It takes places from Hexes and models from Load, so the content must be open
 * beforehand.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Bench;

/// <summary>As much as a stage of the game ever shows: 200 tiles, 20 creatures, 40 trees, effects and the HUD.</summary>
static class Board
{
    const int Tiles = 200, Creatures = 20, Trees = 40;
    static readonly string[] figures = ["Fern", "Barrow", "Pim", "Tansy", "Hob", "Sorrel", "Bramble", "Tuff", "Merle", "Gekko"];
    static readonly string[] motions = ["idle", "walk", "talk", "wave", "jump"];

    public static void Lay()
    {
        World.Begin();
        Chance.Seed(1);
        var scene = new SceneObject("Board");
        scene.Add<Daylight>();
        var camera = new SceneObject("Main Camera", scene);
        // 13 up, 13 along z and tilted down by 45 degrees: the camera looks at the origin.
        camera.Transform.LocalPosition = new(0, 13, 13);
        camera.Transform.LocalEulerAngles = new(45, 180, 0);
        camera.Add(new Camera { FieldOfView = 50 });

        // The grid has 21 * 21 = 441 places; the 200 nearest to the middle make a round board.
        var places = Hexes().OrderBy(static p => p.Length()).Take(Tiles).ToList();
        foreach (var place in places) Put(Chance.Int(0, 4) == 0 ? "Tiles/GrassFlowers" : "Tiles/Grass", place);
        // A shuffle: trees take the first 40 places and creatures the next 20, so no two share a
        // tile. Trees + Creatures must not exceed Tiles.
        var free = places.OrderBy(static _ => Chance.Int(0, 1 << 20)).ToList();
        string[] trees = ["Trees/Oak", "Trees/Birch", "Trees/Pine", "Trees/Cherry"];
        for (int i = 0; i < Trees; i++) Put(trees[i % trees.Length], free[i]).Transform.LocalScale = new(0.6f);
        for (int i = 0; i < Creatures; i++)
        {
            var creature = Put("Figures/" + figures[i % figures.Length], free[Trees + i]);
            creature.Transform.LocalEulerAngles = new(0, Chance.Int(0, 360), 0);
            var player = creature.Get<ClipPlayer>()!;
            player.Play(motions[i % motions.Length]);
            // Looped, so that the creatures keep moving through the thousands of steps that are
            // run.
            foreach (var state in player.States) state.Wrap = WrapMode.Loop;
        }
        foreach (var (piece, place) in ((string, Vector3)[])[("Fall", new(0, 4, 0)), ("Rise", new(2, 0, 2)), ("Rise", new(-3, 0, 1)), ("Rise", new(1, 0, -3))])
            Load("Pieces/Effects/" + piece).Instantiate(scene).Transform.LocalPosition = place;
        Load("Scenes/BoardHud").Instantiate();

        SceneObject Put(string model, Vector3 place)
        {
            var thing = Load("Models/" + model).Instantiate(scene);
            thing.Transform.LocalPosition = place;
            return thing;
        }
    }

    static Template Load(string path) => Resources.Load<Template>(path) ?? throw new FileNotFoundException("The content isn't built.", path);

    /// <summary>
    /// Hexagons with a radius of 0.87: neighbours in a row are 0.87 * √3 = 1.507 apart, rows are
    /// 1.305 apart, and odd rows are shifted by half a tile. row &amp; 1 is 1 for negative odd rows
    /// too, so row -1 is shifted like row 1.
    /// </summary>
    static IEnumerable<Vector3> Hexes()
    {
        for (int row = -10; row <= 10; row++)
            for (int column = -10; column <= 10; column++)
                yield return new(MathF.Sqrt(3) * 0.87f * (column + (row & 1) * 0.5f), 0, 1.5f * 0.87f * row);
    }
}
