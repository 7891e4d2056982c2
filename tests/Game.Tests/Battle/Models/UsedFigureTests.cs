using System.Reflection;
using Game.Tests.Battle.Raids;

namespace Game.Tests.Battle.Models;

/// <summary>Figures rest in their pool after a fight and are others in the next: what it changes of them has to put itself back.</summary>
public sealed class UsedFigureTests : RaidTest
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What may differ: it only counts on, or is told or measured anew before anybody needs it.</summary>
    private static readonly string[] passing =
    [
        "Collider.bounds", "Collider.last", "Collider.version", "].isRun", ":Particles.", "PlayerPvpWeakPoint.effectId",
        "PlayerSaddle.seat", "SkinnedRenderer.ownsMaterial", "SoundBox.ParamValue", "StateAnimator.round",
    ];

    private static IEnumerable<SkeletalModel> Others =>
        Enumerable.Range(0, ModelManager.I.GetHumanModelListCount).Select(ModelManager.I.GetHumanModelElementInList);

    [Fact]
    public void The_next_opponent_has_nothing_of_the_last()
    {
        // Whoever comes first there has a crossbow with a magazine: after a shot he does not reload at once, as a bow would.
        DuelStart.ClimbTo(2);
        RideIn();
        Host.Until(() => Room.BattleFiredSkillList.Exists(shot => Room.IsEnemy(shot.sourceId)), "his shot");
        BattleAllEvent.FireEvtDestroyAI();
        Room.Enemy!.Status!.shield = 1;
        Shoot(HitPoint.Head);
        // His weak point is open now, and goes to where he is struck.
        Shoot(HitPoint.Body);
        WinDuel();
        AssertLikeNew([.. Others]);
    }

    [Fact]
    public void The_next_opponent_has_nothing_of_a_companion()
    {
        RideOut();
        Harden(Room.Me!);
        Room.Enemy!.Status!.health = 1;
        AwaitResult();
        AssertLikeNew([.. Others]);
    }

    private void AssertLikeNew(SkeletalModel[] riders)
    {
        BattleSceneManager.Manager!.GotoLobby(true);
        AwaitLobby();
        var used = Take();
        Assert.Equal(riders.SelectMany(Figures).ToHashSet(), [.. used]);
        // Nobody rests there any more: the next ones are copies of their templates.
        Pools.I.GetPool(SystemResourcePath.CharacterAssetBundle)!.Tidy();
        var made = Take();
        Host.Run(2);
        foreach (var (one, other) in used.Zip(made))
        {
            var differences = ValuesOf(one);
            differences.SymmetricExceptWith(ValuesOf(other));
            Assert.True(differences.Count == 0, string.Join('\n', differences.Order()));
        }

        SceneObject[] Take() => [.. riders.SelectMany(rider =>
        {
            var again = ModelManager.I.CreateHumanModel(rider.Costume, rider.ModelBodyType);
            ModelManager.I.CreateVechicleModel(again, rider.Costume.vehicle);
            return Figures(again);
        })];

        static SceneObject[] Figures(SkeletalModel rider) => [rider.SkeletalSceneObject, rider.vehicleModel!.SkeletalSceneObject];
    }

    /// <summary>A line for each value of its parts that is not empty.</summary>
    private static HashSet<string> ValuesOf(SceneObject figure)
    {
        HashSet<string> lines = [];
        foreach (var place in figure.AllBelow<Transform>(true))
            AddFields(PathOf(place),
                new { place.Owner.IsActive, place.Owner.Layer, place.LocalPosition, place.LocalRotation, place.LocalScale }, 0);
        foreach (var part in figure.AllBelow<Component>(true))
        {
            Add($"{PathOf(part)}.IsOn", part.IsOn, 0);
            AddFields(PathOf(part), part, 0);
        }
        lines.RemoveWhere(line => passing.Any(line.Contains));
        return lines;

        string PathOf(object part) => part switch
        {
            Component one => $"{PathOf(one.Transform)}:{one.GetType().Name}",
            Transform { Parent: { } parent } place when place.Owner != figure => $"{PathOf(parent)}/{place.Owner.Name}",
            SceneObject one => PathOf(one.Transform),
            _ => "",
        };

        void AddFields(string path, object owner, int depth)
        {
            for (var type = owner.GetType(); type is not null && type != typeof(Component); type = type.BaseType)
                foreach (var field in type.GetFields(Own)) Add($"{path}.{field.Name}", field.GetValue(owner), depth + 1);
        }

        void Add(string path, object? value, int depth)
        {
            if (value is float number) value = MathF.Round(number, 3);
            if (depth > 5 || !value.Alive() || value is false or 0 or 0f or "") return;
            value = value switch
            {
                Component or Transform or SceneObject => PathOf(value),
                Material worn => $"{worn.Name} {worn.MainTexture.OrNull()?.Name} {worn.Colour(ShaderPropertyIDs._TintColor)}",
                Asset asset => asset.Name,
                Delegate call => call.Method.Name,
                _ => value,
            };
            if (value is string or Enum || value.GetType().IsPrimitive) lines.Add($"{path} = {value}");
            else if (value is IDictionary entries)
                foreach (DictionaryEntry entry in entries) Add($"{path}[{entry.Key}]", entry.Value, depth + 1);
            else if (value is IEnumerable many)
                foreach (var (i, one) in many.Cast<object?>().Index()) Add($"{path}[{i}]", one, depth + 1);
            else AddFields(path, value, depth);
        }
    }
}
