Console.WriteLine("Kvo: the game is not built yet.");
