using System.Text.RegularExpressions;
using Game.Tests.Balance;
using Game.Tests.Battle;

namespace Game.Tests.Support;

/// <summary>A sound that is misspelt, or stands in another bank, is silent, and nothing else tells.</summary>
public sealed class SoundNameTests : WholeContent
{
    public SoundNameTests() => DownloadSounds();

    private static SoundController Sound => SoundController.I;

    [Fact]
    public void The_named_banks_are_those_that_were_built() => Assert.Equal(
        SoundBankHelper.GetBankList().Where(bank => !SoundBankHelper.IsMaster(bank)).Order(),
        SoundBankListUtil.GetBankNameList().Select(SoundBankHelper.ConvertBankName).Order());

    [Fact]
    public void Code_names_only_sounds_that_exist()
    {
        AssertExist(Found("../src/Game", """play(?:OneShot|Sound)\("(?<bank>\w+)", "(?<name>\w+)"[,)]"""));
        AssertExist(Found("../src/Game/Support/Sound", """Play\("(?<bank>\w+)", "(?<name>\w*)",""")
            .SelectMany(music => new[] { ("BGM_" + music.Bank, music.Bank), ("BGM_" + music.Bank, music.Name) }));
        AssertExist(Found("../src/Game/Support/Sound", "\"(?<name>(UI|UIACTION|Animation)_(?!Battle\")\\w+)\"")
            .Select(sound => ("UI|UI_Battle|Effect_Lobby", sound.Name)));
        AssertExist(Enum.GetNames<UI_Sound>().Skip(1).Select(name => ("UI", name)));
        AssertExist(Enum.GetNames<StateSoundPlayer.STATE>().Skip(1).Select(name => ("State", name)));
        AssertExist(from part in new[] { "Head", "Body" }
                    from name in new[] { $"Ani_Hit_Horse_{part}_HUD", $"Voice_Horse_Hit{part}_HUD" }
                    select ("Character", name));
    }

    [Fact]
    public void Tables_and_templates_name_only_sounds_that_exist()
    {
        AssertExist(l_Map.List.SelectMany(map => new[] { map.AudioItemId, map.EnvironmentAudio },
            (map, name) => ("BGM_" + map.AudioItemId, name)));
        AssertExist(l_BGMSound.List.Select(row => ("BGM_" + row.AudioItemName, row.AudioItemName)));
        AssertExist(l_InterfaceSound.List.Select(row => ("UI", row.AudioName)));
        AssertExist(l_BattleEmoticon.List.Select(row => ("UI_Battle", row.SoundName)));
        AssertExist(l_EffectSound.List.SelectMany(row => new[] { row.StartAudio, row.LoopAudio, row.EndAudio })
            .Select(name => ("Effect_Battle|Effect_Lobby", name)));
        AssertExist(Found("templates", "(audioBank|BankName)=\"(?<bank>\\w+)\"\\s+(audioName|SoundName)=\"(?<name>\\w+)\""));
        AssertExist(from ground in Found("scenes", "Footing=\"(?<name>\\w+)\"")
                    from run in new[] { "Ani_Run_Horse", "Ani_Run_Wolf" }
                    select ("Character", run + ground.Name));
        AssertExist(Found("templates", "<UIButtonSoundPlayer SoundName=\"(?<name>\\w+)\"").Select(sound => ("UI", sound.Name)));
    }

    /// <param name="sounds">A bank may be several, as in "A|B".</param>
    private static void AssertExist(IEnumerable<(string Bank, string Name)> sounds)
    {
        var named = sounds.Where(sound => !string.IsNullOrEmpty(sound.Name)).Distinct().ToList();
        Assert.NotEmpty(named);
        var missing = named.Where(sound => sound.Bank.Split('|').All(bank => Sound.GetSoundEvent(bank, sound.Name) == 0)).ToList();
        Assert.True(missing.Count == 0, "No such sounds: " + string.Join(", ", missing));
    }

    private static IEnumerable<(string Bank, string Name)> Found(string folder, string pattern) =>
        Directory.EnumerateFiles(Path.Combine(ContentTables.Content, folder), "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".cs" or ".xml" or ".templates")
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), pattern))
            .Select(found => (found.Groups["bank"].Value, found.Groups["name"].Value));
}
