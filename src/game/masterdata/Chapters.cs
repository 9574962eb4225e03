namespace Mossbell.Game;

/// <summary>The chapter to which a row of a table belongs in each language; a disabled row doesn't exist for the player.</summary>
public static class CChapterEnum
{
    public enum CHAPTER_ID { CHAPTER_01, CHAPTER_02, CHAPTER_03, DISABLE, MAX }
}
