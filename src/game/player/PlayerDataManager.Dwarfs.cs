using static Mossbell.Game.PlayerDwarfParameter;

namespace Mossbell.Game;

/// <summary>The carpenter's ten hands: those who aren't there yet, who wait for work, and who are at it.</summary>
public sealed partial class PlayerDataManager
{
    const int FirstDwarfCharacter = 1001;

    public PlayerDwarfParameter[] GetDwarfParam() => mPlayerData.mDwarfParam;
    public int GetDwarfNum() => mPlayerData.mDwarfParam.Count(static dwarf => dwarf.mDwarfState != DWARF_STATE.EMPTY);
    public int GetCanUseDwarf() => mPlayerData.mDwarfParam.Count(static dwarf => dwarf.mDwarfState == DWARF_STATE.WAIT);

    /// <summary>Gives the empty places their characters.</summary>
    public void AddDictionaryDwarf()
    {
        for (int i = 0; i < mPlayerData.mDwarfParam.Length; i++)
            if (mPlayerData.mDwarfParam[i].mDwarfState == DWARF_STATE.EMPTY) mPlayerData.mDwarfParam[i].mCharacterId = FirstDwarfCharacter + i;
    }

    /// <summary>As many come as the carpenter's house has levels.</summary>
    public void CheckEmptyDwarf(int carpenter_building_level)
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan(0, Math.Clamp(carpenter_building_level, 0, mPlayerData.mDwarfParam.Length)))
            if (dwarf.mDwarfState == DWARF_STATE.EMPTY) dwarf.mDwarfState = DWARF_STATE.WAIT;
    }

    /// <summary>They set off when the works have been shown, see <see cref="EndDawrfEventWait"/>.</summary>
    public void WorkDictionaryDwarf(int anchor_id, int num)
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan())
            if (dwarf.mDwarfState == DWARF_STATE.WAIT && num-- > 0) (dwarf.mDwarfState, dwarf.mAnchorId) = (DWARF_STATE.EVENT_WAIT, anchor_id);
    }

    public void EndDawrfEventWait()
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan())
            if (dwarf.mDwarfState == DWARF_STATE.EVENT_WAIT) dwarf.mDwarfState = DWARF_STATE.WORK;
    }

    public void EndDictionaryDwarf(int anchor_id)
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan())
            if (dwarf.mDwarfState == DWARF_STATE.WORK && dwarf.mAnchorId == anchor_id) (dwarf.mDwarfState, dwarf.mAnchorId) = (DWARF_STATE.WAIT, -1);
    }
}
