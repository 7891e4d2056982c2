using Engine;

namespace ContentBuild.Tables.Checks;

/// <summary>What tables have played once must end by itself: nobody would stop a loop.</summary>
internal sealed class EndlessSounds : TableCheck
{
    public override void Run(TableSet tables)
    {
        var endless = SourceFile.Files(Path.Combine(tables.Content, "sounds"))
            .SelectMany(path => new SoundReader(static _ => { }).Read(path, File.ReadAllText(path)))
            .SelectMany(bank => bank.Events).Where(sound => sound.IsEndless).Select(sound => sound.Name).ToHashSet();
        foreach (var row in l_EffectSound.List) Check(row, row.StartAudio, row.EndAudio);
        foreach (var row in l_InterfaceSound.List) Check(row, row.AudioName);
        foreach (var row in l_BattleEmoticon.List) Check(row, row.SoundName);

        void Check(object row, params ReadOnlySpan<string> played)
        {
            foreach (var sound in played)
                if (endless.Contains(sound)) tables.Fault(row, $"'{sound}' is a loop, which nobody would end here");
        }
    }
}
