/*
 * Turns a character's number into what must be loaded for it and into a figure standing in the
 * scene. The character's row leads to a model row, which holds the model's path and the number of
 * its first action row. Queue with LoadCharacterResources, wait for ResourceLoader.IsEndAll, and
 * only then take the model or the actions. The current scene decides both which actions are queued
 * and how large a copy becomes, so the same call can answer differently after a change of scene.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCharacterActionTimeData;
using static Mossbell.Game.CMapCategoryData;
using static Mossbell.Game.DefineResource;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Game;

public static partial class ResourceLoader
{
    /// <summary>Finds the model and the actions of a character: its row names a model, and that the first row of its actions.</summary>
    public static class ResourceLoaderCharacter
    {
        /// <summary>
        /// Needs a scene that IsActionNecessaryForScene knows; in others only the model is queued,
        /// and an error is logged for each action.
        /// </summary>
        public static void LoadCharacterResources(int character_id, RESOURCE_CATEGORY category)
        {
            if (GetCharacterModelPath(character_id) is { Length: > 0 } model) Load(model, category);
            foreach (var action in GetCharacterActionPathByScene(character_id)) ActionManager.Load(action, category);
        }

        // ---- the model ----

        static CCommonModelResourceData.SCommonModelResourceData ModelOf(int character_id) =>
            CCommonModelResourceData.GetData(CCharacterData.GetData(character_id).mModelResourceId);

        public static string? GetCharacterModelPath(int character_id) => ModelOf(character_id).mResourcePath;
        public static Template? GetCharacterModel(int character_id) => GetDataAsSceneObject(GetCharacterModelPath(character_id));

        /// <summary>A copy as large as characters are in the current scene; null when the model isn't loaded.</summary>
        public static SceneObject? InstantiateCharacterModel(int character_id)
        {
            if (GetCharacterModel(character_id) is not { } template)
            {
                SystemLog.OutputLogError("生成しようとしたキャラクター ID の指定が不正です.");
                return null;
            }
            var model = template.Instantiate();
            // The table holds percent: 150 makes the copy half as large again. Multiplying keeps
            // the template's own scale, which stays untouched in scenes without a map.
            if (CurrentMap is { } map) model.Transform.LocalScale *= CMapCategoryData.GetData(map).mCharacterScale / 100f;
            return model;
        }

        static MAP_CATEGORY? CurrentMap => SceneStateManager.GetSceneLevel() switch
        {
            SCENE.WORLD => MAP_CATEGORY.MAP_WORLD,
            SCENE.MYHOME => MAP_CATEGORY.MAP_MYROOM,
            SCENE.VILLAGER => MAP_CATEGORY.MAP_HOUSE,
            SCENE.MYTOWN => MAP_CATEGORY.MAP_TOWN,
            SCENE.FIELD => MAP_CATEGORY.MAP_FIELD,
            SCENE.SANCTUARY => CurrentDistrict,
            _ => null,
        };

        /// <summary>
        /// The sanctuary is several maps, so the player's destination picks one. Without player
        /// data, or with another destination, an error is logged and the copy keeps its template's
        /// size.
        /// </summary>
        static MAP_CATEGORY? CurrentDistrict
        {
            get
            {
                switch (PlayerManager.GetPlayerDataManager()?.GetMoveSanctuary())
                {
                    case DefineSanctuary.SANCTUARY_DISTRICT.HOKORA: return MAP_CATEGORY.MAP_HOKORA;
                    case DefineSanctuary.SANCTUARY_DISTRICT.FARM: return MAP_CATEGORY.MAP_FARM;
                    case DefineSanctuary.SANCTUARY_DISTRICT.MINE: return MAP_CATEGORY.MAP_MINE;
                }
                SystemLog.OutputLogError("聖域の目的地設定が不正です.");
                return null;
            }
        }

        /// <summary>Lets touches hit the character.</summary>
        public static void SetCharacterCollider(SceneObject model, int character_id)
        {
            var character = CCharacterData.GetData(character_id);
            // The capsule is placed by its middle, so half the height lifts it to rise from the
            // model's origin: height 2 puts the centre at y 1.
            model.Add(new CapsuleCollider
            {
                Height = character.mCharacterHeight,
                Centre = new(0, character.mCharacterHeight / 2, 0),
                Radius = character.mCharacterDiameter / 2,
            });
        }

        // ---- actions ----

        static bool IsHero(int character_id) => character_id == CCharacterDefine.GetData(CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;

        /// <summary>
        /// A character's rows follow each other in the order of the action numbers: a first row of
        /// 40 gives 40, 41 and so on. A negative first row means no actions. The hero's rows are
        /// counted by a different enum, so the wrong count would run into rows of somebody else or
        /// stop early.
        /// </summary>
        static IEnumerable<SCharacterActionTimeData> ActionsOf(int character_id)
        {
            int first = ModelOf(character_id).mCharacterActionIndex;
            if (first < 0) yield break;
            int count = IsHero(character_id) ? CPlayerActionEnum.Length : CCharacterActionEnum.Length;
            for (int i = 0; i < count; i++) yield return CCharacterActionTimeData.GetData(first + i);
        }

        /// <summary>What the current scene needs. Only the hero has more than one kind of an action.</summary>
        public static List<string?> GetCharacterActionPathByScene(int character_id)
        {
            bool isHero = IsHero(character_id);
            var paths = new List<string?>();
            foreach (var action in ActionsOf(character_id))
            {
                if (!IsActionNecessaryForScene(action, SceneStateManager.GetSceneLevel())) continue;
                paths.Add(action.mResourcePath1);
                // The list is flat: four entries for an action of the hero, one for anybody
                // else's, and skipped actions leave no gap. A position in it is therefore no
                // action number.
                if (isHero) paths.AddRange([action.mResourcePath2, action.mResourcePath3, action.mResourcePath4]);
            }
            return paths;
        }

        public static List<ActionTimeData?> GetCharacterActionByScene(int character_id) =>
            GetCharacterActionPathByScene(character_id).ConvertAll(ActionManager.GetData);

        public static bool IsActionNecessaryForScene(SCharacterActionTimeData action, SCENE scene)
        {
            switch (scene)
            {
                // Takes whatever any of the three scenes below would take, so what is queued here
                // serves them all.
                case SCENE.SET_UP_BUNDLE: return action.mIsFieldAction || action.mIsEventAction || action.mIsTownAction;
                case SCENE.MYTOWN: return action.mIsTownAction;
                case SCENE.FIELD: return action.mIsFieldAction;
                case SCENE.EVENT: return action.mIsEventAction;
            }
            SystemLog.OutputLogError("キャラクターの Action を呼び出しているシーンが不正です.");
            return false;
        }

        /// <param name="index">1 and 2 are the action's other kinds.</param>
        public static string? GetCharacterActionPathByActionEnum(int character_id, int action_enum, int index)
        {
            var action = CCharacterActionTimeData.GetData(ModelOf(character_id).mCharacterActionIndex + action_enum);
            return index switch { 1 => action.mResourcePath2, 2 => action.mResourcePath3, _ => action.mResourcePath1 };
        }

        /// <summary>
        /// The position counts all rows, unfiltered, so it can be passed on as action_enum. Only
        /// first paths are compared, and where two actions share one, the lower number wins.
        /// </summary>
        public static int GetCharacterActionIndex(int character_id, string action_path)
        {
            int index = 0;
            foreach (var action in ActionsOf(character_id))
            {
                if (action.mResourcePath1 == action_path) return index;
                index++;
            }
            SystemLog.OutputLogError("指定の Action が見つかりませんでした.");
            return -1;
        }

        public static string? GetCharacterMotionPath(int motion_id) => CCharacterMotionResourceData.GetData(motion_id).mResourcePath;

        /// <summary>
        /// Model 12 and sub 3 give 1203; sub_id has to stay within 0 to 99, or two pairs could
        /// share a number.
        /// </summary>
        public static int GetCharacterId(int model_id, int sub_id) => model_id * 100 + sub_id;
    }
}
