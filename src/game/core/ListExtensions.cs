using System.Collections;

namespace Ondrel;

/// <summary>Random picks, each with a flag that chooses the generator, and what lists lack.</summary>
public static class ListExtensions
{
    extension<T>(IReadOnlyList<T> list)
    {
        public T PickRandom(bool seeded) => list[Draw(list.Count, seeded)];

        /// <summary>Up to <paramref name="count"/> elements at different places, in the order drawn.</summary>
        public List<T> PickRandom(int count, bool seeded)
        {
            List<T> rest = [.. list];
            return rest.PopRandom(Math.Min(count, rest.Count), seeded);
        }

        /// <summary>Up to as many elements as there are; one can come up again.</summary>
        public List<T> PickRandomCanPickMoreThanOnce(int count, bool seeded)
        {
            List<T> picked = [];
            while (picked.Count < Math.Min(count, list.Count))
                picked.Add(list.PickRandom(seeded));
            return picked;
        }

        public List<T> Duplicate() => [.. list];
    }

    extension<T>(IList<T> list)
    {
        /// <summary>From the last place down, so that a seed always gives the same order.</summary>
        public void Shuffle(bool seeded)
        {
            for (var i = list.Count - 1; i > 0; i--)
            {
                var other = Draw(i + 1, seeded);
                (list[i], list[other]) = (list[other], list[i]);
            }
        }
    }

    extension<T>(List<T> list)
    {
        public T PopRandom(bool seeded) => list.PopAt(Draw(list.Count, seeded));

        public List<T> PopRandom(int amount, bool seeded)
        {
            List<T> popped = [];
            while (popped.Count < amount)
                popped.Add(list.PopRandom(seeded));
            return popped;
        }

        public T PopFirst() => list.PopAt(0);

        public T PopLast() => list.PopAt(list.Count - 1);

        /// <summary>Nothing beyond the end.</summary>
        public T? Pop(int index) => index >= list.Count ? default : list.PopAt(index);

        public void SwitchPlaces(int indexOne, int indexTwo)
        {
            if ((uint)indexOne < list.Count && (uint)indexTwo < list.Count)
                (list[indexOne], list[indexTwo]) = (list[indexTwo], list[indexOne]);
        }

        /// <summary>Trades places with the element there; those between stay.</summary>
        public void MoveElementFromIndexToIndex(int fromIndex, int desiredIndex) =>
            list.SwitchPlaces(fromIndex, Math.Clamp(desiredIndex, 0, list.Count - 1));

        public void AddIfNotAlreadyOnList(T item)
        {
            if (!list.Contains(item))
                list.Add(item);
        }

        public void AddItemsIfNotAlreadyOnList(IEnumerable<T> items)
        {
            foreach (var item in items)
                list.AddIfNotAlreadyOnList(item);
        }

        /// <summary>Drops what is empty or has been destroyed.</summary>
        public void RemoveNullObjects() => list.RemoveAll(static item => !item.IsAlive());

        /// <summary>The action may change the list: its length is asked for each time.</summary>
        public void InteractThroughItems(Action<T>? action)
        {
            for (var i = 0; i < list.Count; i++)
                action?.Invoke(list[i]);
        }

        /// <summary>Calls the action with each index and pauses after it.</summary>
        public IEnumerator ActionBetweenItems(float timeBetweenItems, Action<int>? action) =>
            list.ActionBetweenItems(shuffleBetweenCycles: false, 1, timeBetweenItems, (_, index) => action?.Invoke(index));

        /// <summary>
        /// Goes through the list several times and calls the action with round and index. From so many pauses before the
        /// end on, each pause is longer than the one before.
        /// </summary>
        public IEnumerator ActionBetweenItems(
            bool shuffleBetweenCycles,
            int cycles,
            float timeBetweenItems,
            Action<int, int>? action,
            int startIncreasingDurationThreshold = 0,
            float timeBetweenItemsIncrease = 0
        )
        {
            var growFrom = cycles * list.Count - startIncreasingDurationThreshold;
            var pauses = 0;
            for (var cycle = 0; cycle < cycles; cycle++)
            {
                if (shuffleBetweenCycles)
                    list.Shuffle(seeded: true);
                for (var i = 0; i < list.Count; i++)
                {
                    action?.Invoke(cycle, i);
                    yield return Wait.Seconds(timeBetweenItems);
                    if (++pauses >= growFrom)
                        timeBetweenItems += timeBetweenItemsIncrease;
                }
            }
        }

        /// <summary>How long <see cref="ActionBetweenItems{T}(List{T}, bool, int, float, Action{int, int}?, int, float)"/> takes.</summary>
        public float GetTimeUntillTheEndOfListInteraction(
            int cycles,
            float timeBetweenItems,
            int startIncreasingDurationThreshold = 0,
            float timeBetweenItemsIncrease = 0
        ) =>
            cycles * list.Count * timeBetweenItems
            + timeBetweenItemsIncrease * startIncreasingDurationThreshold * (startIncreasingDurationThreshold + 1) / 2;

        private T PopAt(int index)
        {
            var taken = list[index];
            list.RemoveAt(index);
            return taken;
        }
    }

    /// <summary>Adds the numbers from 0 to one below the size.</summary>
    public static List<int> MakeAnIndexList(this List<int> list, int listSize)
    {
        list.AddRange(Enumerable.Range(0, listSize));
        return list;
    }

    private static int Draw(int count, bool seeded) => seeded ? RandomUtilities.RandomIntWithSeed(count) : RandomUtilities.RandomInt(count);
}
