Console.WriteLine("Vantoq");
