/*
 * Gives an image its sprite and the matching material in one call. The icon methods ask the shared
 * atlas manager for both with the same id and hand them to Set, so UIManager.Initialize has to run
 * first. SetMasked takes a picture and a separate mask instead, and writes the mask into the
 * image's own material.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Shows icons in images, each with what its atlas is drawn with.</summary>
public static class IconImages
{
    static UIAtlasManager Atlases => UIManager.AtlasManager;

    public static void Set(this Image image, Sprite? sprite, Material? material)
    {
        image.Sprite = sprite;
        image.Material = material;
    }

    public static void SetItem(this Image image, int item_id) => image.Set(Atlases.GetItemIcon(item_id), Atlases.GetItemIconMaterial(item_id));
    public static void SetFurniture(this Image image, int layout_obj_id, int color_num) => image.Set(Atlases.GetFurnitureIcon(layout_obj_id, color_num), Atlases.GetFurnitureIconMaterial(layout_obj_id));
    public static void SetCardParts(this Image image, int card_id, int parts_id) => image.Set(Atlases.GetCardParts(card_id, parts_id), Atlases.GetCardPartsMaterials(card_id, parts_id));
    public static void SetCharacter(this Image image, int character_id) => image.Set(Atlases.GetCharacterIcon(character_id), Atlases.GetCharacterIconMaterial());
    public static void SetEtc(this Image image, CUiEtcAtlasData.ICON_ETC icon) => image.Set(Atlases.GetSpriteFromEtcAtlas(icon), Atlases.GetEtcIconMaterial());

    /// <summary>A picture whose opacity may lie in a texture of its own. Without a picture there is nothing to see.</summary>
    public static void SetMasked(this Image image, Sprite? picture, Texture? mask)
    {
        image.Enabled = picture is not null;
        image.Sprite = picture;
        image.OwnMaterial.SetTexture("_MaskTex", mask);
    }

    /// <inheritdoc cref="SetMasked(Image, Sprite?, Texture?)"/>
    public static void SetMasked(this RawImage image, Sprite? picture, Texture? mask)
    {
        image.Enabled = picture is not null;
        image.OwnMaterial.SetTexture("_MaskTex", mask);
        // By now the mask is replaced, but the disabled image keeps the texture and part of its
        // former picture.
        if (picture is null) return;
        image.Texture = picture.Texture;
        var whole = new Vector2(picture.Texture.Width, picture.Texture.Height);
        // Turns pixels counted from the top into fractions counted from the bottom: in a texture
        // 100 high, Y 10 and height 30 give 1 - 40 / 100 = 0.6, so the part reaches from 0.6 to
        // 0.9.
        image.Part = new(picture.X / whole.X, 1 - (picture.Y + picture.Height) / whole.Y, picture.Width / whole.X, picture.Height / whole.Y);
    }
}
