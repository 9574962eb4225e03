using System.Numerics;
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CTownData;

namespace Mossbell.Builder;

/// <summary>The town's ground has all the nodes that rows and code look for, a way for the camera, and room where people stand.</summary>
public sealed class GroundCheck : Check
{
    static readonly string[] always = [TownGenerate.LeftLane, TownGenerate.RightLane, TownGenerate.SymbolAnchor, TownGenerate.FarmSign, TownGenerate.MineSign];

    /// <summary>What shows and hides by its name while the carpenter's people are at work.</summary>
    static readonly (string Site, string[] Parts)[] works =
        [("pre_construction", ["effect", "obj_mytown_000036_005"]), ("pre_construction_home", ["effect", "obj_mytown_000036_007", "obj_mytown_000036_106"])];

    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        World.Begin();
        // Without the ground template the whole check ends here with no mistakes, the building
        // sites included.
        if (Resources.Load<Template>(TownGenerate.Ground) is not { } template) return [];
        var ground = template.Instantiate();
        return [.. Works(), .. Named(tables, ground), .. from mistake in always.Where(node => ground.Find(node) is null).Select(Missing).Concat(CameraWay(tables, ground)).Concat(Places(ground)) select new TextMistake(mistake, TownGenerate.Ground + ".template", 1)];
    }

    static IEnumerable<TextMistake> Works() =>
        from work in works
        let path = DefineResource.PATH_PREFAB_MYTOWN + work.Site
        let site = Resources.Load<Template>(path)?.Instantiate()
        where site is not null
        from part in work.Parts where site.Find(part) is null select new TextMistake($"The site has no {part}.", path + ".template", 1);

    static string Missing(string node) => $"The town's ground has no {node}.";

    static IEnumerable<TextMistake> Named(Tables tables, SceneObject ground)
    {
        foreach (var area in tables.Rows<CTownResourceData.STownResourceData>())
            if (Lacks(area.Value.mCameraAnchorName)) yield return area.Mistake(Missing(area.Value.mCameraAnchorName!));
        foreach (var site in tables.Rows<CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData>())
            foreach (var node in new[] { site.Value.mBuildingAnchorName, site.Value.mSignboardAnchorName })
                if (Lacks(node)) yield return site.Mistake(Missing(node!));
        foreach (var place in tables.Rows<CCharacterLocate.SCharacterLocate>())
            if (Lacks(place.Value.mSetCharacterAnchor)) yield return place.Mistake(Missing(place.Value.mSetCharacterAnchor!));

        // An empty name is allowed and isn't a lack, so wherever this is true the name isn't null,
        // which the ! at the callers relies on.
        bool Lacks(string? node) => !string.IsNullOrEmpty(node) && ground.Find(node) is null;
    }

    /// <summary>Three areas bound the camera's way, and three lie on its rail.</summary>
    static IEnumerable<string> CameraWay(Tables tables, SceneObject ground)
    {
        // Only areas whose anchor is found get a stop; when two rows share an area, the later one
        // replaces the earlier.
        var stops = new Dictionary<TOWN_AREA, Transform>();
        foreach (var area in tables.Rows<STownData>())
            if (tables.Find<CTownResourceData.STownResourceData>(area.Value.mTownResourceId)?.Value.mCameraAnchorName is { Length: > 0 } name && ground.Find(name) is { } node) stops[area.Value.mTOWN_AREA] = node.Transform;
        // The bounds and the rail need all five stops, so with one missing nothing about the
        // camera is reported.
        if (!(stops.TryGetValue(TOWN_AREA.CARPENTER, out var workshop) && stops.TryGetValue(TOWN_AREA.FURNITURE, out var furniture) && stops.TryGetValue(TOWN_AREA.PARK, out var park)
            && stops.TryGetValue(TOWN_AREA.HOME, out var home) && stops.TryGetValue(TOWN_AREA.HOUSE_C, out var lane))) yield break;

        foreach (var (area, stop) in stops)
        {
            var at = stop.Position;
            // The edges themselves are allowed: with CARPENTER at X 0 and FURNITURE at X 50, a
            // stop at 50 passes and one at 51 is reported.
            if (at.X < workshop.Position.X || at.X > furniture.Position.X || at.Z < workshop.Position.Z || at.Z > park.Position.Z) yield return $"The camera can't reach {area}: CARPENTER, FURNITURE and PARK bound its way.";
        }
        foreach (var (from, to) in new[] { (home, lane), (lane, park) })
        {
            if (new Vector2(from.Position.X, from.Position.Z) == new Vector2(to.Position.X, to.Position.Z)) yield return "HOME, HOUSE_C and PARK need places of their own: the camera glides from one to the next.";
            // Raw angles are subtracted, without taking the shorter way round: 350 and 10 differ
            // by 340 and are reported, though they lie 20 degrees apart.
            var turn = Vector3.Abs(from.EulerAngles - to.EulerAngles);
            if (MathF.Max(turn.X, MathF.Max(turn.Y, turn.Z)) > 180) yield return "Between HOME, HOUSE_C and PARK the camera would turn all the way round.";
        }
    }

    static IEnumerable<string> Places(SceneObject ground)
    {
        var walks = ground.GetBelow<NavigationArea>();
        // Made from the first place found and kept for all groups, so later places are tested for
        // a way from that one start.
        Predicate<Vector3>? reaches = null;
        if (walks is null) yield return "The town's ground has nothing to walk on.";
        int groups = ground.Children.Count(static node => node.Name.StartsWith(TownCharacterManager.GroupName, StringComparison.Ordinal));
        // Running to the larger count turns a gap into a mistake: groups 000, 001 and 003 count as
        // 3, so 002 is looked for and missed.
        for (int number = 0; number < Math.Max(groups, TownCharacterManager.RandomGroups); number++)
        {
            string name = $"{TownCharacterManager.GroupName}{number:000}";
            if (ground.Find(name) is not { } group) { yield return Missing(name); continue; }
            if (number < TownCharacterManager.RandomGroups && group.Children.Count < 3) yield return $"{name} needs three places: the last is never walked to.";
            for (int i = 0; i < group.Children.Count; i++)
            {
                // Places are looked up by index, so their names must run from 000 without a gap.
                if (group.Find($"{i:000}") is not { } place) yield return Missing($"{name}/{i:000}");
                else if (walks is not null && !(reaches ??= walks.ReachFrom(place.Transform.Position, TownCharacterController.MostRadiusForNarrowGroups))(place.Transform.Position)) yield return $"Nobody can walk to {name}/{i:000}.";
            }
        }
    }
}
