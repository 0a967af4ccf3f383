using System.ComponentModel;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>
/// Words of a story: what is told fills the column, the player speaks from its left, the others from its right.
/// </summary>
public class PlotWords : Panel
{
    const double Column = 588, Speech = 440;
    static readonly IBrush Own = new SolidColorBrush(Color.Parse("#2F6E53")), Others = new SolidColorBrush(Color.Parse("#8C5E00"));

    PlotText? told;

    public PlotWords() => DataContextChanged += (_, _) => Show(DataContext as PlotText);

    void Show(PlotText? next)
    {
        if (told != null) told.m_oTE.PropertyChanged -= OnTyped;
        told = next;
        Children.Clear();
        if (told == null) return;
        told.m_oTE.PropertyChanged += OnTyped;
        bool isSaid = told.Speaker.Length > 0;
        (Width, HorizontalAlignment) = (isSaid ? Speech : Column, isSaid && !told.IsHero ? HorizontalAlignment.Right : HorizontalAlignment.Left);
        Children.Add(Dress(new TypedText { Model = told.m_oTE }, isSaid));
        Children.Add(Dress(new InkText { Model = told.Read }, isSaid));
        Swap();
    }

    TextBlock Dress(TextBlock text, bool isSaid)
    {
        text.Classes.Add("body");
        (text.FontSize, text.LineHeight) = (27, 42);
        if (isSaid) text.Foreground = told!.IsHero ? Own : Others;
        return text;
    }

    void OnTyped(object? sender, PropertyChangedEventArgs e) => Swap();

    /// <summary>Colours and links come with the last letter.</summary>
    void Swap() => (Children[0].IsVisible, Children[1].IsVisible) = (told!.m_oTE.IsTyping, !told.m_oTE.IsTyping);
}
