Console.WriteLine("Kvo: no measurement yet.");
