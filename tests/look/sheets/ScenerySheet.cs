namespace Ondrel.Look;

/// <summary>Every area as it stands behind a battle.</summary>
internal static class ScenerySheet
{
    public static void Fill(Sheet sheet, Words words)
    {
        sheet.Seconds = 1;
        foreach (var area in World.Current.Assets.All<AreaEnviromentData>())
            sheet.Add(area.Name, 1920, 1040, place =>
            {
                place.Transform.LocalScale = new(.96f);
                // Blocks that fall come from it.
                if (PoolHandler.InstanceOrNull is null)
                    place.Add<PoolHandler>();
                area.EnviromentTemplate?.Create(place);
            });
    }
}
