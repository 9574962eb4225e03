using Mossbell.Engine;
using Mossbell.Sounds;

namespace Mossbell.Builder;

/// <summary>Plays a tune, see <see cref="TuneText"/>.</summary>
public sealed class TuneMaker : Maker
{
    public override string Ending => ".tune";
    public override string Version => typeof(Band).Assembly.ManifestModule.ModuleVersionId.ToString();

    public override void Make(Source source, Products products) =>
        products.Write(source.Name + ".sound", SoundFile.Write(Band.Play(TuneText.Read(source.Text, source.Path), source.Name)));
}

/// <summary>Makes the sound effects of a sheet, see <see cref="EffectText"/>: each lies beside the sheet under its own name.</summary>
public sealed class EffectMaker : Maker
{
    public override string Ending => ".sounds";
    public override string Version => typeof(Band).Assembly.ManifestModule.ModuleVersionId.ToString();

    public override void Make(Source source, Products products)
    {
        var sheet = products.Assemble(source);
        foreach (var effect in sheet.Children)
        {
            string path = $"{Path.GetDirectoryName(source.Path)}/{effect.Name}".Replace('\\', '/');
            products.Write(path + ".sound", SoundFile.Write(Band.Play(EffectText.Read(effect, sheet), path)));
        }
    }
}
