using System.Collections.Concurrent;
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>Takes the pictures that sprites ask for; each model is sculpted once for all of them.</summary>
public sealed class Photographer
{
    const string Faces = "Motions/Faces";

    readonly ConcurrentDictionary<string, Lazy<Sitter>> sitters = [];

    /// <param name="motion">One of the model's own motions, shown at a time in seconds.</param>
    /// <param name="expression">One of the faces that all figures can make.</param>
    public byte[] Take(Photo photo, string model, string? motion, float time, string? expression, int width, int height, Products products)
    {
        var file = model + ".model";
        var text = products.ReadContent(file) ?? throw new FormatException($"There is no model \"{model}\".");
        var whole = products.Assemble(file, text);
        var sitter = sitters.GetOrAdd(model, _ => new(() => new Sitter(whole))).Value;

        var poses = new List<(Clip, float)>();
        if (motion is not null) poses.Add((Find(MotionsOf(whole) ?? throw new FormatException($"{model} has no motions."), motion), time));
        if (expression is not null) poses.Add((Find(Faces, expression), 0));
        return photo.Take(sitter, sitter.Pose(poses), width, height);

        Clip Find(string set, string name) => ClipSet.Parse(products.ReadContent(set + ".motions") ?? throw new FormatException($"There are no motions \"{set}\"."), null)[name]
            ?? throw new FormatException($"{set} has no \"{name}\".");
    }

    static string? MotionsOf(TemplateNode model) =>
        model.Components.Find(static c => c.Type.Equals(nameof(ClipPlayer), StringComparison.OrdinalIgnoreCase))?.Settings.Find(static s => s.Key == "clips").Value;
}
