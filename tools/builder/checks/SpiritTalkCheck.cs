/*
 * Matches each talk with the message file that its path names, then checks that every speaker's
 * index lies within the number of spirits taking part.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CSpiritTalkData;
using static Mossbell.Game.CSpiritTalkText;

namespace Mossbell.Builder;

public sealed class SpiritTalkCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        // Empty files must go first, because the key is taken from the first row. It is the path
        // without its extension, the form in which mTextPath names it.
        var files = tables.FilesOf<SSpiritTalkText>().Where(static f => f.Count > 0).ToDictionary(static f => Path.ChangeExtension(f[0].File, null));
        foreach (var talk in tables.Rows<SSpiritTalkData>())
        {
            int speakers = talk.Value.SpiritIds.Length;
            if (speakers == 0) yield return talk.Mistake("Nobody takes part.");
            if (!files.TryGetValue(talk.Value.mTextPath, out var messages))
                yield return talk.Mistake($"There are no messages in {talk.Value.mTextPath}.");
            else foreach (var message in messages)
                if (message.Value.mSpiritIndex < 1 || message.Value.mSpiritIndex > speakers)
                    yield return message.Mistake($"The speaker must be one of 1 to {speakers}.");
        }
    }
}
