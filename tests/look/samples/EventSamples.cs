/*
 * Starts story events by name for a player equipped to meet them. The samples differ only in the
 * name that they give to Visit, which passes it to NodeVisit.Begin together with one setup action.
 * That action skips the lessons and then adds sentinels, gold and dice, so a change to it reaches
 * all the events here.
 */
namespace Ondrel.Look;

/// <summary>
/// The first page of each event, for a player with two sentinels. The story takes a while: look with <c>--do "wait 6"</c>.
/// </summary>
internal static class EventSamples
{
    [Sample]
    public static void EventDustyAmphitheater() => Visit("DustyAmphitheater");

    [Sample]
    public static void EventDicesmithStatue() => Visit("DicesmithStatue");

    [Sample]
    public static void EventMessageBottle() => Visit("MessageBottle");

    [Sample]
    public static void EventStraySentinel() => Visit("StraySentinel");

    [Sample]
    public static void EventHermitsScales() => Visit("HermitsScales");

    [Sample]
    public static void EventReefRuins() => Visit("ReefRuins");

    [Sample]
    public static void EventCrater() => Visit("Crater");

    [Sample]
    public static void EventAltarOfFractals() => Visit("AltarOfFractals");

    [Sample]
    public static void EventAncestralForge() => Visit("AncestralForge");

    [Sample]
    public static void EventMysteriousFountain() => Visit("MysteriousFountain");

    [Sample]
    public static void EventTinkeringLab() => Visit("TinkeringLab");

    [Sample]
    public static void EventOilSpring() => Visit("OilSpring");

    [Sample]
    public static void EventTempleOfTheBlindGod() => Visit("TempleOfTheBlindGod");

    [Sample]
    public static void EventDiceCage() => Visit("DiceCage");

    [Sample]
    public static void EventElderDicesmith() => Visit("ElderDicesmith");

    [Sample]
    public static void EventForgottenWorkshop() => Visit("ForgottenWorkshop");

    [Sample]
    public static void EventOldAssembler() => Visit("OldAssembler");

    [Sample]
    public static void EventSentinelJunkyard() => Visit("SentinelJunkyard");

    [Sample]
    public static void EventForsakenPlanetarium() => Visit("ForsakenPlanetarium");

    /// <summary>
    /// The name goes on unchanged, so it must be one that NodeVisit.Begin can resolve; the compiler
    /// can't catch a misspelling.
    /// </summary>
    private static void Visit(string name) => NodeVisit.Begin(name, static () =>
        {
            // Begin takes a single setup action, and this lambda fills that place, so the lessons
            // have to be skipped from inside it.
            NodeVisit.SkipLessons();
            NodeVisit.AddSentinels("BastionTurtle", "DartWren");
            PlayerData.Instance.ModifyGold(100);
            // The elder dicesmith won't meet a player who has only starter dice.
            var found = AssetsReference.Asset<PlayerDice>("StarlightDie");
            // Three found dice go to the front of the pool, which gives the player something
            // besides the starter dice.
            PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(found, 3, insertAsFirst: true, updateDicePoolText: true);
        });
}
