using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Presenters;
using Avalonia.Controls.Primitives;
using Avalonia.Controls.Templates;
using Avalonia.Data;
using Avalonia.Data.Converters;
using Avalonia.Layout;
using Avalonia.Styling;

namespace Vantoq.Runtime;

/// <summary>The few templates that a scene's window needs. A whole theme would take a third of a second to load.</summary>
static class PlainTheme
{
    public static void AddTo(Application app)
    {
        Add<Window>(app, WindowTemplate);
        Add<TextBox>(app, TextBoxTemplate);
        Add<ScrollViewer>(app, ScrollViewerTemplate);
    }

    static Panel WindowTemplate(Window window, INameScope names) =>
        new()
        {
            Children =
            {
                new Border { [!Border.BackgroundProperty] = From(TemplatedControl.BackgroundProperty) },
                // without this layer, a text box that once had the focus would stay in memory as long as the window
                new VisualLayerManager { EnableTextSelectorLayer = true, Child = Content(names) },
            },
        };

    static Panel TextBoxTemplate(TextBox box, INameScope names)
    {
        var text = Named(names, "PART_TextPresenter", Presenter());
        var window = Named(
            names,
            "PART_ScrollViewer",
            new ScrollViewer
            {
                Content = new Panel { Margin = new(Caret.Room, 0), Children = { Hint(), text, new Caret(box, text) } },
                [!ScrollViewer.HorizontalScrollBarVisibilityProperty] = From(ScrollViewer.HorizontalScrollBarVisibilityProperty), // a long line follows its caret
                [!Layoutable.VerticalAlignmentProperty] = From(TextBox.VerticalContentAlignmentProperty),
                [!Layoutable.MarginProperty] = From(TemplatedControl.PaddingProperty),
            }
        );
        return new() { Background = Avalonia.Media.Brushes.Transparent, Children = { window } }; // takes clicks beside the letters too; on a border they wouldn't move the caret
    }

    static TextBlock Hint() =>
        new()
        {
            Foreground = Brushes.Find("#526077"), // no opacity: Arabic letters overlap where they join
            [!TextBlock.TextProperty] = From(TextBox.PlaceholderTextProperty),
            [!TextBlock.TextAlignmentProperty] = From(TextBox.TextAlignmentProperty),
            [!TextBlock.LineHeightProperty] = From(TextBox.LineHeightProperty),
            [!Visual.IsVisibleProperty] = new TemplateBinding(TextBox.TextProperty) { Converter = StringConverters.IsNullOrEmpty },
        };

    static TextPresenter Presenter() =>
        new()
        {
            SelectionBrush = Brushes.Find("#9CD3EE"),
            CaretBrush = Avalonia.Media.Brushes.Transparent, // the field has a caret of its own
            CaretBlinkInterval = TimeSpan.Zero, // a blinking caret, even an invisible one, paints the window all the time
            [!TextPresenter.TextProperty] = Both(TextBox.TextProperty),
            // The box moves the caret itself; told of the move, it would drop its selection.
            [!TextPresenter.CaretIndexProperty] = From(TextBox.CaretIndexProperty),
            [!TextPresenter.SelectionStartProperty] = From(TextBox.SelectionStartProperty),
            [!TextPresenter.SelectionEndProperty] = From(TextBox.SelectionEndProperty),
            [!TextPresenter.PasswordCharProperty] = From(TextBox.PasswordCharProperty),
            [!TextPresenter.TextAlignmentProperty] = From(TextBox.TextAlignmentProperty),
            [!TextPresenter.TextWrappingProperty] = From(TextBox.TextWrappingProperty),
            [!TextPresenter.LineHeightProperty] = From(TextBox.LineHeightProperty),
        };

    static ScrollContentPresenter ScrollViewerTemplate(ScrollViewer viewer, INameScope names) =>
        Named(
            names,
            "PART_ContentPresenter",
            new ScrollContentPresenter { [!ContentPresenter.ContentProperty] = From(ContentControl.ContentProperty) }
        );

    static ContentPresenter Content(INameScope names) =>
        Named(
            names,
            "PART_ContentPresenter",
            new ContentPresenter { [!ContentPresenter.ContentProperty] = From(ContentControl.ContentProperty) }
        );

    static void Add<T>(Application app, Func<T, INameScope, Control> build)
        where T : TemplatedControl =>
        app.Resources[typeof(T)] = new ControlTheme(typeof(T))
        {
            Setters = { new Setter(TemplatedControl.TemplateProperty, new FuncControlTemplate<T>(build)) },
        };

    static TemplateBinding From(AvaloniaProperty property) => new(property);

    static TemplateBinding Both(AvaloniaProperty property) => new(property) { Mode = BindingMode.TwoWay };

    static T Named<T>(INameScope names, string name, T control)
        where T : Control
    {
        control.Name = name;
        names.Register(name, control);
        return control;
    }
}
