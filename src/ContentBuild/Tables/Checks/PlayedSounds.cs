using Engine;

namespace ContentBuild.Tables.Checks;

/// <summary>
/// What tables have played once must end by itself: nobody would stop a loop. And music brings only its own bank, where the ambience of a
/// map is looked for.
/// </summary>
internal sealed class PlayedSounds : TableCheck
{
    public override void Run(TableSet tables)
    {
        var sounds = SourceFile.Files(Path.Combine(tables.Content, "sounds"))
            .SelectMany(path => new SoundReader(static _ => { }).Read(path, File.ReadAllText(path)))
            .SelectMany(bank => bank.Events.Select(sound => (Bank: bank.Name, sound.Name, sound.IsEndless))).ToList();
        var endless = sounds.Where(sound => sound.IsEndless).Select(sound => sound.Name).ToHashSet();
        foreach (var row in l_EffectSound.List) Check(row, row.StartAudio, row.EndAudio);
        foreach (var row in l_InterfaceSound.List) Check(row, row.AudioName);
        foreach (var row in l_BattleEmoticon.List) Check(row, row.SoundName);
        foreach (var map in l_Map.List.Where(map => map.EnvironmentAudio != ""))
            if (!sounds.Exists(sound => (sound.Bank, sound.Name) == ($"BGM_{map.AudioItemId}", map.EnvironmentAudio)))
                tables.Fault(map, $"the bank BGM_{map.AudioItemId} has no {map.EnvironmentAudio}, so it would stay silent");

        void Check(object row, params ReadOnlySpan<string> played)
        {
            foreach (var sound in played)
                if (endless.Contains(sound)) tables.Fault(row, $"'{sound}' is a loop, which nobody would end here");
        }
    }
}
