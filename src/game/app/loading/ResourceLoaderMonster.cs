/*
 * Queues a monster's model, actions and AI text, and hands them out again once they have loaded.
 * The monster's row names the AI path and a model row, which in turn names the model's path and
 * the first action row. Taking repeats the same lookups, so it finds what LoadMonsterResources
 * queued.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

public static partial class ResourceLoader
{
    /// <summary>Finds the model, the actions and the mind of a monster.</summary>
    public static class ResourceLoaderMonster
    {
        public static void LoadMonsterResources(int monster_id)
        {
            Load(GetMonsterModelPath(monster_id));
            foreach (var action in GetMonsterActionPathAll(monster_id)) ActionManager.Load(action);
            Load(CMonsterData.GetData(monster_id).mAIPath);
        }

        static CCommonModelResourceData.SCommonModelResourceData ModelOf(int monster_id) =>
            CCommonModelResourceData.GetData(CMonsterData.GetData(monster_id).mModelResourceId);

        public static string? GetMonsterModelPath(int monster_id) => ModelOf(monster_id).mResourcePath;
        public static Template? GetMonsterModel(int monster_id) => GetDataAsSceneObject(GetMonsterModelPath(monster_id));
        public static TextResource? GetMonsterAI(int monster_id) => GetDataAsTextResource(CMonsterData.GetData(monster_id).mAIPath);

        public static string? GetMonsterActionPathByEnum(int monster_id, int action_enum) =>
            CMonsterActionTimeData.GetData(ModelOf(monster_id).mMonsterActionIndex + action_enum).mResourcePath;

        /// <summary>
        /// Unlike a character's, these actions don't depend on the scene; a position in the list is
        /// the action's number.
        /// </summary>
        public static List<string?> GetMonsterActionPathAll(int monster_id) =>
            [.. Enumerable.Range(0, CMonsterActionEnum.Length).Select(action => GetMonsterActionPathByEnum(monster_id, action))];

        public static List<ActionTimeData?> GetMonsterActionAll(int monster_id) => GetMonsterActionPathAll(monster_id).ConvertAll(ActionManager.GetData);

        public static string? GetMonsterMotionPath(int motion_id) => CMonsterMotionResourceData.GetData(motion_id).mResourcePath;

        /// <summary>
        /// Model 12 and sub 3 give 12003; pairs stay distinct while sub_id is within 0 to 999.
        /// </summary>
        public static int GetMonsterId(int model_id, int sub_id) => model_id * 1000 + sub_id;
    }
}
