namespace Ondrel.Tests;

public sealed class FigureTests
{
    [Fact]
    public void A_figure_that_is_like_another_has_its_own_bones_over_under_and_in_place_of_the_others()
    {
        var art = Directory.CreateTempSubdirectory("art");
        try
        {
            File.Copy(Path.Combine(Content.Folder, "art", "materials.json"), Path.Combine(art.FullName, "materials.json"));
            File.WriteAllText(
                Path.Combine(art.FullName, "beasts.json"),
                """
                {
                  "cow": { "bones": [{ "name": "root" }, { "name": "horn", "at": [1, 0] }, { "name": "tail" }] },
                  "yak": { "like": "beasts/cow", "bones": [{ "name": "horn", "at": [2, 0] }, { "name": "hair", "under": "tail" }, { "name": "bell" }] }
                }
                """
            );
            Assert.Equal(
                [("root", 0), ("horn", 2), ("hair", 0), ("tail", 0), ("bell", 0)],
                new Gallery(art.FullName).Figure("beasts/yak").Bones.Select(static bone => (bone.Name, (int)bone.Pivot.X))
            );
        }
        finally
        {
            art.Delete(recursive: true);
        }
    }
}
