using System.Text.RegularExpressions;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>The first orders are put together with a step's targets, which stand for "[0]" and so on.</summary>
public sealed partial class OrderTextCheck : Check
{
    /// <summary>How many targets each of them is given.</summary>
    static readonly int[] targets = [1, 3, 1, 1, 3, 3, 0, 3, 1];

    public override IEnumerable<TextMistake> Find(Tables tables) =>
        from file in tables.Files where file.Table == typeof(CQuestOrderUIText)
        from row in file.Rows
        from Match place in Place.Matches(((CQuestOrderUIText.SQuestOrderUIText)row.Record).mQuestOrderUIText)
        let count = (int)row.Key < targets.Length ? targets[(int)row.Key] : 0
        where int.Parse(place.Groups[1].Value) >= count
        select new TextMistake($"Nothing stands for {place.Value} here.", file.File, row.Row);

    [GeneratedRegex(@"\[(\d+)\]")] private static partial Regex Place { get; }
}
