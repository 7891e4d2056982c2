namespace Game.Developer;

/// <summary>A rider on his mount, alone in the evening camp: of each build and with each weapon, as he moves in battle.</summary>
public sealed class HumanScenePreviewer : DeveloperPanel
{
    private const float TurnSpeed = 30;

    private static readonly Vec3 middle = new(0, 1.6f, 0);
    private static readonly (string Name, ItemSubCategory Kind)[] weapons =
    [
        ("Bow", ItemSubCategory.CompositeBow), ("Crossbow", ItemSubCategory.Crossbow), ("Repeater", ItemSubCategory.RepeatCrossbow), ("Pair", ItemSubCategory.HandCrossbow),
    ];

    private readonly HUDScenePreviewer arms = new();
    private BodyType currentBodyType;
    private ItemSubCategory weapon = ItemSubCategory.CompositeBow;
    private SkeletalModel? rider;
    private TheCharacter? activeCharacter;
    private bool isWanted, isTurning = true, showsBones, showsArms;

    public override string Title => "Figures";
    protected override float Width => 400;

    /// <summary>The next shot is followed by taking another arrow.</summary>
    public bool IsLastArrow { get; set; }

    /// <summary>The scene stands.</summary>
    public static bool IsHere => Scenes.Active.Name == nameof(SceneType.EmptyNew);

    private bool IsLooking => isWanted && IsHere;

    /// <summary>From the lobby, which is closed for that time.</summary>
    public void Enter()
    {
        isWanted = true;
        GameManager.I.SetNextScene(SceneType.EmptyNew);
    }

    public override void Work()
    {
        if (!IsLooking) return;
        if (currentBodyType == BodyType.None) ChangeBodyType(BodyType.Normal);
        var eyes = Camera.Main!.Transform;
        if (isTurning && !showsArms)
        {
            eyes.Position = middle + Quat.FromEuler(new(0, TurnSpeed * Clock.FrameTime, 0)) * (eyes.Position - middle);
            eyes.LookAt(middle);
        }
        if (showsBones && activeCharacter) DisplayBone.Draw(activeCharacter.Transform);
    }

    public void ChangeBodyType(BodyType body)
    {
        if (body == currentBodyType) return;
        if (currentBodyType == BodyType.None) SceneObjectAllocator.Allocate("EveningCamp", "scenery.assetbundle");
        currentBodyType = body;
        Build();
    }

    protected override void Fill(Page page)
    {
        if (!IsLooking)
        {
            if (Cache.SelectedPlayerid == 0 || UIManager.I.GetScene<BattleSceneUI>()) page.Text("They are shown from the lobby");
            else if (page.Button("Leave the lobby and look at figures")) Enter();
            return;
        }
        ChangeBodyType(page.Choice("Build", currentBodyType, ("Normal", BodyType.Normal), ("Small", BodyType.Small), ("Big", BodyType.Big)));
        page.Head("Weapon");
        if (page.Buttons([.. weapons.Select(one => one.Name)]) is var chosen and >= 0)
        {
            weapon = weapons[chosen].Kind;
            Build();
        }
        page.Head("Movements");
        var pressed = page.Buttons("Draw", "Fire", "Break off", "Idle");
        if (pressed == 0) Pull();
        else if (pressed == 1) Fire();
        else if (pressed == 2) SkillCancel();
        else if (pressed == 3) activeCharacter.OrNull()?.TriggerBattleIdle();
        IsLastArrow = page.Toggle("Takes the next arrow", IsLastArrow);
        page.Head("View");
        isTurning = page.Toggle("Walk around", isTurning);
        showsBones = page.Toggle("Bones", showsBones);
        var wantsArms = page.Toggle("His arms, from his own eyes", showsArms);
        if (wantsArms != showsArms) ShowArms(wantsArms);
        if (page.Button("Back to the lobby")) Leave();
    }

    protected override void OnClosed()
    {
        if (IsLooking) Leave();
    }

    public void Pull()
    {
        activeCharacter.OrNull()?.TriggerCast();
        arms.Pull();
    }

    public void Fire()
    {
        activeCharacter.OrNull()?.TriggerFire(IsLastArrow);
        arms.Fire(IsLastArrow);
    }

    public void SkillCancel() => activeCharacter.OrNull()?.TriggerSkillCancel();

    public void ShowArms(bool isShown)
    {
        showsArms = isShown;
        if (isShown) arms.Show(Camera.Main!, rider!);
        else arms.Hide();
        if (activeCharacter) activeCharacter.Owner.IsActive = !isShown;
    }

    private void Build()
    {
        Clear();
        int Basic(EquipSlotType slot) => l_Equip.GetBaseLookItemId(currentBodyType, slot);
        rider = ModelManagerUtil.CreateSummonHumanEnemyModel(0, 0, new()
        {
            bodyType = (int)currentBodyType, face = Basic(EquipSlotType.Face), helmet = l_Item.List.Find(row => row.SubCategory == ItemSubCategory.Hair)!.Id, chest = Basic(EquipSlotType.Chest),
            arms = Basic(EquipSlotType.Arms), boots = Basic(EquipSlotType.Boots), vehicle = Basic(EquipSlotType.Vehicle),
            weapon = l_Weapon.List.Find(row => row.SubCategory == weapon)!.Id,
        });
        var view = SceneObjectAllocator.AllocatePool("TheCharacter", "scenebattle.assetbundle", null)!;
        activeCharacter = view.Below<TheCharacter>()!;
        activeCharacter.SetModel(rider.SkeletalSceneObject.Transform, rider.vehicleModel!.SkeletalSceneObject.Transform, rider);
        activeCharacter.Initialize(0);
        activeCharacter.SetWeaponType(weapon.ToAnimationWeaponType());
        activeCharacter.TriggerBattleIdle();
        if (showsArms) ShowArms(true);
    }

    private void Leave()
    {
        Clear();
        (currentBodyType, showsArms, isWanted) = (BodyType.None, false, false);
        GameManager.I.SetGotoLobby();
    }

    private void Clear()
    {
        arms.Hide();
        if (rider is null) return;
        ModelManager.I.FreeModel(rider.vehicleModel);
        ModelManager.I.FreeModel(rider);
        if (activeCharacter) activeCharacter.Owner.Destroy();
        (rider, activeCharacter) = (null, null);
    }
}
