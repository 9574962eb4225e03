namespace Mossbell.Game;

/// <summary>The kinds of things that the picture book collects.</summary>
public abstract class CPictureBookData : Table<CPictureBookData.SPictureBookData>
{
    public enum PICTURE_BOOK { ITEM, MONSTER, RECIPE, FURNITURE, EGG, HOME, SPIRIT, MAX }

    public struct SPictureBookData
    {
        public PICTURE_BOOK mPICTURE_BOOK;
        public string mPictureBookIconName;
        public int mNameId;
    }
}

public abstract class CPictureBookNameText : Table<CPictureBookNameText.SPictureBookNameText>
{
    public struct SPictureBookNameText
    {
        public int mPICTURE_BOOK_NAME;
        public string mName;
    }
}
