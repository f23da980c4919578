/*
 * Writes YAML files into a test folder, reads them as settings and object templates, and checks
 * the objects that come out. The types at the top supply fields of many kinds, and the fixture
 * adds the components to the Vocabulary, along with size as a word for objects. Templates nest,
 * are changed where they are used and refer to one another, and handles must end up pointing into
 * the right copy. The last test feeds in broken texts and checks the messages.
 */
#include "engine/files/files.h"
#include "engine/templates/data_files.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/templates/value_reader.h"
#include "engine/templates/vocabulary.h"
#include "tests/support/world.h"

namespace TemplatesTest {

using namespace Engine;

// The values do not start at 0, so confusing a value with a position would show. A file may give
// the name or the number, as widths does with Top and 7.
enum class Corner { Top = 3, Bottom = 7 };
ENUMERATORS(Corner, Top, Bottom)

struct Settings {
    float speed = 1;
    std::vector<int> steps;
    FIELDS(Settings, speed, steps)
};
struct Label : Component {
    std::string text = "none";
    std::optional<std::string> hint;
    int size = 10;
    Vector3 offset{0};
    Corner corner = Corner::Top;
    FIELDS(Label, text, hint, size, offset, corner)
    std::string shown;
    // Runs after the fields are filled in, changes from a using template included: for the button
    // below, shown is Sure, not Yes.
    void OnFieldsWritten() override { shown = text; }
};
// Abstract, so an entry in paints has to name a concrete class; the error cases fail to do so.
struct Paint {
    virtual ~Paint() = default;
    virtual void Draw() = 0;
    FIELDS(Paint)
};
struct Panel : Component {
    Handle<Label> title;
    Handle<Object> row;
    std::vector<Handle<Label>> labels;
    std::map<Corner, int> widths;
    std::shared_ptr<Settings> settings;
    std::vector<std::shared_ptr<Paint>> paints;
    FIELDS(Panel, title, row, labels, widths, settings, paints)
};

void ReadSize(Object& object, const YamlNode& value, ValueReader& reader)
{
    // One number scales all three axes: size: 2 gives (2, 2, 2). A value such as big makes Read
    // throw.
    object.GetTransform().SetLocalScale(Vector3(reader.Read<float>(value)));
}

struct TemplatingTest : WorldTest {
    TemplatingTest()
    {
        world.directories.assets = folder.path / "assets";
        Vocabulary::Known().Add<Label, Panel>();
        Vocabulary::Known().AddWord("size", &ReadSize);
    }
    void Write(const std::string& path, std::string_view text) { WriteFile(world.directories.assets / (path + ".yaml"), text); }
};

// Names objects in three ways: Title goes down from the object with the Panel, /Popup/Buttons/Yes
// starts at the root and includes its name, ../Popup/Buttons goes up one level first. Yes carries
// two Labels, the second of them disabled.
constexpr std::string_view popup = R"(
object: Popup
layer: 5
Panel: { title: Title, labels: [Title, "/Popup/Buttons/Yes"], row: "../Popup/Buttons" }
children:
  - object: Title
    position: [1, 2, 3]
    rotation: [0, 90, 0]
    Label: { text: Hello, size: 20, offset: [0, 1, 0], corner: Bottom, hint: null }
  - object: Buttons
    size: 2
    children:
      - object: Yes
        active: false
        Label:
          - { text: Yes, hint: "" }
          - { enabled: false }
)";

TEST_F(TemplatingTest, SettingsInUseFollowTheirFiles)
{
    auto change = [&](std::string_view text) {
        auto file = world.directories.assets / "Settings/Fast.yaml";
        // Dates each change one second after the one before, since two quick writes could
        // otherwise bear the same time and go unnoticed.
        auto later =
            std::filesystem::exists(file) ? last_write_time(file) + std::chrono::seconds(1) : std::filesystem::file_time_type::clock::now();
        Write("Settings/Fast", text);
        last_write_time(file, later);
        world.dataFiles.ReadChanged();
    };
    change("speed: 3");
    auto settings = world.dataFiles.Load<Settings>("Settings/Fast");
    // The new values are written into the object that settings already points to, so nothing is
    // loaded again.
    change("{ speed: 4, steps: [1, 2] }");
    EXPECT_EQ(settings->speed, 4);
    change("speed: fast");
    // A text that cannot be read leaves the former values in place.
    EXPECT_EQ(settings->speed, 4);
    EXPECT_THAT(complaints, testing::ElementsAre(testing::HasSubstr("speed: 'fast' is not a number")));
    complaints.clear();
    settings->speed = 9;
    world.dataFiles.ReadChanged();
    EXPECT_EQ(settings->speed, 9) << "only files that have changed are read";
    change("speed: 5");
    EXPECT_EQ(settings->speed, 5);
    // The last text does not mention steps, so it is back at its default instead of keeping 1, 2.
    EXPECT_TRUE(settings->steps.empty());
}

TEST_F(TemplatingTest, TemplatesCanBeChangedWhereTheyAreUsed)
{
    Write("Widgets/Popup", popup);
    Write("Settings/Fast", "speed: 3\nsteps: [1, 2]");
    // The changes under inside find their objects by path within the used template. Title is
    // renamed to Heading, so Other has to use the new name, while the popup's own handles still
    // lead to the same object.
    Write("Windows/Confirm", R"(
object: Confirm
children:
  - object: Question
    template: Widgets/Popup
    Panel: { widths: { Top: 4, 7: 5 }, settings: Settings/Fast }
    inside:
      Buttons/Yes: { active: true, Label: { text: Sure } }
      Title: { object: Heading }
  - object: Other
    Panel: { title: ../Question/Heading, row: { template: Widgets/Popup }, settings: { speed: 2 } }
)");
    auto& window = Instantiate(world.templates.Get("Windows/Confirm"));
    window.SetActive(true);
    auto& question = *window.FindChild("Question");
    auto& panel = *question.Find<Panel>();
    auto& title = *question.FindChild("Heading");
    // Only the root of the popup names a layer; its children take it over.
    EXPECT_EQ(title.Layer(), 5);
    EXPECT_EQ(title.GetTransform().LocalPosition(), Vector3(1, 2, 3));
    EXPECT_NEAR(title.GetTransform().Forward().x, 1, 1e-5);
    EXPECT_EQ(&panel.title->GetObject(), &title);
    EXPECT_EQ(panel.title->text, "Hello");
    EXPECT_EQ(panel.title->size, 20);
    EXPECT_EQ(panel.title->corner, Corner::Bottom);
    EXPECT_FALSE(panel.title->hint);

    auto& yes = *question.FindChild("Buttons/Yes");
    EXPECT_TRUE(yes.IsActive());
    EXPECT_EQ(panel.row, yes.Parent());
    EXPECT_EQ(yes.Parent()->GetTransform().LocalScale(), Vector3(2));
    EXPECT_EQ(panel.labels.at(1)->text, "Sure");
    EXPECT_EQ(world.templates.Find("Windows/Confirm")->FindChild("Question/Buttons/Yes")->Find<Label>()->shown, "Sure");
    EXPECT_EQ(panel.labels.at(1)->hint, "") << "what is not named stays as in the template";
    EXPECT_FALSE(yes.Components()[1]->IsActive());
    EXPECT_EQ(panel.widths, (std::map<Corner, int>{{Corner::Top, 4}, {Corner::Bottom, 5}}));
    // The same pointer, not just equal values: those who name the file share one object.
    EXPECT_EQ(panel.settings, world.dataFiles.Load<Settings>("Settings/Fast"));
    EXPECT_EQ(panel.settings->steps, (std::vector{1, 2}));

    auto& other = *window.FindChild("Other")->Find<Panel>();
    EXPECT_EQ(&other.title->GetObject(), &title);
    // In a field, template refers to the template itself, which is inactive; in an object it makes
    // a copy.
    EXPECT_EQ(other.row, world.templates.Find("Widgets/Popup"));
    EXPECT_FALSE(other.row->IsActive());
    EXPECT_EQ(other.settings->speed, 2);
    EXPECT_EQ(world.templates.Find("Widgets/None"), nullptr);
}

TEST_F(TemplatingTest, TemplatesMayReferToButNotContainEachOther)
{
    Write("First", "{ object: First, Panel: { row: { template: Second } } }");
    Write("Second", "{ object: Second, Panel: { row: { template: First } } }");
    auto& first = world.templates.Get("First");
    // Following the references leads back to the start, as nothing is copied. A template used as a
    // child becomes part of its user, so Egg and Hen would have no end.
    EXPECT_EQ(first.Find<Panel>()->row->Find<Panel>()->row, &first);

    Write("Egg", "{ object: Egg, children: [{ template: Hen }] }");
    Write("Hen", "{ object: Hen, children: [{ template: Egg }] }");
    EXPECT_THROW(world.templates.Find("Egg"), ContentError);
    // The mark has to go when reading throws as well, or the next attempt would look like a cycle.
    EXPECT_FALSE(world.templates.IsBeingRead("Egg"));
}

TEST_F(TemplatingTest, ErrorsAreReportedWithTheirLine)
{
    Write("Widgets/Popup", popup);
    Write("Settings/Wrong", "speed: fast");
    struct Case {
        // Holds its length because one text contains zero bytes: ten characters and two zeros make
        // the 12 given there.
        std::string_view text;
        const char* error;
    };
    // A message carries the line and path of the value at fault: size: big stands in the fifth
    // line, in B, a child of A, hence 5 and A/B. 5000000000 is too large for an int of 32 bits,
    // which ends at 2147483647.
    for (auto& [text, error] : std::initializer_list<Case>{
             {"object: A\nLable: {}", "Wrong.yaml:2: A: there is no component class Lable"},
             {"object: A\nLabel: { txt: x }", "Wrong.yaml:2: A: TemplatesTest.Label: there is no field txt"},
             {"object: A\nchildren:\n- object: B\n  Label:\n    size: big",
              "Wrong.yaml:5: A/B: TemplatesTest.Label: size: 'big' is not a whole number"},
             {"object: A\nLabel: { size: 5000000000 }", "size: 5000000000 is out of range"},
             {"object: A\nLabel: { offset: [1, 2] }", "offset: needs 3 values"},
             {"object: A\nLabel: { offset: { z: x } }", "offset.z: 'x' is not a number"},
             {"object: A\nLabel: { corner: Left }", "corner: 'Left' is not in TemplatesTest.Corner"},
             {"object: A\nPanel: { title: B/C }", "title: there is no object B/C"},
             {"object: A\nPanel: { title: . }", "title: A has no TemplatesTest.Label"},
             {"object: A\nPanel: { row: { template: None } }", "row: there is no template None"},
             {"object: A\nPanel: { settings: Settings/Wrong }", "Settings/Wrong.yaml:1: speed: 'fast' is not a number"},
             {"object: A\nPanel: { paints: [null] }", "paints: needs one class with its fields"},
             {"object: A\nPanel: { paints: [Settings/Wrong] }", "paints: 'Settings/Wrong' is not one class with its fields"},
             {"object: A\ntemplate: Widgets/Popup\ninside: { Titel: { active: false } }", "Wrong.yaml:3: A: there is no object Titel"},
             {"object: A\nlayer: 32", "Wrong.yaml:2: A: a layer must be a number from 0 to 31"},
             {"object: A\nsize: big", "Wrong.yaml:2: A: 'big' is not a number"},
             {"template: Wrong", "the template Wrong contains itself"},
             {"active: true", "Wrong.yaml:1: an object needs `object: Name` or `template: Path`"},
             {"object: A\nobject: B", "Wrong.yaml:2: duplicate key object"},
             {"object: [", "Wrong.yaml:2: flow sequence"},
             {"{}", "an object needs"},
             {"", "Wrong.yaml: the file is empty"},
             {"object: A\n%\xff", "Wrong.yaml:2: this is not valid text"},
             {{"object: A\n\0\0", 12}, "Wrong.yaml:2: this is not valid text"},
         }) {
        // Each case overwrites the same file, so a failed read must not be remembered, or the next
        // case would meet the former error.
        Write("Wrong", text);
        try {
            world.templates.Find("Wrong");
            ADD_FAILURE() << text;
        } catch (const ContentError& caught) {
            EXPECT_THAT(caught.what(), testing::HasSubstr(error));
        }
    }
}

}  // namespace TemplatesTest
