namespace Ondrel;

/// <summary>The way out of one of the title's pages, for Escape and for whoever must close the page from outside.</summary>
public abstract class BackButtonWithToggleBasedOnInput : Component
{
    private Screen screen = null!;

    protected bool IsOnPage => screen.IsOpen;

    /// <summary>Gives the page its back button, which closes it unless it is told what else to do.</summary>
    public static T Add<T>(Screen page, Action? act = null)
        where T : BackButtonWithToggleBasedOnInput, new()
    {
        page.BackButton(act);
        var way = page.Object.Add<T>(way => ((BackButtonWithToggleBasedOnInput)way).screen = page);
        page.BackAction = way.GoBack;
        return way;
    }

    public void GoBack()
    {
        if (IsOnPage)
            screen.Back!.Click();
    }
}

public sealed class BackButtonWithToggleBasedOnInputCompendium : BackButtonWithToggleBasedOnInput
{
    public bool IsOnCompendium => IsOnPage;
}

public sealed class BackButtonWithToggleBasedOnInputCredits : BackButtonWithToggleBasedOnInput
{
    public bool IsOnCredits => IsOnPage;
}

public sealed class BackButtonWithToggleBasedOnInputGameStats : BackButtonWithToggleBasedOnInput
{
    public bool IsOnGameStats => IsOnPage;
}

public sealed class BackButtonWithToggleBasedOnInputPatchNotes : BackButtonWithToggleBasedOnInput
{
    public bool IsOnPatchNotes => IsOnPage;
}

public sealed class BackButtonWithToggleBasedOnInputDailyRunCanvas : BackButtonWithToggleBasedOnInput
{
    public bool IsOnDailyRunCanvas => IsOnPage;
}
