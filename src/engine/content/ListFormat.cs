/*
 * Reads a list by handing each item to the format of its type, and keeps the results in Items
 * until Make turns them into values and Wrap into the collection wanted.
 */
using System.Text.Json;

namespace Ondrel.Engine;

internal sealed class ListFormat<TList, TItem> : Format<TList>
    where TList : class, IReadOnlyList<TItem>
{
    public override Given<TList>? Read(Node node, ContentReader reader)
    {
        if (node.Kind != JsonValueKind.Array)
            return reader.Wrong<TList>(node, "a list");
        // An item that gives null is left out, so of three items with one bad the other two
        // remain.
        return new Items([.. node.Items.Select(item => Format<TItem>.Instance.Read(item, reader)).OfType<Given<TItem>>()]);
    }

    public override TList Copy(TList value) => value is null ? null! : Wrap([.. value.Select(Format<TItem>.Instance.Copy)]);

    private static TList Wrap(TItem[] items) =>
        typeof(TList) == typeof(List<TItem>) ? (TList)(object)new List<TItem>(items) : (TList)(object)items;

    private sealed class Items(Given<TItem>[] items) : Given<TList>
    {
        public override TList Make(Linking linking)
        {
            var made = new TItem[items.Length];
            for (var i = 0; i < made.Length; i++)
                made[i] = items[i].Make(linking);
            return Wrap(made);
        }
    }
}
