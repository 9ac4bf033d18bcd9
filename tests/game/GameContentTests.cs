using System.Reflection;

namespace Ondrel.Tests;

public sealed class GameContentTests
{
    [Fact]
    public void The_content_has_no_mistakes()
    {
        using var world = Game.NewWorld(1);
        Assert.Empty(GameContent.Check(world));
    }

    [Fact]
    public void Every_folder_is_read_by_somebody()
    {
        var kinds = new[] { typeof(World).Assembly, typeof(GameContent).Assembly }.SelectMany(static assembly => assembly.GetTypes()).Select(static type => type.GetCustomAttribute<KindAttribute>()?.Folder);
        Assert.Empty(Directory.GetDirectories(Content.Folder).Select(Path.GetFileName).Except(kinds).Except(["art", "text"]));
    }
}
