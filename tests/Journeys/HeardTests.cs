/*
 * Plays sounds through the game's own sound classes and judges them by the loudest sample that
 * comes out. Each test starts or changes something and then measures; Peak runs frames until no
 * sound is still starting, lets a few seconds pass if asked to, and takes two more. The
 * constructor opens the speaker on the world's sound and sets both volumes to 1, so every test
 * starts from full volume.
 */
using Engine.Tests;
using Game.Tests.Battle;

namespace Journeys;

/// <summary>What reaches the loudspeaker, taken from a sound device of the tests.</summary>
public sealed class HeardTests : WholeContent
{
    private const float Silence = 0.001f;

    private readonly Loudspeaker speaker = new();

    public HeardTests()
    {
        DownloadSounds();
        World.Current.Sound.Open(speaker);
        (OptionInfo.I.BGMVolume, OptionInfo.I.FXSVolume) = (1, 1);
    }

    private static SoundController Sound => SoundController.I;

    [Fact]
    public void Each_volume_acts_at_once_on_what_plays_and_on_nothing_else()
    {
        BgmUtil.PlayCharacterSelectBgm();
        Assert.InRange(Peak(), 0.05, 0.9);
        Sound.SetFXMSoundVolume(-0.2f);
        Assert.InRange(Peak(), 0.05, 0.9);
        Sound.SetBGMSoundVolume(0);
        Assert.InRange(Peak(), 0, Silence);

        Sound.playSound("Character", "Ani_Run_Horse", 0, Vec3.Zero, isLoop: true);
        Assert.InRange(Peak(), 0, Silence);
        Sound.SetFXMSoundVolume(1.7f);
        Assert.InRange(Peak(), 0.05, 0.9);

        // Only silence passes at the end: the loop must have stopped, and the heart sound must
        // stay unheard while the music's volume is 0, though that of the effects is 1.
        BGMPlayer.I.PlayHeartSound();
        Sound.StopLoopSound();
        Sound.SetFXMSoundVolume(1);
        Assert.InRange(Peak(), 0, Silence);
    }

    [Fact]
    public void A_minimised_game_is_silent_and_does_not_make_up_for_it()
    {
        BgmUtil.PlayTitleBgm();
        Assert.InRange(Peak(), 0.05, 0.9);
        Host.Minimise();
        Host.Run();
        UISoundPlayer.PlayRewardSound();
        Assert.Equal(0, Peak());
        // No instance may wait in the bank, or the reward would sound once the window is back.
        Assert.Empty(Sound.BankInfoList["UI"].Instances);
        Host.Minimise(false);
        Assert.InRange(Peak(), 0.05, 0.9);
    }

    /// <summary>A value without a section would leave the music where it is.</summary>
    [Fact]
    public void Music_of_a_battle_has_each_of_its_moments_and_ends_in_its_key()
    {
        foreach (var track in l_Map.List.Select(map => map.AudioItemId).Distinct())
        {
            Sound.bankLoader("BGM_" + track);
            var music = World.Current.Sound.Event($"event:/BGM_{track}/{track}")!.Recipe.Music!;
            var key = Tonic(TRANSITION.BATTLE_NORMAL);
            foreach (var moment in Enum.GetValues<TRANSITION>().Where(moment => moment > TRANSITION.BATTLE_NORMAL))
                Assert.Equal((track, moment, key), (track, moment, Tonic(moment)));
            Assert.All(music.Sections, section => Assert.InRange(music.SectionFor(section.Then ?? section.From), 0, music.Sections.Count));

            // The first bass note stands for the key, and the remainder by 12 drops the octave:
            // keys 28 and 40 both give 4.
            int Tonic(TRANSITION moment) => music.Sections[music.SectionFor((int)moment)].Notes
                .First(note => music.Parts[note.Part].Instrument == "Bass").Key % 12;
        }
    }

    /// <summary>At 0.95 the mixer would have to hold a sound back.</summary>
    [Fact]
    public void Every_sound_of_a_button_is_heard_and_none_is_too_loud()
    {
        foreach (var sound in Enum.GetValues<UI_Sound>().Skip(1))
        {
            UISoundPlayer.Play(sound);
            // Nothing is skipped before measuring, since a short sound would be over within the
            // usual five seconds.
            var peak = Peak(after: 0);
            Assert.True(peak is > 0.1f and < 0.9f, $"{sound}: {peak}");
        }
    }

    /// <param name="after">Seconds in which the hall's echo of what was before dies away.</param>
    private float Peak(float after = 5)
    {
        // Other threads make the samples.
        for (var i = 0; i < 12_000; i++)
        {
            // Gives up after 12000 turns, at least a minute with 5 ms each, and then measures what
            // there is.
            Host.Run();
            if (!Sound.BankInfoList.Values.SelectMany(bank => bank.Instances).Any(s => Mixer.StateOf(s) == SoundState.Starting)) break;
            Thread.Sleep(5);
        }
        if (after > 0) speaker.Take(after);
        return speaker.Take(2).Max(MathF.Abs);
    }
}
