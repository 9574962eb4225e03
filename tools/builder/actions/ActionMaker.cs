using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>
/// Writes action files from a sheet, one for each line. "Actions/Folk/WALK" is what this sheet, Actions/Folk, says of WALK:
/// <code>
/// Folk motions=Motions/Folk
///   WALK clip=walk | 0.2 play=Step | 0.55 play=Step
///   PUNCH clip=hit | 0.13 play=Swift | 0.3 hit show=Hit/Stars play=Whack shake=0.05
/// </code>
/// An action is as long as its clip and loops if that does, unless it says "length", "loop" or "once". Then come its
/// moments, each with its time and what happens, see <see cref="ActionMoment"/>. "cancel" is the time from which on it
/// may be interrupted. A sheet whose own name begins small is a piece for others, as with models.
/// </summary>
public sealed class ActionMaker : Maker
{
    public override string Ending => ".actions";
    public override int Stage => 2;
    public override string Version => base.Version + typeof(GameMain).Assembly.ManifestModule.ModuleVersionId + typeof(Clip).Assembly.ManifestModule.ModuleVersionId;

    public override void Make(Source source, Products products)
    {
        if (char.IsLower(Path.GetFileName(source.Path)[0])) return;
        var sheet = products.Assemble(source);
        var names = new ActionNames(products);
        foreach (var line in sheet.Children) products.Write($"{source.Name}/{line.Name}.bytes", ActionDataSaveManager.Write(Read(line, sheet, names)));
    }

    static ActionTimeData Read(TemplateNode line, TemplateNode sheet, ActionNames names)
    {
        var words = new Settings(line.Settings, line.File, line.Row);
        string motions = words.Text("motions") ?? sheet.Value("motions") ?? throw Mistake("motions= is missing: the set of the clips.");
        string clip = words.Text("clip") ?? throw Mistake("clip= is missing.");
        var (id, type, motion) = names.Motion($"{motions}/{clip}", Mistake);
        var action = new ActionTimeData
        {
            name = line.Name, type = type, actionLength = words.Number("length", motion.Length), cancellationTime = words.Number("cancel", 0),
            isLoop = words.Flag("loop", !words.Flag("once", motion.Wrap != WrapMode.Loop)),
        };
        words.End();
        action.animationLength = motion.Length;
        action.animationDataAdd();
        (action.animationData[0].id, action.animationData[0].isLoop) = (id, action.isLoop);
        foreach (var moment in line.Components) new ActionMoment(moment, action, motions, names).Write();
        if (action.actionLength <= 0) throw Mistake("It needs a length, or would never end.");
        return action;

        TextMistake Mistake(string message) => new($"{line.Name}: {message}", line.File, line.Row);
    }
}
