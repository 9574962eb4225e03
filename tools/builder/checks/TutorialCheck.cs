/*
 * Groups the page rows by tutorial and checks each group in the order of its rows. Pages compares
 * a page's number with its position, then tests what its type of window needs.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CTutorialData.TUTORIAL_TYPE;
using static Mossbell.Game.CTutorialEnum.TUTORIAL_PAGE_TYPE;

namespace Mossbell.Builder;

/// <summary>The pages of a tutorial are counted from 0, and each has what its window shows.</summary>
public sealed class TutorialCheck : Check
{
    /// <summary>They come up in the middle of a conversation, which has the only talk window.</summary>
    static readonly CTutorialData.TUTORIAL_TYPE[] duringTalks = [TUTORIAL_VILLAGER_PRESENT_01, TUTORIAL_VILLAGER_SETTLE_01];

    /// <summary>
    /// GroupBy keeps the order of the rows, so the pages must be written in ascending order, though
    /// other tutorials may stand between them.
    /// </summary>
    public override IEnumerable<TextMistake> Find(Tables tables) =>
        from tutorial in tables.Rows<CTutorialData.STutorialData>().GroupBy(static p => p.Value.mTUTORIAL_TYPE)
        from mistake in Pages([.. tutorial]) select mistake;

    static IEnumerable<TextMistake> Pages(List<Row<CTutorialData.STutorialData>> pages)
    {
        for (int i = 0; i < pages.Count; i++)
        {
            var page = pages[i].Value;
            // With pages 0, 2 and 3, position 1 holds 2 and position 2 holds 3, so one gap is
            // reported for both rows.
            if (page.mNum != i) yield return pages[i].Mistake($"The page {i} of {page.mTUTORIAL_TYPE} is missing.");
            if (page is { mTutorialPageType: TUTO_PAGE_MES_WINDOW, mTutorialPageCharacter: < 0 }) yield return pages[i].Mistake("Somebody must say it.");
            if (page is { mTutorialPageType: TUTO_PAGE_IMG_A or TUTO_PAGE_TXT_A, mTutorialPageTitle: < 0 }) yield return pages[i].Mistake("The page needs a title.");
            // Both languages need a picture, so one null path is enough for a mistake.
            if (page is { mTutorialPageType: TUTO_PAGE_IMG_A } and ({ mImagePath: null } or { mImagePathEn: null })) yield return pages[i].Mistake("The page needs a picture.");
            // The reverse of the test above: a single path that isn't null is already too much.
            if (page is { mTutorialPageType: TUTO_PAGE_TXT_A } and not { mImagePath: null, mImagePathEn: null }) yield return pages[i].Mistake("A page of text has no picture.");
            if (page.mTutorialPageType == TUTO_PAGE_MES_WINDOW && duringTalks.Contains(page.mTUTORIAL_TYPE)) yield return pages[i].Mistake("Somebody is talking already: it needs a dialog.");
        }
    }
}
