/// <summary>Makes the actors of a battle from its rows, each with a body on the field.</summary>
public static class PlayerFactory
{
    /// <exception cref="Orin2ClientException">Somebody's body is missing: the battle could not be won.</exception>
    public static void CreatePlayers(out TheHumanHud repPlayer, out TheHumanLocal myPlayer, List<TheBasePlayer> enemies)
    {
        var me = Cache.Room.Me ?? throw new Orin2ClientException("The player is not in this battle.");
        myPlayer = CreateLocalBody(me);
        repPlayer = new TheLocalBow(me);
        foreach (var player in Cache.Room.BattlePlayerList!)
            if (player.isMonster) enemies.Add(CreateMonster(player));
    }

    private static TheHumanLocal CreateLocalBody(c_BattlePlayer battlePlayer)
    {
        var model = ModelManager.I.MyCharacter ?? throw new Orin2ClientException("MyCharacter is NULL.");
        var view = CreateView<TheCharacter>("TheCharacter", "scenebattle.assetbundle");
        var rider = model.SkeletalSceneObject.Transform;
        view.SetModel(rider, model.vehicleModel!.SkeletalSceneObject.Transform, model);
        SceneObjectAllocator.InitializeTransform(rider, false);
        view.Initialize(0);
        var actor = new TheHumanLocal(view, battlePlayer);
        view.Player = actor;
        return actor;
    }

    private static TheBasePlayer CreateMonster(c_BattlePlayer battlePlayer)
    {
        var row = battlePlayer.Monster ?? throw new Orin2ClientException($"l_Monster({battlePlayer.monsterId}) Not Found");
        var view = CreateView<TheMonster>(row.AssetName, SystemResourcePath.GetChapterAssetBundle(row.AssetGroup));
        view.Initialize(row.AssetGroup);
        var actor = (CharacterSizeType)row.SizeType switch
        {
            CharacterSizeType.Btype => new TheMonsterB(view, battlePlayer),
            var other => throw new Orin2ClientException($"l_Monster({row.Id}) has no known size: {other}"),
        };
        view.Player = actor;
        return actor;
    }

    private static T CreateView<T>(string template, string bundle) where T : TheCreature
    {
        var made = SceneObjectAllocator.AllocatePool(template, bundle, null);
        return made && made.Below<T>() is var view && view ? view : throw new Orin2ClientException($"{bundle} has no {typeof(T).Name} '{template}'");
    }
}
