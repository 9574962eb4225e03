/*
 * Queues picture files by the paths in the data tables and turns what has loaded into sprites and
 * textures. Each Load method and its Get counterpart read the same path from the same row, so the
 * two must change together. Character pictures may arrive as a sheet or as a bare texture, and
 * GetPicture accepts both. Spirit and element pictures are queued as atlases and fetched as
 * sprites directly. An empty path queues nothing.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Pictures of characters, spirits, elements and eggs: queue one with Load, and take it with Get once it has loaded. A
/// picture may keep its opacity in a texture of its own.
/// </summary>
public static partial class UIManager
{
    public static void LoadSpriteCharacterImage(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        LoadPicture(character.mImageTexturePath);
        // A character without a separate opacity texture has an empty path here; nothing is
        // queued, and the matching Get returns null.
        LoadPicture(character.mImageTextureAlphaPath);
    }

    public static Sprite? GetSpriteCharacterImage(int character_id) => GetPicture(CCharacterData.GetData(character_id).mImageTexturePath);
    public static Texture? GetTextureAlphaCharacterImage(int character_id) => GetTexture(CCharacterData.GetData(character_id).mImageTextureAlphaPath);

    public static void LoadSpriteCharacterBodyImage(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        LoadPicture(character.mImageBodyTexturePath);
        LoadPicture(character.mImageBodyTextureAlphaPath);
    }

    public static Sprite? GetSpriteCharacterBodyImage(int character_id) => GetPicture(CCharacterData.GetData(character_id).mImageBodyTexturePath);
    public static Texture? GetTextureAlphaCharacterBodyImage(int character_id) => GetTexture(CCharacterData.GetData(character_id).mImageBodyTextureAlphaPath);

    public static void LoadSpriteSpiritImage(int spirit_id)
    {
        var resource = SpiritResource(spirit_id);
        // Queued as an atlas, to go with GetDataAsSprite in the Get method; the opacity picture
        // below is queued as a plain one and read through GetTexture.
        LoadPicture(resource.mImageTexturePath, true);
        LoadPicture(resource.mImageTextureAlphaPath);
    }

    public static Sprite? GetSpriteSpiritImage(int spirit_id) => ResourceLoader.GetDataAsSprite(SpiritResource(spirit_id).mImageTexturePath);
    public static Texture? GetTextureAlphaSpiritImage(int spirit_id) => GetTexture(SpiritResource(spirit_id).mImageTextureAlphaPath);

    static CSpiritResourceData.SSpiritResourceData SpiritResource(int spirit_id) => CSpiritResourceData.GetData(CSpiritData.GetData(spirit_id).mSpiritResourceId);

    /// <summary>
    /// The background depends on the main element only, so spirits of one element share the same
    /// picture.
    /// </summary>
    public static void LoadSpriteSpiritImageBG(int spirit_id) => LoadSpriteElementImageBG(CSpiritData.GetData(spirit_id).mElementMain);
    public static Sprite? GetSpriteSpiritImageBG(int spirit_id) => GetSpriteElementImageBG(CSpiritData.GetData(spirit_id).mElementMain);
    public static void LoadSpriteElementImageBG(CElementData.ELEMENT element) => LoadPicture(CElementData.GetData(element).mBgImagePath, true);
    public static Sprite? GetSpriteElementImageBG(CElementData.ELEMENT element) => ResourceLoader.GetDataAsSprite(CElementData.GetData(element).mBgImagePath);

    /// <summary>A land may have no egg.</summary>
    public static void LoadSpriteEggImage(int land_id)
    {
        int id = CWorldLandData.GetData(land_id).mLandResourceId;
        // Return before the lookup below, since -1 names no resource row.
        if (id == -1) return;
        var resource = CWorldLandResourceData.GetData(id);
        LoadPicture(resource.mEggTexturePath);
        LoadPicture(resource.mEggMaskTexturePath);
    }

    static void LoadPicture(string? path, bool is_atlas = false)
    {
        if (!string.IsNullOrEmpty(path)) ResourceLoader.Load(path, DefineResource.RESOURCE_CATEGORY.TEMP, is_atlas);
    }

    /// <summary>
    /// A sheet gives its first sprite. A bare texture is wrapped in a sprite that covers all of it,
    /// so 512 by 256 gives the rectangle 0, 0, 512, 256. That wrapper is new at each call, so keep
    /// the result instead of comparing two. Anything else, including a picture that isn't there,
    /// gives null.
    /// </summary>
    internal static Sprite? GetPicture(string? path) => GetLoaded(path) switch
    {
        SpriteSheet { Sprites: [var picture, ..] } => picture,
        Texture texture => new Sprite(texture.Name, texture, 0, 0, texture.Width, texture.Height, Vector4.Zero, 1),
        _ => null,
    };

    /// <summary>
    /// For a sheet this is the texture of the whole sheet, not the part that its first sprite
    /// shows.
    /// </summary>
    internal static Texture? GetTexture(string? path) => GetLoaded(path) switch
    {
        SpriteSheet sheet => sheet.Texture,
        Texture texture => texture,
        _ => null,
    };

    static object? GetLoaded(string? path) => string.IsNullOrEmpty(path) ? null : ResourceLoader.GetData(path);
}
