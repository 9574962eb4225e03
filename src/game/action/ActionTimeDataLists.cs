/*
 * Edits the lists of an action while keeping the separate count fields in step with them. The
 * public methods differ only in the list and count they hand to three generic helpers: Add and
 * Remove change both, Replace leaves the length alone. Code that changes a list directly must also
 * change its count, because the counts are fields of their own that are stored in action files.
 */
namespace Mossbell.Game;

// Each list changes together with its count.
public sealed partial class ActionTimeData
{
    public void animationDataAdd() => Add(animationData, ref animationDataCnt, new() { use = true });
    public void effectDataAdd() => Add(effectFileData, ref effectFileDataCnt, new() { use = true });
    public void seDataAdd() => Add(seFileData, ref seFileDataCnt, new() { use = true });
    /// <summary>
    /// These flags are off in a plain new ActionCollisionData, so a hit added here is in use, makes
    /// the target flinch and shows its condition from the start.
    /// </summary>
    public void collisionDataAdd() => Add(collisionData, ref collisionDataCnt, new() { use = true, isDamageMotion = true, isAddStatus = true });
    public void addStatusDataAdd() => Add(addStatusData, ref addStatusDataCnt, new() { use = true });
    public void cameraDataAdd() => Add(cameraData, ref cameraDataCnt, new() { use = true });
    public void timeControllDataAdd() => Add(timeControllData, ref timeControllDataCnt, new() { use = true });
    /// <summary>
    /// The entry's constructor has already set both effect numbers to -1, and its sound number
    /// starts at -1 too.
    /// </summary>
    public void uniqueEffectDataAdd() => Add(uniqueEffectData, ref uniqueEffectDataCnt, new() { use = true });

    public void animationDataRemove(int index) => Remove(animationData, ref animationDataCnt, index);
    public void effectDataRemove(int index) => Remove(effectFileData, ref effectFileDataCnt, index);
    public void seDataRemove(int index) => Remove(seFileData, ref seFileDataCnt, index);
    public void collisionDataRemove(int index) => Remove(collisionData, ref collisionDataCnt, index);
    public void addStatusDataRemove(int index) => Remove(addStatusData, ref addStatusDataCnt, index);
    public void cameraDataRemove(int index) => Remove(cameraData, ref cameraDataCnt, index);
    public void timeControllDataRemove(int index) => Remove(timeControllData, ref timeControllDataCnt, index);
    public void uniqueEffectDataRemove(int index) => Remove(uniqueEffectData, ref uniqueEffectDataCnt, index);

    // These keep the entry itself, and do nothing past the end of the list.
    public void setAnimationData(int index, ActionFileDataLight data) => Replace(animationData, index, data);
    public void setEffectData(int index, ActionFileData data) => Replace(effectFileData, index, data);
    public void setSeData(int index, ActionFileDataLight data) => Replace(seFileData, index, data);
    public void setCollisionData(int index, ActionCollisionData data) => Replace(collisionData, index, data);
    public void setAddStatusData(int index, ActionAddStatusData data) => Replace(addStatusData, index, data);
    public void setCameraData(int index, ActionCameraShakeData data) => Replace(cameraData, index, data);
    public void setActionTimeControllData(int index, ActionTimeControllData data) => Replace(timeControllData, index, data);
    public void setUniqueEffectData(int index, ActionUniqueEffectData data) => Replace(uniqueEffectData, index, data);

    /// <summary>
    /// The count comes by ref because a short is passed by value; otherwise only a copy would grow.
    /// </summary>
    static void Add<T>(List<T> entries, ref short count, T entry) { entries.Add(entry); count++; }
    /// <summary>
    /// RemoveAt throws for an index outside the list before the count is touched, so the two still
    /// agree. Later entries move down by one: after removing 1, the former 2 is at 1.
    /// </summary>
    static void Remove<T>(List<T> entries, ref short count, int index) { entries.RemoveAt(index); count--; }
    /// <summary>
    /// Only the upper end is checked here; a negative index throws.
    /// </summary>
    static void Replace<T>(List<T> entries, int index, T entry) { if (index < entries.Count) entries[index] = entry; }
}
