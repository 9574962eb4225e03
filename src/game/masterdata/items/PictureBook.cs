/*
 * Describes the sections of the picture book: a row joins a kind to its icon and, through mNameId,
 * to its name in the text table.
 */
namespace Mossbell.Game;

/// <summary>The kinds of things that the picture book collects.</summary>
[Folder("PictureBook")]
public abstract class CPictureBookData : Table<CPictureBookData.SPictureBookData>
{
    public static TableRows<int, SPictureBookData>? mPictureBookDataStructDic => Rows;

    /// <summary>
    /// MAX, 7, is the number of kinds. The rows' keys are ints, so a kind has to be cast before it
    /// can look one up.
    /// </summary>
    public enum PICTURE_BOOK { ITEM, MONSTER, RECIPE, FURNITURE, EGG, HOME, SPIRIT, MAX }

    public struct SPictureBookData
    {
        public PICTURE_BOOK mPICTURE_BOOK;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mPictureBookIconName;
        [KeyOf<CPictureBookNameText>, Needed] public int mNameId;
    }
}

[Folder("Text")]
public abstract class CPictureBookNameText : Table<CPictureBookNameText.SPictureBookNameText>
{
    public static TableRows<int, SPictureBookNameText>? mPictureBookNameTextStructDic => Rows;

    public struct SPictureBookNameText
    {
        public int mPICTURE_BOOK_NAME;
        public string mName;
    }
}
