namespace Ondrel;

/// <summary>Tells where on the way a thing turns up.</summary>
public static class ChapterTexts
{
    private const int LastChapter = 3;

    extension(LocalizationManager texts)
    {
        /// <summary>The chapters in which a die or blessing can turn up, as "C1C3". Empty for one that turns up in all of them.</summary>
        /// <param name="chapterMute">The chapters in which the entry never appears.</param>
        public string GetChapterAppearanceText(IReadOnlyCollection<int> chapterMute)
        {
            if (chapterMute.Count == 0)
                return "";
            var text = string.Concat(Enumerable.Range(1, LastChapter).Except(chapterMute).Select(static chapter => $"C{chapter}"));
            return MapHandler.Instance.IsOnOndrelsHeart && !chapterMute.Contains(LastChapter) ? $"{text}C{LastChapter + 1}" : text;
        }

        /// <summary>In words, what <see cref="GetChapterAppearanceText"/> writes in marks.</summary>
        public string NameChapters(string marks) =>
            SmartText.PlainFormat(
                texts.GetLocalizedString("ChaptersListed"),
                texts.List(marks.Split('C', StringSplitOptions.RemoveEmptyEntries))
            );
    }
}
