return Ondrel.Launcher.Run();
