using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One choice out of a short list of words.</summary>
public partial class DropDown : Widget
{
    public ObservableCollection<string> Items { get; } = [];

    [ObservableProperty]
    public partial string? Value { get; set; }

    /// <summary>Hears what the player chose, not what the game sets.</summary>
    public Action? Changed { get; set; }

    /// <summary>The player picks another word.</summary>
    public void Choose(string word) => Touch(() =>
    {
        if (word == Value) return;
        Value = word;
        Changed?.Invoke();
    });

    /// <summary>Offers other words.</summary>
    public void Offer(IEnumerable<string> words, string? chosen)
    {
        Items.Clear();
        foreach (string word in words) Items.Add(word);
        Value = chosen;
    }
}
