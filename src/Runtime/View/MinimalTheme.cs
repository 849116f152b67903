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

/// <summary>Templates for the few toolkit controls that the program uses. A complete theme would delay the start by a third of a second.</summary>
static class MinimalTheme
{
    public static void AddTo(Application app)
    {
        AddTemplate<Window>(app, CreateWindowTemplate);
        AddTemplate<TextBox>(app, CreateTextBoxTemplate);
        AddTemplate<ScrollViewer>(app, CreateScrollViewerTemplate);
    }

    static Panel CreateWindowTemplate(Window window, INameScope nameScope) =>
        new()
        {
            Children =
            {
                new Border { [!Border.BackgroundProperty] = BindTo(TemplatedControl.BackgroundProperty) },
                // without this layer, every text box that once had the focus would stay in memory until the window closes
                new VisualLayerManager { EnableTextSelectorLayer = true, Child = CreateContentPresenter(nameScope) },
            },
        };

    static Panel CreateTextBoxTemplate(TextBox textBox, INameScope nameScope)
    {
        var presenter = Register(nameScope, "PART_TextPresenter", CreateTextPresenter());
        var scrollViewer = Register(
            nameScope,
            "PART_ScrollViewer",
            new ScrollViewer
            {
                Content = new Panel
                {
                    Margin = new(Caret.SideSpace, 0),
                    Children = { CreatePlaceholder(), presenter, new Caret(textBox, presenter) },
                },
                [!ScrollViewer.HorizontalScrollBarVisibilityProperty] = BindTo(ScrollViewer.HorizontalScrollBarVisibilityProperty), // lets a long line scroll with its caret
                [!Layoutable.VerticalAlignmentProperty] = BindTo(TextBox.VerticalContentAlignmentProperty),
                [!Layoutable.MarginProperty] = BindTo(TemplatedControl.PaddingProperty),
            }
        );
        return new() { Background = Avalonia.Media.Brushes.Transparent, Children = { scrollViewer } }; // the background makes clicks beside the letters count, too; a Border wouldn't pass them to the text box
    }

    static TextBlock CreatePlaceholder() =>
        new()
        {
            Foreground = BrushCache.FromColour("#526077"), // an opaque colour, because joined Arabic letters overlap and would be darker there
            [!TextBlock.TextProperty] = BindTo(TextBox.PlaceholderTextProperty),
            [!TextBlock.TextAlignmentProperty] = BindTo(TextBox.TextAlignmentProperty),
            [!TextBlock.LineHeightProperty] = BindTo(TextBox.LineHeightProperty),
            [!Visual.IsVisibleProperty] = new TemplateBinding(TextBox.TextProperty) { Converter = StringConverters.IsNullOrEmpty },
        };

    static TextPresenter CreateTextPresenter() =>
        new()
        {
            SelectionBrush = BrushCache.FromColour("#9CD3EE"),
            CaretBrush = Avalonia.Media.Brushes.Transparent, // invisible, because the class Caret draws the caret
            CaretBlinkInterval = TimeSpan.Zero, // a blinking caret would repaint the window all the time, even if it is invisible
            [!TextPresenter.TextProperty] = BindTwoWay(TextBox.TextProperty),
            // the caret's position is bound in one direction only: if the presenter changed it, the text box would lose its selection
            [!TextPresenter.CaretIndexProperty] = BindTo(TextBox.CaretIndexProperty),
            [!TextPresenter.SelectionStartProperty] = BindTo(TextBox.SelectionStartProperty),
            [!TextPresenter.SelectionEndProperty] = BindTo(TextBox.SelectionEndProperty),
            [!TextPresenter.PasswordCharProperty] = BindTo(TextBox.PasswordCharProperty),
            [!TextPresenter.TextAlignmentProperty] = BindTo(TextBox.TextAlignmentProperty),
            [!TextPresenter.TextWrappingProperty] = BindTo(TextBox.TextWrappingProperty),
            [!TextPresenter.LineHeightProperty] = BindTo(TextBox.LineHeightProperty),
        };

    static ScrollContentPresenter CreateScrollViewerTemplate(ScrollViewer viewer, INameScope nameScope) =>
        Register(
            nameScope,
            "PART_ContentPresenter",
            new ScrollContentPresenter { [!ContentPresenter.ContentProperty] = BindTo(ContentControl.ContentProperty) }
        );

    static ContentPresenter CreateContentPresenter(INameScope nameScope) =>
        Register(
            nameScope,
            "PART_ContentPresenter",
            new ContentPresenter { [!ContentPresenter.ContentProperty] = BindTo(ContentControl.ContentProperty) }
        );

    static void AddTemplate<T>(Application app, Func<T, INameScope, Control> createTemplate)
        where T : TemplatedControl =>
        app.Resources[typeof(T)] = new ControlTheme(typeof(T))
        {
            Setters = { new Setter(TemplatedControl.TemplateProperty, new FuncControlTemplate<T>(createTemplate)) },
        };

    static TemplateBinding BindTo(AvaloniaProperty property) => new(property);

    static TemplateBinding BindTwoWay(AvaloniaProperty property) => new(property) { Mode = BindingMode.TwoWay };

    static T Register<T>(INameScope nameScope, string name, T control)
        where T : Control
    {
        control.Name = name;
        nameScope.Register(name, control);
        return control;
    }
}
