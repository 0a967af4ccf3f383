namespace Varnok;

/// <summary>A cell of a table.</summary>
public sealed class EM_CD_Cell : Input
{
    /// <summary>The least width of its column.</summary>
    public int Width { get; init; }

    /// <summary>It is only read.</summary>
    public bool IsFixed { get; init; }

    /// <summary>The player wrote in it.</summary>
    public Action? Written { get; set; }

    /// <summary>What the player's hand leaves there; strange characters are left out.</summary>
    public void Write(string text)
    {
        if (IsFixed || text == Text) return;
        Text = Validation.Clean(text);
        Written?.Invoke();
    }
}
