/*
 * Drives a text field with taps and key strokes and checks its text, its caret and what its
 * listeners hear. The fixture wires the field to a label and a caret, a tap gives it the focus,
 * and strokes are queued and then met in a frame. What is typed before the field has the focus is
 * lost, so the tests tap it before they expect text.
 */
#include "engine/canvas/controls/text_field.h"
#include "engine/canvas/graphics/image.h"
#include "tests/engine/canvas/canvas_test.h"
#include "tests/support/set_field.h"

using namespace Engine;

namespace {

struct TextFieldTest : CanvasTest {
    TextFieldTest()
    {
        object.Add<Image>().GetRect().SetSize({400, 100});
        label.GetRect().SetSize({400, 100});
        label.SetAlignment(Alignment::MiddleLeft);
        SetField(field, "label", Handle(label));
        SetField(field, "caret", Handle(caret));
    }
    // Queues each key as a stroke of its own and the text last, then runs a single frame, so the
    // field meets them all together and in that order.
    std::string Type(std::initializer_list<Key> keys, const std::string& text = "")
    {
        for (auto key : keys) world.input.Report(Stroke{key, ""});
        if (!text.empty()) world.input.Report(Stroke{{}, text});
        Step();
        return field.GetText();
    }
    float CaretAfter(Key key)
    {
        Type({key});
        return caret.AnchoredPosition().x;
    }

    // A tap at start puts the caret before the first letter, one at end puts it behind the last.
    static constexpr Vector2 start{301, 1000}, end{690, 1000}, elsewhere{10, 10};
    Object& object = root.AddChild("field");
    TextField& field = object.Add<TextField>();
    Text& label = object.AddChild("label").Add<Text>();
    RectTransform& caret = AddRect(label.GetObject());
};

TEST_F(TextFieldTest, TakesKeysUntilItIsLeft)
{
    SetField(field, "characterLimit", 4);
    std::string told;
    field.changed.Join([&told](const std::string& text) { told += text + ' '; });
    field.ended.Join([&told](const std::string& text) { told += "end:" + text; });
    EXPECT_EQ(Type({}, "x"), "");
    Tap(end);
    Type({}, "né");
    // The caret now stands behind the n with room for two of four characters, so "<b" goes in and
    // Backspace takes the b. The é has two bytes but counts once.
    Type({Key::Left}, "<b>");
    EXPECT_EQ(Type({Key::Backspace}), "n<é") << "what is typed is cut to the limit";
    Tap(elsewhere);
    EXPECT_FALSE(field.IsFocused());
    EXPECT_TRUE(told.ends_with("end:" + field.GetText())) << told;
    field.SetInteractable(false);  // a popup covers it
    Tap(end);
    field.SetInteractable(true);
    Tap(end);
    EXPECT_TRUE(field.IsFocused()) << "an earlier tap on the disabled field must not matter";
    field.SetInteractable(false);
    EXPECT_EQ(Type({}, "x"), "n<é");
}

TEST_F(TextFieldTest, SelectsItsTextAsAWholeOrPlacesTheCaret)
{
    Tap(end);
    EXPECT_TRUE(caret.GetObject().IsActive()) << "there is nothing to select";
    field.SetText("Guest");
    Tap(elsewhere);
    Tap(end);
    EXPECT_FALSE(caret.GetObject().IsActive());
    EXPECT_EQ(Type({Key::Back}, "Ann"), "Ann");
    // Lets the time for a double click run out; otherwise the next tap would select all instead of
    // placing the caret.
    Step(60);
    Tap(start);
    EXPECT_EQ(Type({}, "J"), "JAnn");
    Step(60);
    Tap(end);
    EXPECT_EQ(Type({}, "e"), "JAnne");
    Step(60);
    Tap(start);
    Tap(start);
    EXPECT_EQ(Type({}, "Ben"), "Ben") << "a double click selects all";
    // An arrow drops the selection and leaves the caret at that end of it, so A lands in front and
    // B behind.
    EXPECT_EQ(Type({Key::SelectAll, Key::Left}, "A"), "ABen");
    EXPECT_EQ(Type({Key::SelectAll, Key::Right}, "B"), "ABenB");
    EXPECT_EQ(Type({Key::SelectAll, Key::Backspace}, "C"), "C");
    Step(50);
    EXPECT_FALSE(caret.GetObject().IsActive()) << "the caret blinks";
    Type({Key::Left});
    EXPECT_TRUE(caret.GetObject().IsActive()) << "the caret must be visible when it moves";
}

TEST_F(TextFieldTest, ItsCaretStandsBetweenLetters)
{
    Tap(end);
    Type({}, "Ann");
    EXPECT_LT(CaretAfter(Key::Home), CaretAfter(Key::End));
    Type({Key::SelectAll}, "سلام");
    EXPECT_GT(CaretAfter(Key::Home), CaretAfter(Key::End)) << "Arabic begins at the right";
    Type({Key::SelectAll}, "ffi");
    EXPECT_LT(CaretAfter(Key::Left), CaretAfter(Key::End)) << "the caret can stand within a ligature";

    Type({Key::SelectAll}, "A👩🏽‍🚀❤️");
    // Backspace takes the heart with its variation selector, and Left passes the whole astronaut,
    // four code points joined into one sign.
    EXPECT_EQ(Type({Key::Backspace, Key::Left}, "B"), "AB👩🏽‍🚀");
    EXPECT_EQ(Type({Key::Delete}, "C"), "ABC");
    Type({Key::SelectAll}, "Rene\u0301 Jose\u0301");
    EXPECT_EQ(Type({Key::Backspace, Key::Home, Key::Right, Key::Right, Key::Right, Key::Right}, "e"), "Rene\u0301e Jos");
}

TEST_F(TextFieldTest, KeepsWhatAnInputMethodComposes)
{
    Tap(end);
    // Starts anew with one syllable and composes a second. The caret must stand behind both, at
    // twice the width of one, before the input method has settled the text.
    auto compose = [&] {
        Type({Key::SelectAll}, "한");
        float atEnd = CaretAfter(Key::End);
        world.input.Report(Stroke{{}, "글", true});
        Step(60);
        EXPECT_NEAR(caret.AnchoredPosition().x, 2 * atEnd, 1);
    };
    for (auto key : {Key::Home, Key::SelectAll}) {
        compose();
        // The late text belongs where it was composed, although Home has moved the caret and
        // SelectAll would have it replace everything.
        EXPECT_EQ(Type({key}, "글"), "한글") << "many input methods report it only after the key that ends it";
    }
    compose();
    Type({Key{' '}}, " ");
    EXPECT_EQ(Type({}, "글"), "한글 ");
    compose();
    Tap(start);
    Type({}, "글");
    EXPECT_EQ(Type({}, "A"), "A한글");
    compose();
    Tap(elsewhere);
    Tap(end);
    EXPECT_EQ(Type({}, "글"), "글") << "the field was left, so this is new text";
}

TEST_F(TextFieldTest, ItsListenersMayDoAnything)
{
    Tap(end);
    std::function<void()> act;
    // Takes the function out before calling it, so that it may set a new one while it runs. A
    // change nobody prepared for calls an empty function and throws.
    field.changed.Join([&](const std::string&) { std::exchange(act, nullptr)(); });
    act = [&] {
        act = [] {};
        field.SetText("A");
    };
    EXPECT_EQ(Type({}, "Ann"), "A");
    EXPECT_EQ(field.GetText(), "A");
    act = [&] { object.SetActive(false); };
    world.input.Report(Stroke{{}, "글", true});
    Type({Key::Left}, "x");
    EXPECT_EQ(field.GetText(), "A글");
    EXPECT_FALSE(field.IsFocused());
    object.SetActive(true);
    Tap(end);
    act = [&] { object.SetActive(false); };
    world.input.Report(Stroke{{}, "글", true});
    Step();
    EXPECT_EQ(label.GetText(), field.GetText()) << "a disabled field composes nothing";
    act = [] {};
    field.SetText("A");
    object.SetActive(true);
    Tap(end);
    // The listener destroys the field while keys still wait for it. Getting through the frame is
    // the whole check, as the field can't be asked any more.
    act = [&] { object.Destroy(); };
    world.input.Report(Stroke{{}, "글", true});
    for (auto key : {Key::Left, Key::SelectAll, Key::Cut}) world.input.Report(Stroke{key, ""});
    Step();
}

}  // namespace
