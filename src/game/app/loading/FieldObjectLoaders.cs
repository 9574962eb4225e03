/*
 * Finds, requests and hands out the models, actions and layouts of a board through the data
 * tables. In each nested class the path methods turn an id into a resource path, the Load methods
 * request that path, and the Get methods read what has arrived, so loading has to come first.
 * Actions go through ActionManager and mana points through EffectResourceManager; the rest uses
 * ResourceLoader's own Load. The id methods pack several numbers into one table key by giving each
 * its own decimal digits.
 */
using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Game;

// What stands on a board. Each kind is found the same way: a row names a model, and that the first row of its actions.
public static partial class ResourceLoader
{
    public static class ResourceLoaderTree
    {
        public static void LoadTreeResources(int tree_id)
        {
            Load(GetTreeModelPath(tree_id));
            foreach (var action in GetTreeActionPathAll(tree_id)) ActionManager.Load(action);
        }

        /// <summary>
        /// Two lookups: the tree's row gives the id of a model, whose row holds both the model's
        /// path and the start of its actions.
        /// </summary>
        static CCommonModelResourceData.SCommonModelResourceData ModelOf(int tree_id) =>
            CCommonModelResourceData.GetData(CFieldTreeData.GetData(tree_id).mModelResourceId);

        public static string? GetTreeModelPath(int tree_id) => ModelOf(tree_id).mResourcePath;
        public static Template? GetTreeModel(int tree_id) => GetDataAsSceneObject(GetTreeModelPath(tree_id));

        /// <summary>
        /// The actions of a model lie in consecutive rows, in the order of the enum: with a first
        /// row of 40, action 2 is row 42.
        /// </summary>
        public static string? GetTreeActionPathByEnum(int tree_id, int action_enum) =>
            CFieldTreeActionTimeData.GetData(ModelOf(tree_id).mFieldTreeActionIndex + action_enum).mResourcePath;

        public static List<string?> GetTreeActionPathAll(int tree_id) =>
            [.. Enumerable.Range(0, CFieldTreeActionEnum.Length).Select(action => GetTreeActionPathByEnum(tree_id, action))];

        /// <summary>
        /// Keeps the length and order of the path list, so an action's number is also its place
        /// here; an entry may be null.
        /// </summary>
        public static List<ActionTimeData?> GetTreeActionAll(int tree_id) => GetTreeActionPathAll(tree_id).ConvertAll(ActionManager.GetData);

        public static string? GetTreeMotionPath(int motion_id) => CFieldTreeMotionResourceData.GetData(motion_id).mResourcePath;

        /// <summary>
        /// Model 12 with sub 3 gives 12003. The sub id has to stay within 0 to 999, or it runs into
        /// the model's digits.
        /// </summary>
        public static int GetTreeId(int model_id, int sub_id) => model_id * 1000 + sub_id;
    }

    /// <summary>Treasure boxes, which move as characters do, and mana points.</summary>
    public static class ResourceLoaderTreasure
    {
        public static void LoadTreasureBoxResources(int treasure_box_id)
        {
            Load(GetTreasureBoxModelPath(treasure_box_id));
            foreach (var action in GetTreasureBoxActionPathAll(treasure_box_id)) ActionManager.Load(action);
        }

        static CCommonModelResourceData.SCommonModelResourceData ModelOf(int treasure_box_id) =>
            CCommonModelResourceData.GetData(CFieldTreasureBoxData.GetData(treasure_box_id).mResourceId);

        public static string? GetTreasureBoxModelPath(int treasure_box_id) => ModelOf(treasure_box_id).mResourcePath;
        public static Template? GetTreasureBoxModel(int treasure_box_id) => GetDataAsSceneObject(GetTreasureBoxModelPath(treasure_box_id));

        public static List<string?> GetTreasureBoxActionPathAll(int treasure_box_id)
        {
            // Boxes take their actions from the characters' table, so the start comes from
            // mCharacterActionIndex and the count from CCharacterActionEnum, not from the fields
            // the trees use.
            int first = ModelOf(treasure_box_id).mCharacterActionIndex;
            return [.. Enumerable.Range(first, CCharacterActionEnum.Length).Select(static action => CCharacterActionTimeData.GetData(action).mResourcePath1)];
        }

        public static List<ActionTimeData?> GetTreasureBoxActionAll(int treasure_box_id) => GetTreasureBoxActionPathAll(treasure_box_id).ConvertAll(ActionManager.GetData);

        /// <summary>
        /// Requested as an effect, so EffectResourceManager remembers it and it is let go together
        /// with the effects.
        /// </summary>
        public static void LoadManaPointResources(int mana_point_id) => EffectResourceManager.Load(GetManaPointModelPath(mana_point_id));
        /// <summary>
        /// The model is the point's looping effect: the row of the mana point gives an effect id,
        /// and that row the path.
        /// </summary>
        public static string? GetManaPointModelPath(int mana_point_id) => CEffectResourceData.GetData(CFieldManaPointData.GetData(mana_point_id).mLoopEffectId).mResourcePath;
        public static Template? GetManaPointModel(int mana_point_id) => GetDataAsSceneObject(GetManaPointModelPath(mana_point_id));
    }

    public static class ResourceLoaderGround
    {
        public static void LoadGroundResources(int ground_id) => Load(GetGroundFieldModelPath(ground_id));
        public static string? GetGroundFieldModelPath(int ground_id) => CFieldBgResourceData.GetData(ground_id).mResourcePath;
        public static Template? GetGroundFieldModel(int ground_id) => GetDataAsSceneObject(GetGroundFieldModelPath(ground_id));
        public static void ReleaseGroundResource(int ground_id) => Release(GetGroundFieldModelPath(ground_id));

        /// <summary>
        /// Model 5 with event 7 gives 5007; the event id has three digits to itself.
        /// </summary>
        public static int GetGroundId(int model_id, int event_id) => model_id * 1000 + event_id;
    }

    /// <summary>Each obstacle has a second model, which it changes to.</summary>
    public static class ResourceLoaderObstacle
    {
        public static void LoadObstacleResources(int obstacle_id, bool is_special) => Load(GetObstacleModelPath(obstacle_id, is_special));
        public static Template? GetObstacleModel(int obstacle_id, bool is_special) => GetDataAsSceneObject(GetObstacleModelPath(obstacle_id, is_special));
        /// <summary>
        /// Takes the same flag as the load did, because the two models have separate paths and
        /// letting go of one leaves the other.
        /// </summary>
        public static void ReleaseObstacleResources(int obstacle_id, bool is_special) => Release(GetObstacleModelPath(obstacle_id, is_special));

        public static string? GetObstacleModelPath(int obstacle_id, bool is_special)
        {
            var obstacle = CFieldObstacleResourceData.GetData(obstacle_id);
            return is_special ? obstacle.mResourcePath_Change : obstacle.mResourcePath;
        }

        /// <summary>
        /// Ground 3, obstacle 12 and season 1 give 300000 + 1200 + 1 = 301201. The season has two
        /// digits and the obstacle three, so 100 seasons or 1000 obstacles would collide with the
        /// next number.
        /// </summary>
        public static int GetObstacleId(int ground_id, int obstacle_id, int season_id) => ground_id * 100000 + obstacle_id * 100 + season_id;
    }

    /// <summary>The boards themselves.</summary>
    public static class ResourceLoaderStage
    {
        public static void LoadFieldStageData(int stage_layout_id)
        {
            // For an unknown id PathOf has already logged the error, and nothing is requested.
            if (PathOf(stage_layout_id) is { } path) Load(path);
        }

        /// <summary>An empty floor when there is none of that number, or none that can be read.</summary>
        public static StageMapData GetFieldStageData(int stage_layout_id)
        {
            // Doesn't wait for the layout: if LoadFieldStageData hasn't brought the text in yet,
            // the caller gets the default value.
            if (PathOf(stage_layout_id) is not { } path || GetDataAsTextResource(path) is not { } layout) return default;
            // Only malformed JSON is caught and turned into the default value, with the path in
            // the log; other exceptions reach the caller.
            try { return RecordJson.Read<StageMapData>(layout.Text); }
            catch (JsonException e)
            {
                SystemLog.OutputLogError($"{path}: {e.Message}");
                return default;
            }
        }

        static string? PathOf(int stage_layout_id)
        {
            // A table that is still null is treated like an unknown id. The comparison with true
            // is needed because the conditional call gives a nullable bool.
            if (CFieldStageLayoutData.mFieldStageLayoutDataStructDic?.TryGetValue(stage_layout_id, out var layout) == true) return layout.mPath;
            SystemLog.OutputLogError("ステージ配置 ID の指定が不正です.");
            return null;
        }

        /// <summary>
        /// Land 2, field 15, difficulty 3 and floor 7 give 200000 + 15000 + 300 + 7 = 215307. Floor
        /// and field have two digits each and difficulty one, so a difficulty of 10 would read as
        /// the next field.
        /// </summary>
        public static int GetStageLayoutId(int land_id, int field_id, int difficulty, int floor_id) =>
            land_id * 100000 + field_id * 1000 + difficulty * 100 + floor_id;
    }
}
