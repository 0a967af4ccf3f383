using System.Globalization;

namespace Varnok.Art;

/// <summary>Bakes every drawing of the game into a bitmap: <c>Art SOURCES OUTPUT</c>. The build calls it.</summary>
static class Program
{
    static int Main(string[] args)
    {
        if (args is not [var sources, var output])
        {
            Console.Error.WriteLine("Usage: Art SOURCES OUTPUT (the folder with Icons and Portraits, and where the bitmaps go)");
            return 2;
        }
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture; // numbers in drawings have a point
        Faces.Folder = Path.Combine(sources, "Portraits");
        Icons.Folder = Path.Combine(sources, "Icons");
        Oven.Bake(output,
        [
            .. Faces.All(), .. Faces.Story(), .. Creatures.All(), .. Icons.All(), .. Goods.All(), .. Books.All(),
            .. Scenes.All(), .. Places.All(), .. Places.Maps(), .. Places.Tales(), .. Battle.Things(), .. Battle.Everybody(), .. Faces.StoryBodies(),
        ]);
        ProgramIcon.Write(Path.Combine(output, "物", "印.webp"), Path.Combine(output, "Varnok.ico"));
        Sounds.Soundbook.Make(Path.Combine(output, "声"));
        return 0;
    }
}
