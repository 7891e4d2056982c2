using System.Runtime.CompilerServices;
using Game.Tests.Battle;
using Game.Tests.Battle.Fights;

namespace Game.Tests;

public sealed class SceneSwitchTests : WholeContent
{
    [Fact]
    public void What_a_scene_showed_is_freed_in_the_next()
    {
        PlayerEntry.SignIn();
        GameManager.I.SetGotoLobby();
        Host.Until(() => Scenes.Find("EveningCamp").Alive(), "the lobby");
        var camp = new[] { LargestMesh(Scenes.Find("EveningCamp")!), Interface() };
        Host.Until(() => MainSceneManager.Instance!.IsStanding, "the main screen");
        PointAtTheLobby();
        Host.Run(2);

        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        Host.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE, "the fight", 20);
        GC.Collect();
        Assert.DoesNotContain(camp, static thing => thing.IsAlive);
        var gone = new[] { LargestMesh(MapEngine.I.MapObject.Owner), Interface(), Body(), Effects() };

        Cache.Room.Enemy!.Status!.health = 1;
        var hand = new Hand(Host);
        Host.Until(() =>
        {
            hand.Move();
            return GameStateManager.I.NowState == GameStateManager.GameState.RESULT;
        }, "the result", 60);
        // What has waited for an answer, and what lay under the mouse.
        UIManager.I.ShowLoadingView(false);
        Host.Run(2);
        Host.PointAt(new Vec2(640, 360));
        UIManager.I.HideLoadingView();
        BattleSceneManager.Manager!.GotoLobby(true);
        Host.Until(() => Scenes.Find("EveningCamp").Alive(), "the lobby");
        Host.Run(5);
        GC.Collect();
        Assert.DoesNotContain(gone, static thing => thing.IsAlive);
    }

    [Fact]
    public void A_way_back_to_the_start_gives_the_figures_back_and_drops_the_schedules()
    {
        PlayerEntry.SignIn();
        var rider = ModelManager.I.MyCharacter!.SkeletalSceneObject;
        TimeScheduler.I.AddSchedule(0.1f, () => Assert.Fail("It was dropped"));
        GameManager.I.SetNextScene(SceneType.CI);
        Host.Run(10);
        Assert.Equal(Pools.I.Transform, rider.Transform.Root);
    }

    [Fact]
    public void A_restart_frees_the_pools()
    {
        PlayerEntry.SignIn();
        var pool = Pool();
        NetworkExceptionPolicyUtil.RestartApplication();
        Host.Run(10);
        GC.Collect();
        Assert.False(pool.IsAlive);
    }

    [Fact]
    public void Coming_back_to_the_window_leaves_nothing_in_the_way()
    {
        PlayerEntry.SignIn();
        GameManager.I.SetGotoLobby();
        Host.Until(() => Scenes.Find("EveningCamp").Alive(), "the lobby");
        Host.Minimise();
        Host.Minimise(false);
        Host.Run(10);
        Assert.False(UIManager.I.IsLoadingView() || UIManager.BaseScene!.IsDialog());
    }

    /// <summary>All that remembers where it was shown last.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void PointAtTheLobby()
    {
        var root = UIManager.BaseScene!;
        UIManager.I.Tell("Mind the wolves");
        UIManager.I.ShowFadeView();
        root.topHud!.HonorShopOpen();
        QuestHelper.ShowIndicator(root.Below<Button>());
        ToolTipController.Shared.SetToolTipDirect(ToolTipController.ToolTipType.Etc, root.currentForm!.Owner, "", "");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Interface() => new(UIManager.BaseScene);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Pool() => new(Pools.I.GetPool(SystemResourcePath.CharacterAssetBundle)!);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Body() => new(PlayerManager.I.MyPlayerCharacter!.Creature);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Effects() => new(EffectPlayer.I);

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LargestMesh(SceneObject scenery) =>
        new(scenery.AllBelow<MeshRenderer>().Select(part => part.Mesh!).MaxBy(mesh => mesh.Points.Length));
}
