namespace Varnok;

/// <summary>A save the player can choose: what it is called, and its slot.</summary>
public sealed record SD_TitleC(string title, string path);
