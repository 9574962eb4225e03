/*
 * Parses each source only so that a mistake in it stops the copy, then writes its text unchanged
 * under the same path.
 */
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>Copies motions once they have proved readable.</summary>
public sealed class MotionMaker : Maker
{
    public override string Ending => ".motions";
    public override string Version => typeof(ClipSet).Assembly.ManifestModule.ModuleVersionId.ToString();

    public override void Make(Source source, Products products)
    {
        _ = ClipSet.Parse(source.Text, null);
        products.Write(source.Path, source.Text);
    }
}
