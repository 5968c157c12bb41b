Console.WriteLine("Vexils");
