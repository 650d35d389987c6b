Console.WriteLine("Kvo: the content builder has nothing to build yet.");
