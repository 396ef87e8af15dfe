using System.Net;
using System.Text;

namespace Local;

/// <summary>The maker's pages, as far as the game leads there: a questionnaire, and the page on which it ends. The player's own browser reads them from this machine, so the game hears how far they come.</summary>
sealed class MakersSite
{
    public const string Host = "pricklepear.example";
    const string Last = "/survey/thanks";

    readonly HttpListener listener;
    readonly string here;
    Action<string> started = static _ => { };

    public MakersSite()
    {
        listener = OwnListener.Start(out here);
        _ = Task.Run(Listen);
    }

    public void Open(Uri page, Action<string> started)
    {
        this.started = started;
        World.Current.Platform.Open(here + page.PathAndQuery);
    }

    async Task Listen()
    {
        while (true)
        {
            var call = await listener.GetContextAsync().ConfigureAwait(false);
            string path = call.Request.Url!.AbsolutePath;
            // The game is told before the page is sent, so that it knows by the time the player has read it.
            MainThread.Run(() => started($"https://{Host}{path}"));
            try
            {
                call.Response.ContentType = "text/html; charset=utf-8";
                call.Response.Close(Encoding.UTF8.GetBytes(Page(path == Last ? Thanks : Questions)), willBlock: false);
            }
            // The player has closed the page before it was there, and may open the next one.
            catch (Exception e) when (e is IOException or HttpListenerException) { call.Response.Abort(); }
        }
    }

    static string Page(string content) => $$"""
        <!doctype html><meta name="viewport" content="width=device-width"><title>PricklePear Cottage</title>
        <style>
          body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #8bd06a; font: 20px/1.5 system-ui, sans-serif; color: #3a2470 }
          main { box-sizing: border-box; width: min(560px, 94vw); padding: 36px 44px; background: #fff7e8; border: 8px solid #7a5ce0; border-radius: 32px }
          h1 { margin-top: 0; font-size: 32px } fieldset { margin: 0 0 20px; padding: 0; border: 0 } legend { font-weight: 700 } label { margin-right: 18px; white-space: nowrap }
          button { padding: 14px 36px; border: 0; border-radius: 20px; background: #4caf2a; color: #fff; font: 700 22px system-ui, sans-serif; cursor: pointer }
        </style><main>{{content}}</main>
        """;

    static string Questions => $"""
        <h1>How do you like the cottage?</h1><form action="{Last}">
        {Question("levels", "The levels are", "too easy", "just right", "too hard")}
        {Question("decorating", "Decorating is", "dull", "nice", "the best part")}
        {Question("friends", "Would you tell a friend?", "no", "maybe", "I did")}
        <button>Done</button></form>
        """;

    static string Question(string name, string words, params ReadOnlySpan<string> answers)
    {
        var choices = new StringBuilder();
        foreach (string answer in answers) choices.Append($"<label><input type=radio required name={name} value=\"{answer}\"> {answer}</label>");
        return $"<fieldset><legend>{words}</legend>{choices}</fieldset>";
    }

    const string Thanks = "<h1>Thank you!</h1>Sorrel has something for you. She's waiting in the game.";
}
