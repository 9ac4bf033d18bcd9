/*
 * Reads the command line, picks one tool by it and turns the outcome into an exit code. Options
 * such as --list or --bots are tried first, then the words that remain are matched by their count
 * and first word, and whatever fits nothing prints the help. Tools that can fail return their own
 * code; the others fall through to 0. A mistake in the arguments travels as a FormatException from
 * wherever it is noticed, also from deep within a script, and ends here.
 */
using Ondrel.Look;

// The text is written by hand and nothing checks it against the code: a new option, step or tool
// has to be added here as well as where it is read. The indentation of the closing quotes is cut
// from every line.
const string Help = """
    ./look SCENE-OR-SCREEN FILE.png [--seed N] [--size WxH] [--language CODE] [--do "wait 1.5; click 640,360; key Space"] [--bot SKILL [--character NAME]]
        shows a scene in the real window, plays the steps and saves what is on the screen
        steps: wait SECONDS, move X,Y, click X,Y, right-click X,Y, drag X,Y X,Y, hold, release, scroll N, key NAME [SECONDS], size WxH, shot FILE.png
        places count from the upper left of a picture of 1920 by 1080
        --pad lets keys or a pad play, as in a run that was entered with them
        in the battle, a bot can play while the steps wait
        --pace draws every frame in real time, and prints the longest of each step
        --log also prints what the game logs; else only what goes wrong is printed
    ./look die|blessing|effect NAME FILE.png
        shows one thing in a battle with its tooltip; all that works on a scene works here too
    ./look figures|icons|blessings|sceneries|effects FILE.png [--of NAME]
        shows all that there is on one sheet, or what has that word in its name; of a figure, its clips frame by frame
    ./look battles FOLDER [--of NAME]
        saves a picture of every battle on the maps, or of those with that word in their own name or in an enemy's
    ./look icon FILE.ico
        draws the program's icon in all its sizes, as src/desktop has it
    ./look rules FILE.txt [--language CODE]
        writes down what every action, effect, blessing, modifier and event option says, as a player reads it
    ./look sounds FOLDER [--of NAME]
        writes every recording as the game makes it, or those with that word in their names; each take has a folder of its own
    ./look --import FILE.csv
        reads a table of names, silver, loot and chances as the example import does, and prints it
    ./look --dice FILE.csv [--character NAME]
        reads a table of dice, and prints their entries for content/dice
        a row has a name, a tier and six faces, as "Purify 3" or "Corrupt 1 + Purify 4"; the first row is the header
    ./look --actions
        names the actions that mods can give to dice, to virtues and to enemies
    ./look --list
        names what can be shown
    ./look --bench [--seconds N] [--size WxH]
        measures how fast a full battle runs
    ./look --bots N [--seed S] [--skill careful|ascetic|curious|careless|wild] [--character NAME] [--level N] [--anomaly N] [--goddess N] [--modifiers] [--pad] [--reload] [--tally] [--each]
        plays N whole runs without a window, says how many were won, where the others ended, and what went wrong
        the characters take turns, unless one is named; curious takes any reward, wild presses anything anywhere
        all are at level 6, on the lowest rung of both ladders, unless others are named
        --daily plays the daily runs of N days; the seed is the number of the first, counted from 4 April 2024
        --modifiers gives each run up to seven modifiers that go together, drawn from its seed
        --reload closes the game at random moments, continues from the save, and compares
        --each prints a line for each run, to be compared before and after a change that should change nothing
        --tally lists the wins of each character, what each battle costs, and the enemies never met; it doesn't measure the waits
            a curious bot's also shows the pieces that are worth too little or too much
    ./look --career [--seed S]
        plays run after run on one new profile, against weakened enemies, and says after how many each thing has opened
    """;

// Only a FormatException is caught. Its message is shown to the user as it stands, so whoever
// throws one words it for them; any other exception ends the program with its stack trace.
try
{
    var words = new Words(args);
    // The order decides. An option wins over the words, so "--list" beside a scene and a file only
    // lists. The fixed words and the sheets stand before the pattern for any scene and file, which
    // would otherwise take "icon FILE.ico" for a scene named icon. A new tool of two words
    // therefore belongs above that last pattern. Three words whose first is no known kind match
    // nothing and lead to the help.
    if (words.Has("--list"))
        Pictures.List();
    else if (words.Has("--actions"))
        ModActions.Print();
    else if (words.Has("--import"))
        return TableImport.RunLoot(words);
    else if (words.Has("--dice"))
        return TableImport.RunDice(words);
    else if (words.Has("--bench"))
        return Bench.Run(words);
    else if (words.Has("--career"))
        return Career.Run(words);
    else if (words.Has("--bots"))
        return Bots.Run(words);
    else if (words.Rest is ["battles", var folder])
        return Pictures.TakeBattles(folder, words);
    else if (words.Rest is ["icon", var icon])
        IconFile.Write(icon);
    else if (words.Rest is ["rules", var rules])
        Rules.Write(rules, words.Text("--language", "en"));
    else if (words.Rest is ["sounds", var recordings])
        SoundFiles.Write(recordings, words);
    else if (words.Rest is [var kind, var sheet] && Sheet.Names.Contains(kind))
        return Sheet.Take(kind, sheet, words);
    else if (words.Rest is [var family, var name, var picture] && ThingSamples.Kinds.Contains(family))
        return Pictures.Take(family, name, picture, words);
    else if (words.Rest is [var scene, var file])
        return Pictures.Take(scene, file, words);
    else
        Console.WriteLine(Help);
    // Reached by the tools that return no code, and by the help, which so counts as success.
    return 0;
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    // Tells a script that the arguments were wrong, apart from the 1 that Pictures returns when
    // its window doesn't open.
    return 2;
}
