using kvo.app.workshop;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.store;
using Microsoft.Data.Sqlite;

namespace kvo.app;

/// <summary>Shows in the window why the game can't start: what is wrong, where, and what the player can do.</summary>
static class StartFailure
{
    // The error codes of SQLite, Unix and Windows for these problems.
    const int SqliteFull = 13, UnixFull = 28, WindowsFull = unchecked((int)0x80070070);

    // A user may have less room than the disk. SQLite only says that it can't write then.
    const int SqliteWriteFailed = 778, LinuxQuota = 122, MacQuota = 69;

    const int SqliteReadOnly = 8, SqliteCantOpen = 14, UnixReadOnly = 30;

    /// <summary>
    /// Shows the failure until the player closes the game. The program then ends with an error code.
    /// </summary>
    public static void Show(LocalGame game, Exception failure)
    {
        Console.Error.WriteLine($"The game can't start. {failure.Message}");
        Log.Error(failure, "start");
        Environment.ExitCode = 1;
        if (!game.TakeLetters())
        {
            game.Host.Quit();
            return;
        }
        var (what, wayOut) = Explain(failure);
        var screen = Stage.Show(new WorkshopAssets().FindTemplate("StartFailure")!);
        screen.Find<TextLabel>("Panel/What")!.Text = what;
        screen.Find<TextLabel>("Panel/WayOut")!.Text = wayOut;
        screen.Find<TextLabel>("Panel/Where")!.Text = failure is SqliteException
            ? $"{game.Host.Options.DataFolder}: {failure.Message}" : failure.Message;
        screen.Find<Button>("Panel/Close")!.Click.Add(game.Host.Quit);
        screen.Add<ClosingKeys>();
    }

    public static (string What, string WayOut) Explain(Exception failure) => failure switch
    {
        StoreInUseException => ("ゲームはもう開いています。", "開いている画面で遊んでください。"),
        _ when IsFull(failure) => ("ディスクがいっぱいです。", "いらないファイルを消してから、もう一度始めてください。"),
        SqliteException { SqliteErrorCode: SqliteReadOnly or SqliteCantOpen } or UnauthorizedAccessException
            or IOException { HResult: UnixReadOnly } =>
            ("ゲームのフォルダーに書きこめません。",
                "下の場所に書きこめるようにするか、\nゲームを自分のフォルダーに移してください。"),
        NewerStoreException =>
            ("セーブデータは、新しい版のゲームのものです。", "新しい版のゲームで遊んでください。\nデータはそのまま残っています。"),
        { InnerException: { } inner } => Explain(inner),
        _ => ("思いがけないことが起きました。", "もう一度始めてください。\n続くときは、下の文を開発者に伝えてください。"),
    };

    public static bool IsFull(Exception failure) => failure
        is SqliteException { SqliteExtendedErrorCode: SqliteFull or SqliteWriteFailed }
        or IOException { HResult: UnixFull or WindowsFull or LinuxQuota or MacQuota };

    /// <summary>Enter and Escape close the game like the button, as in its other windows.</summary>
    sealed class ClosingKeys : Component
    {
        protected override void OnFrame()
        {
            if (Keyboard.Current.IsDecidePressed || Keyboard.Current.IsBackPressed) GameHost.Running.Quit();
        }
    }
}
