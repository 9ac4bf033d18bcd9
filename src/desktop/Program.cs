// The launcher's result becomes the exit code of the process.
return Ondrel.Launcher.Run(isForDevelopers: args.Contains("--dev"));
