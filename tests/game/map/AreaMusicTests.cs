/*
 * Sends BackgroundMusic through map, battle, boss battle and silence, and after each call counts
 * what plays on the music and ambience buses. The area's data is built by hand and put into the
 * map before the player is added, so the counts depend only on these events.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class AreaMusicTests : GameTest
{
    [Fact]
    public void Each_place_has_its_music_and_the_same_never_starts_anew()
    {
        var music = World.Sounds.Bus("bus:/Music");
        var ambience = World.Sounds.Bus("bus:/Amb");
        var map = MapHandler.Instance;
        var sea = new SoundEvent
        {
            Name = "Sea",
            LoopBeats = 1,
            FadeOutSeconds = 0,
            Bus = BusName.Amb,
        };
        AreaEnviromentData shore = new()
        {
            BattleEventReference = Song("Battle"),
            BattleBossEventReference = Song("Boss"),
            MapAmbienceEventReference = sea,
        };
        Whereabouts.StandOn(NodeEnum.BATTLENORMAL, area: 1, level: 4);
        map.AreaOrder[1] = new() { AreaEnviromentData = shore, AreaLevels = [] };
        map.MapPlayerTracker.CurrentAreaLevelIndex = 0;
        var player = Managers.Add<BackgroundMusic>();
        player.MapEventReference = Song("Map");
        World.Step();

        player.OnGoToMap();
        Expect(1, 1);
        player.OnPlayBattleBGM();
        Expect(1, 0);
        // The count stays at one, so the boss song must replace the battle song and not join it.
        player.OnPlayBossBattleBGM();
        Expect(1, 0);
        player.OnStopBattleBGM();
        Expect(0, 0);
        player.OnGoToMap();
        Expect(1, 1);
        // Silence before the last fight.
        map.MapPlayerTracker.CurrentAreaLevelIndex = 3;
        player.OnGoToMap();
        Expect(0, 0);

        void Expect(int songs, int seas)
        {
            World.Step(2);
            Assert.Equal((songs, seas), (music.Count, ambience.Count));
        }

        // Without a fade-out a stopped song is gone within the two steps that Expect waits. A
        // lingering one would be counted as a second song.
        static SoundEvent Song(string name) =>
            new()
            {
                Name = name,
                LoopBeats = 1,
                FadeOutSeconds = 0,
                Bus = BusName.Music,
            };
    }
}
