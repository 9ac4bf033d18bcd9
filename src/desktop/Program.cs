Console.WriteLine("Ondrel");
