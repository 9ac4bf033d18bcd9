namespace Ondrel;

/// <summary>What is heard on an area's map and in its battles.</summary>
public static class AreaMusic
{
    private static AreaEnviromentData? Area => MapHandler.Instance.CurrentArea.AreaEnviromentData;

    extension(BackgroundMusic music)
    {
        /// <summary>Before an area's last fight the map is silent, and so is the heart but for its ambience.</summary>
        public void OnGoToMap()
        {
            var map = MapHandler.Instance;
            if (map.IsOnOndrelsHeart)
                music.StopMusic();
            else if (map.Map.MapLevels.Count > 0 && map.CurrentAreaLevelIndex == map.Map.MapLevels.Count - 2)
            {
                music.PlayMapAmbience(null);
                music.StopMusic();
                return;
            }
            else
                music.OnPlayMapBGM();
            music.PlayMapAmbience(Area?.MapAmbienceEventReference);
        }

        public void OnPlayBattleBGM() => music.PlayBattleMusic(Area?.BattleEventReference);

        public void OnPlayBossBattleBGM()
        {
            var hasReturned = PlayerData.Instance.OndrelFirstPhaseDefeatedStartBattleOnOndrelSecondPhase;
            var secondPhase = hasReturned ? Area?.SecondPhaseEventReference : null;
            music.PlayBattleMusic(secondPhase ?? Area?.BattleBossEventReference);
        }
    }
}
