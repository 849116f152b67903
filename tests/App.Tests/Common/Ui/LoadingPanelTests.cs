/*
 * Drives the loading panel, popups and scene changes through a headless window, then checks what a
 * user would see and which callbacks ran. The constructor puts the panel's overlay on the stage
 * and opens the window before a test begins. Network tests set server.Reply, send through the
 * panel, let the window run until the error shows and then click a button. The callbacks write to
 * events, so its contents tell how a request ended. Popup and scene tests move time on with
 * RunFor, so the length and order of those steps are part of what they check.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using static Vantoq.Common.Widgets;

namespace Vantoq.App.Tests;

/// <summary>Tests the loading panel, which shows failed requests and offers to send them again, and popups.</summary>
public class LoadingPanelTests : NetTest
{
    readonly Picture overlay;
    readonly ErrorProvider loadingPanel;
    /// <summary>
    /// xUnit creates a new instance for every test case, so this list starts empty and entries from
    /// one case can't reach another.
    /// </summary>
    readonly List<string> events = [];
    readonly Avalonia.Controls.Window window;

    public LoadingPanelTests()
    {
        // Gives two things that belong together: the overlay, whose Active tells whether the panel
        // covers the screen, and the component that sends requests and holds the texts and
        // buttons.
        overlay = ScreenLoadingPanel(out loadingPanel);
        stage.ShowScene(new Picture("Canvas") { Colour = Colours.Background, Children = [overlay] });
        window = TestWindow.Show(stage);
    }

    /// <summary>
    /// Hands over a function instead of a finished request, because a retry has to build and send a
    /// new one. A good reply fills rows and adds "done"; a failure adds nothing until the user
    /// gives up.
    /// </summary>
    void SendRequest() =>
        loadingPanel.Send(
            callback => new Request(AnyEndpoint).ReadRows(rows, callback, "Loaded."),
            () => events.Add("done"),
            () => events.Add("gave up")
        );

    [AvaloniaTheory]
    [InlineData("never comes")]
    [InlineData("cut off")]
    [InlineData("wrong")]
    public void After_a_faulty_reply_the_request_can_be_sent_again(string fault)
    {
        // The timeout is shared by all requests, so its value is kept here and put back before the
        // retry, which then has the normal time for its answer.
        var timeout = Http.RequestTimeout;
        if (fault == "never comes")
            Http.RequestTimeout = TimeSpan.FromMilliseconds(150);
        // Null leaves the request unanswered until the 150 ms are over. "wrong" gets a complete
        // reply that holds a database error. "cut off" reaches the last arm, whose text is then
        // broken off by HangsUpHalfway.
        server.Reply = _ =>
            fault switch
            {
                "never comes" => null,
                "wrong" => "MySQL Error: gone away",
                _ => "a long reply",
            };
        server.HangsUpHalfway = fault == "cut off";
        SendRequest();
        Assert.True(overlay.Active && loadingPanel.LoadingTextObj.Active && !loadingPanel.errorObj.Active);
        window.WaitUntil(() => loadingPanel.errorObj.Active);
        Assert.Equal(Terms.Get("ConnectionError"), loadingPanel.errorTxt.Value);
        // A failed reply must leave the rows that were there before untouched.
        Assert.Equal("old", rows[0][0]);

        (server.Reply, server.HangsUpHalfway, Http.RequestTimeout) = (_ => "new", false, timeout);
        window.Click(loadingPanel.retryObj);
        // The new answer may already be in when this line runs, so a hidden overlay is as good as
        // a visible loading text.
        Assert.True(loadingPanel.LoadingTextObj.Active || !overlay.Active);
        window.WaitUntil(() => !overlay.Active);
        // One single entry proves that the failed attempt ran neither callback.
        Assert.Equal(["done"], events);
        Assert.Equal("new", rows[0][0]);
    }

    /// <summary>
    /// These replies arrive whole, so the message must be chosen by their text. Of the three, "not
    /// allowed" takes the retry button away, while the other two leave it.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("error: not allowed", "NotAllowedNow", false)]
    [InlineData("error: too much text, try again later", "TryLater", true)]
    [InlineData("error: className is missing", "ServerRefused", true)]
    public void A_refused_request_isnt_reported_as_a_lost_connection(string reply, string messageTerm, bool canTryAgain)
    {
        server.Reply = _ => reply;
        SendRequest();
        window.WaitUntil(() => loadingPanel.errorObj.Active);
        window.SavePicture("refused-" + messageTerm);
        Assert.Equal((Terms.Get(messageTerm), canTryAgain), (loadingPanel.errorTxt.Value, loadingPanel.retryObj.Active));
    }

    [AvaloniaFact]
    public void Requests_that_have_succeeded_arent_sent_again_after_a_failure()
    {
        // Builds a sender whose script name appears again in server.Requests, which is how the
        // order of sending is checked below.
        Action<Action<string>> RequestTo(string script) => callback => new Request(new(script)).ReadRows(rows, callback, "Loaded.");
        server.Reply = script => script == "second" ? "error" : "";
        loadingPanel.SendSequentially(
            [RequestTo("first"), RequestTo("second"), RequestTo("third")],
            () => events.Add("done"),
            () => events.Add("gave up")
        );
        window.WaitUntil(() => loadingPanel.errorObj.Active);
        server.Reply = _ => "";
        window.Click(loadingPanel.retryObj);
        // Waits for an entry in events too, so that the checks don't run before the final
        // callback.
        window.WaitUntil(() => !overlay.Active && events.Count > 0);
        // "first" succeeds, "second" fails and stops the sequence before "third". The retry
        // resumes at "second", so "first" stands here once and "second" twice.
        Assert.Equal(["first", "second", "second", "third"], server.Requests.Select(call => call.Script));
        Assert.Equal(["done"], events);
    }

    [AvaloniaFact]
    public void Giving_up_hides_the_panel()
    {
        server.Reply = _ => "error";
        SendRequest();
        window.WaitUntil(() => loadingPanel.errorObj.Active);
        window.Click(loadingPanel.detailsButton!);
        // The details hold the server's own reply, "error", behind the prefix "error: ", whereas
        // errorTxt shows a message made for users.
        Assert.Equal((true, "error: error"), (loadingPanel.detailsTxt!.Active, loadingPanel.detailsTxt.Value));
        window.Click(loadingPanel.okBtn);
        Assert.False(overlay.Active);
        Assert.Equal(["gave up"], events);
    }

    [AvaloniaFact]
    public void Users_can_give_up_waiting_for_a_slow_server()
    {
        // No server takes part: the panel calls the function, which stores the callback, and the
        // test decides when the reply comes.
        Action<string> onReply = null!;
        loadingPanel.Send(callback => onReply = callback, () => events.Add("done"), () => events.Add("gave up"));
        window.RunFor(2);
        Assert.False(loadingPanel.stopWaitingButton.Active); // the button to give up only appears when an answer takes long
        window.RunFor(3);
        window.Click(loadingPanel.stopWaitingButton);
        // A reply that comes after the user has given up must be ignored; otherwise "done" would
        // follow "gave up".
        onReply("Loaded.");
        Assert.False(overlay.Active);
        Assert.Equal(["gave up"], events);
    }

    [AvaloniaFact]
    public void Popups_can_be_closed_and_opened_again()
    {
        var canvas = stage.Scene!;
        // With instantiateCopy off, the opener keeps one popup: closing makes it inactive and
        // opening brings the same object back. With it on, closing destroys the popup.
        var opener = canvas.Attach(new PopupOpener { popupPrefab = () => MessagePopup("Ok", "Ok"), instantiateCopy = false });
        var popup = opener.OpenPopup2();
        window.RunFor(.5);
        // The scale reaches 1 when the opening animation has ended; a background directly below
        // the popup covers everything else on the canvas.
        Assert.Equal(1, popup.Scale.X, 3);
        Assert.Equal(popup.SiblingIndex - 1, canvas.Find("PopupBackground")!.SiblingIndex);
        window.Click(popup.Find<SpecialButton>()!);
        window.RunFor(.1);
        Assert.Same(popup, opener.OpenPopup2()); // the first popup is still closing
        window.RunFor(1);
        // The closing that was under way would have ended by now, so a visible popup shows that
        // opening it again has cancelled the closing.
        Assert.True(popup.IsShown);
        Close(popup);
        window.RunFor(1);
        Assert.False(popup.Active);

        opener.instantiateCopy = true;
        var copy = opener.OpenPopup2();
        window.RunFor(.5);
        window.Click(copy.Find<SpecialButton>()!);
        window.RunFor(1);
        Assert.True(copy.IsDestroyed);
        Assert.Null(canvas.Find("PopupBackground"));
    }

    [AvaloniaFact]
    public void The_background_of_a_popup_covers_the_window_after_a_change_of_its_size()
    {
        Popup.Show(MessagePopup("Ok", "Ok"));
        window.RunFor(.5);
        ((StageView)window.Content!).FixedCanvasHeight = Stage.MaxCanvasHeight;
        window.RunFor(.1);
        var background = stage.Find("PopupBackground")!;
        // The local point (0, 0) is the centre of the background. Its position is compared as
        // well, since a background of the right size could still be shifted and leave a strip
        // uncovered.
        Assert.Equal((stage.Root.Size, stage.Root.Size * .5), (background.Size, background.ToScreen((0, 0))));
    }

    [AvaloniaFact]
    public void A_popup_can_be_used_and_closed_with_the_keyboard_alone()
    {
        var name = TextInput("name");
        void CloseForm()
        {
            events.Add("closed");
            Close(name);
        }
        // AsCancel ties the button to Escape, so that key runs CloseForm. Close gets the input and
        // closes the popup around it.
        Popup.Show(
            PopupPanel("Help", null, name, PrimaryButton("Send", () => events.Add("sent")), SecondaryButton("Close", CloseForm).AsCancel())
        );
        window.RunFor(.5);
        // Nothing has been clicked, so the text arrives only if the popup has given the input the
        // focus.
        window.Type("Salma");
        Assert.Equal("Salma", name.Value);
        window.Press(PhysicalKey.Escape);
        window.RunFor(1);
        Assert.True(name.IsDestroyed);
        Assert.Equal(["closed"], events);
    }

    [AvaloniaFact]
    public void A_popup_that_is_closing_ignores_clicks()
    {
        // Send captures this variable before the popup exists, so it needs a value first; the real
        // one is there before a click can run Send.
        Picture panel = null!;
        panel = Popup.Show(PopupPanel("Help", null, PrimaryButton("Send", Send), SecondaryButton("Close", () => events.Add("left"))));
        window.RunFor(.5);
        window.Click(panel.Find("Send")!);
        // No time passes between the clicks, so the popup is still on the screen, but closing,
        // when this one lands.
        window.Click(panel.Find("Close")!);
        Assert.Equal(["sent"], events);

        void Send()
        {
            events.Add("sent");
            Close(panel);
        }
    }

    [AvaloniaFact]
    public void The_second_half_of_a_double_click_doesnt_answer_the_question_that_the_first_half_has_opened()
    {
        SceneObject ShowQuestion() => Popup.Show(ConfirmationPopup("Help", "Help", "Send", () => events.Add("sent"))).Find("Send")!;
        var yesButton = ShowQuestion();
        window.RunFor(.4);
        window.Press(PhysicalKey.Enter); // a second press of Enter doesn't answer the question either
        // The position has to be taken while the button is on the screen, because the later clicks
        // go to the bare point.
        var position = window.ToWindowPoint(yesButton);
        Close(yesButton);
        window.RunFor(1);

        window.ClickAt(position);
        yesButton = ShowQuestion();
        window.RunFor(.4);
        // At .4 after opening the click is ignored, and at .5 it counts. The ignored click doesn't
        // start the wait anew, since the next one comes just .1 later.
        window.ClickAt(position);
        Assert.Empty(events);
        window.RunFor(.1);
        window.ClickAt(position);
        Assert.Equal(["sent"], events);
    }

    [AvaloniaFact]
    public void Scenes_change_while_the_screen_is_faded_out()
    {
        stage.Scenes["Next"] = () => new SceneObject("NextCanvas");
        Transition.LoadLevel("");
        // An unknown name has to fail at once, before a fade begins, so no transition canvas may
        // be left behind.
        Assert.Throws<ArgumentException>(() => Transition.LoadLevel("Nowhere"));
        Assert.Null(stage.Find("TransitionCanvas"));
        Transition.LoadLevel("Next");
        // A transition is already running, so this request is dropped without an exception and
        // "Next" remains the target.
        Transition.LoadLevel("Elsewhere");
        Assert.Equal("", stage.SceneName);
        // The scene has been exchanged by .6, and the canvas that covers it is gone by 1.2.
        // Shorter steps could look in the middle of a fade.
        window.RunFor(.6);
        Assert.Equal("Next", stage.SceneName);
        window.RunFor(.6);
        Assert.Null(stage.Find("TransitionCanvas"));
    }
}
