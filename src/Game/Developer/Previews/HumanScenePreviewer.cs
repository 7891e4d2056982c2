namespace Game.Developer;

/// <summary>A rider on his mount, alone in the evening camp: of each build and with each weapon, as he moves in battle.</summary>
public sealed class HumanScenePreviewer : DeveloperPanel
{
    private const float TurnSpeed = 30;

    private static readonly Vec3 middle = new(0, 1.6f, 0);
    private static readonly string[] skills = ["Reload", "StunStart", "StunEnd", "Triumph"];
    private static readonly (string Name, ItemSubCategory Kind)[] weapons =
    [
        ("Bow", ItemSubCategory.CompositeBow), ("Crossbow", ItemSubCategory.Crossbow), ("Repeater", ItemSubCategory.RepeatCrossbow),
        ("Pair", ItemSubCategory.HandCrossbow),
    ];

    private readonly PreviewedRider rider = new();
    private readonly HUDScenePreviewer arms = new();
    private BodyType currentBodyType;
    private ItemSubCategory weapon = ItemSubCategory.CompositeBow;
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
        if (currentBodyType == BodyType.None)
        {
            SceneObjectAllocator.Allocate("EveningCamp", SystemResourcePath.SceneryAssetBundle);
            ChangeBodyType(BodyType.Normal);
        }
        if (isTurning && !showsArms && Camera.Main is var eyes && eyes)
        {
            var turn = Quat.FromEuler(new(0, TurnSpeed * Clock.FrameTime, 0));
            eyes.Transform.Position = middle + turn * (eyes.Transform.Position - middle);
            eyes.Transform.LookAt(middle);
        }
        if (showsBones && rider.Body is var body && body) DisplayBone.Draw(body.Transform);
    }

    public void ChangeBodyType(BodyType body)
    {
        if (body == currentBodyType) return;
        currentBodyType = body;
        Build();
    }

    public void Pull()
    {
        rider.Body.OrNull()?.TriggerCast();
        arms.Pull();
    }

    public void Fire()
    {
        rider.Body.OrNull()?.TriggerFire(IsLastArrow);
        arms.Fire(IsLastArrow);
    }

    /// <summary>Any movement of the battle, by the name of its trigger.</summary>
    public void Skill(string name) => rider.Body.OrNull()?.TriggerSkill(name, null, null);

    public void ShowArms(bool isShown)
    {
        showsArms = isShown;
        if (isShown) arms.Show(Camera.Main!, rider.Model!);
        else arms.Hide();
        rider.Body.OrNull()?.Owner.IsActive = !isShown;
    }

    protected override void Fill(Page page)
    {
        if (!IsLooking)
        {
            if (Cache.SelectedPlayerid == 0 || UIManager.I.GetScene<BattleSceneUI>()) page.Text("They are shown from the lobby");
            else if (page.Button("Leave the lobby and look at figures")) Enter();
            return;
        }
        var (normal, small, big) = (("Normal", BodyType.Normal), ("Small", BodyType.Small), ("Big", BodyType.Big));
        ChangeBodyType(page.Choice("Build", currentBodyType, normal, small, big));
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
        else if (pressed == 2) rider.Body.OrNull()?.TriggerSkillCancel();
        else if (pressed == 3) rider.Body.OrNull()?.TriggerBattleIdle();
        if (page.Buttons(skills) is var skill and >= 0) Skill(skills[skill]);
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

    private void Build()
    {
        rider.Build(currentBodyType, weapon);
        if (showsArms) ShowArms(true);
    }

    private void Leave()
    {
        arms.Hide();
        rider.Clear();
        (currentBodyType, showsArms, isWanted) = (BodyType.None, false, false);
        GameManager.I.SetGotoLobby();
    }
}
