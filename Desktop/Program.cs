Console.WriteLine("丹途百年");
