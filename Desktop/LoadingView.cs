using Avalonia.Controls;

namespace Varnok.Desktop;

/// <summary>The cover stays closed until the server has said which version is the newest.</summary>
public sealed class LoadingView : UserControl
{
    public LoadingView() => DataContextChanged += (_, _) => { if (DataContext is Loading loading) Content = Cover.Create(loading.m_oProgressL.Text); };
}
