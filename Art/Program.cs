Console.WriteLine("Nothing to bake yet.");
