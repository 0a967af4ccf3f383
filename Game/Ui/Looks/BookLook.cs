namespace Varnok;

/// <summary>A seal on the cover of books (火, 水, 刃 ...), and the letters in the name of an art that earn it.</summary>
public sealed class BookLook
{
    public string id = "", name = "", letters = "";

    /// <summary>The element that everybody takes it for. Arts of another one don't bear it.</summary>
    public string element = "";
}
