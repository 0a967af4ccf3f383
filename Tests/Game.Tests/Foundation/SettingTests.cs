/*
 * Drives ManageSetting's count of errors: three leave the settings alone, the fourth clears them
 * but keeps the account and its history.
 */
namespace Varnok.Tests;

public sealed class SettingTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_fourth_error_of_a_day_starts_settings_anew_and_keeps_accounts()
    {
        var settings = ManageSetting.GI();
        settings.SetInt("MusicUnOpen", 1);
        settings.SetInt(ManageSetting.FastDays, 1);
        // Reset does not clear what was stored: MusicUnOpen is still 1 after the three errors that
        // follow.
        settings.Reset();
        settings.SetString("user_device", "张三丰");
        settings.SetString("user_His_张三丰", "secret");

        for (int i = 0; i < 3; i++) settings.AddErrorTimes();
        Assert.Equal(1, settings.GetInt("MusicUnOpen"));

        settings.AddErrorTimes();
        Assert.Equal(0, settings.GetInt("MusicUnOpen"));
        Assert.False(KV.GI().bIsFastMode); // what the page says now is how the game runs
        Assert.Equal("张三丰", settings.GetString("user_device"));
        Assert.Equal("张三丰", Assert.Single(settings.getUserHis()).name);
    }
}
