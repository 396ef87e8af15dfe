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
    string questions = "", thanks = "";
    Action<string> started = static _ => { };

    public MakersSite()
    {
        listener = OwnListener.Start(out here);
        _ = Task.Run(Listen);
    }

    public void Open(Uri page, Action<string> started)
    {
        this.started = started;
        (questions, thanks) = (Questions, Thanks);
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
                call.Response.Close(Encoding.UTF8.GetBytes(path == Last ? thanks : questions), willBlock: false);
            }
            // The player has closed the page before it was there, and may open the next one.
            catch (Exception e) when (e is IOException or HttpListenerException) { call.Response.Abort(); }
        }
    }

    static string Page(string content) => $$"""
        <!doctype html><html lang="{{Localisation.Culture.Name}}"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>PricklePear Cottage</title>
        <style>
          body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #8bd06a; font: 20px/1.5 system-ui, sans-serif; color: #3a2470 }
          main { box-sizing: border-box; width: min(560px, 94vw); padding: 36px 44px; background: #fff7e8; border: 8px solid #7a5ce0; border-radius: 32px }
          h1 { margin-top: 0; font-size: 32px } fieldset { margin: 0 0 20px; padding: 0; border: 0 } legend { font-weight: 700 } label { margin-right: 18px; white-space: nowrap }
          button { padding: 14px 36px; border: 0; border-radius: 20px; background: #4caf2a; color: #fff; font: 700 22px system-ui, sans-serif; cursor: pointer }
        </style><main>{{content}}</main>
        """;

    static string Text(string term) => WebUtility.HtmlEncode(Localisation.Text(term));

    static string Questions => Page($"""
        <h1>{Text("survey_page")}</h1><form action="{Last}">{Question("levels")}{Question("decorating")}{Question("friends")}<button>{Text("survey_done")}</button></form>
        """);

    /// <summary>The answers stand behind it in the text table. They are sent by their numbers, whatever the language.</summary>
    static string Question(string name)
    {
        string[] words = Text("survey_" + name).Split('|');
        var answers = words.Skip(1).Select((answer, i) => $"<label><input type=radio required name={name} value={i + 1}> {answer}</label>");
        return $"<fieldset><legend>{words[0]}</legend>{string.Concat(answers)}</fieldset>";
    }

    static string Thanks => Page($"<h1>{Text("purchase_success_title")}</h1>{Text("survey_thanks_text")}");
}
