/*
 * Tests both texts of a link row on their own, so one row can give two mistakes; null passes,
 * while a relative address or another scheme is reported.
 */
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>Links are opened outside the game as they stand.</summary>
public sealed class LinkCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) =>
        from link in tables.Rows<CLinkUrl.SLinkUrl>()
        from address in new[] { link.Value.mText, link.Value.mTextEn }
        where address is not null && !(Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps)
        select link.Mistake($"{address} is no https address.");
}
