using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>Of the words that begin a tag, the one with the lowest number counts.</summary>
public sealed class MessageTagCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        var tags = tables.Rows<CMessageTextTagEnum.SMessageTextTagEnum>();
        return from tag in tags from earlier in tags
               where earlier.Key < tag.Key && tag.Value.mSearchWord.StartsWith(earlier.Value.mSearchWord, StringComparison.Ordinal)
               select tag.Mistake($"{tag.Value.mSearchWord} would be taken for {earlier.Value.mSearchWord}.");
    }
}
