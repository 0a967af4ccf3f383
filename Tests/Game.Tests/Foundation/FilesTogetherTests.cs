namespace Varnok.Tests;

/// <summary>Files that belong together change together, whenever the program is killed.</summary>
public sealed class FilesTogetherTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string Text(string name) => File.ReadAllText(Path.Combine(folder, name));

    void Put(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, name))!);
        File.WriteAllText(Path.Combine(folder, name), text);
    }

    [Theory]
    [InlineData(".begun", "old")] // killed while it wrote the new files
    [InlineData(".complete", "new")] // killed while it put them in their places
    public void After_a_kill_all_of_them_are_old_or_all_are_new(string reached, string expected)
    {
        SaveFiles.WriteTogether(folder, new Dictionary<string, string> { ["a/places"] = "old", ["b/persons"] = "old" });
        Put($"{reached}/b/persons", "new");
        Put("a/places", expected);
        SaveFiles.FinishTogether(folder);
        Assert.Equal((expected, expected), (Text("a/places"), Text("b/persons")));
        SaveFiles.WriteTogether(folder, new Dictionary<string, string> { ["a/places"] = "newest" });
        Assert.Equal(["a", "b"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName).Order());
    }
}
