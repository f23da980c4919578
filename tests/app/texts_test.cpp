// Every text of the game exists in every language. A text is its own key, so when you reword one, in a template, in code or in a catalogue,
// its translations need the new wording as their key. Texts that are meant to stay English are marked: in templates with
// `useNonLocalizedTextInput: true`, as are names that code replaces; in code, they go to SetTextDirectly or to the log.
#include "backend/calls/backend_constants.h"
#include "engine/objects/scene.h"
#include "engine/scenes/scene_file.h"
#include "framework/json/json_parser.h"
#include "presentation/localization/label.h"
#include "tests/app/assets_test.h"

#include <regex>
#include <set>

using namespace Engine;
using Halvene::Serialization::Json::GetPropertyTreeFromJson;

namespace {

// Goes on behind the inserted text, so a replacement may contain what it replaces: "a" by "aa"
// turns "aba" into "aabaa" and stops. `old` must not be empty, because an empty text is found
// everywhere and the loop would not end.
std::string Replaced(std::string text, std::string_view old, std::string_view by)
{
    for (auto at = text.find(old); at != text.npos; at = text.find(old, at + by.size())) text.replace(at, old.size(), by);
    return text;
}

// The keys of the German table are the measure of what is translated. The other languages except
// English are compared with them, so one lookup is enough for all.
struct TextsTest : AssetsTest {
    TextsTest()
    {
        for (auto& [key, text] : languages->GetPropertyTree("german")->Properties()) translated.insert(key);
    }
    void ExpectTranslations(const std::string& text, const std::string& place)
    {
        EXPECT_TRUE(translated.contains(text)) << place << " says in English only: " << text;
    }

    std::shared_ptr<Halvene::PropertyTree> languages =
        GetPropertyTreeFromJson(*ReadResource("Core/localization"))->GetPropertyTree("languageTranslationsCollection");
    std::set<std::string> translated;
};

// "Play now" matches. "Menu" does not, for want of a second word, nor does "Level {0}", whose
// second word has no two letters in a row.
const std::regex sentence("[A-Za-z]{2}[^ ]* [^ ]*[A-Za-z]{2}");  // two words at least

// Collects the three characters from each opening brace: "{1} of {0}" gives "{0}" and "{1}". Being
// a set, it ignores their order and repetition, which may differ between languages.
std::set<std::string> PlacesIn(std::string_view text)
{
    std::set<std::string> places;
    for (auto at = text.find('{'); at != text.npos; at = text.find('{', at + 1)) places.insert(std::string(text.substr(at, 3)));
    return places;
}

TEST_F(TextsTest, HaveTheSameKeysAndPlaceholdersInAllLanguages)
{
    for (auto& [language, texts] : languages->PropertyTrees()) {
        std::set<std::string> keys;
        for (auto& [key, text] : texts->Properties()) {
            EXPECT_EQ(PlacesIn(text.Value()), PlacesIn(key)) << language;
            keys.insert(key);
        }
        // The keys are the English texts, except where the tables have a spelling of their own.
        if (language != "english") EXPECT_EQ(keys, translated) << language;
        for (auto& [form, others] : texts->PropertyTrees())
            for (auto& [key, text] : others->Properties()) {
                ExpectTranslations(key, language + ", " + form);
                // A form may leave a placeholder out but not bring in a new one: "{0} cups" may
                // become "one cup", but not "{1} cups". Both sides must be sorted for this
                // comparison, as sets are.
                EXPECT_TRUE(std::ranges::includes(PlacesIn(key), PlacesIn(text.Value()))) << language << ", " << form << ": " << key;
            }
    }
}

TEST_F(TextsTest, AreAllStillUsed)
{
    std::string written;
    for (auto* folder : {"src", "assets"})
        for (auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (std::set<std::string>{".cpp", ".h", ".yaml"}.contains(entry.path().extension()) ||
                entry.path().parent_path().filename() == "Tables")
                written += *ReadFile(entry.path());
    // A line break is written as a backslash and an n in the files, so the key is turned back into
    // that before the search. A text must stand there in one piece; split over two literals it
    // would not be found.
    for (auto& text : translated) EXPECT_NE(written.find(Replaced(text, "\n", "\\n")), written.npos) << "nobody says: " << text;
}

TEST_F(TextsTest, InTemplatesAreTranslated)
{
    std::set<std::string> examples;  // what widgets say until their text is replaced
    // Labels in widgets are not checked, only remembered. The same text elsewhere is taken for an
    // example that code will replace and is passed over. Labels that are switched off are read
    // too, as they may appear later.
    auto read = [&](Object& root, const std::string& file) {
        for (auto* label : root.FindAllBelow<Halvene::UI::Label>(Inactive::Include))
            if (file.starts_with("Widgets/")) examples.insert(label->GetText());
            else if (label->NeedsTranslation() && !examples.contains(label->GetText()))
                ExpectTranslations(label->GetText(), file + ", " + label->GetObject().Path());
    };
    auto templates = FindTemplates();
    // Widgets come first, because all their examples must be known before any other template is
    // judged.
    std::ranges::partition(templates, [](auto& path) { return path.starts_with("Widgets/"); });
    for (auto& path : templates) read(world.templates.Get(path), path);

    const std::regex forDevelopers("^Samples/(Kit$|Effects$|Figures/)");
    for (auto& name : FindSceneFiles()) {
        if (std::regex_search(name, forDevelopers)) continue;
        Scene scene(name, Opening::Later);
        ReadScene(scene);
        for (auto& root : scene.Roots()) read(*root, name);
    }
}

// Checks whatever is written into a text, and everything else that reads like a sentence. Messages for developers begin in lower case.
TEST_F(TextsTest, InCodeAreTranslated)
{
    const std::regex notSaid(R"(^\s*(//|#include)|\bLog::|ToString\(\)|TextDirectly\()"), said(R"(Text\()"), tag("<[^>]*>"),
        quoted(R"re("(([^"\\]|\\.)*)")re"), word("[A-Za-z]{2}"), beginsLarge("^[A-Z]");
    for (auto& entry : std::filesystem::recursive_directory_iterator("src/screens")) {
        if (!entry.is_regular_file()) continue;
        std::istringstream code(*ReadFile(entry.path()));
        for (std::string line; std::getline(code, line);) {
            if (std::regex_search(line, notSaid)) continue;
            // The rule depends on the line. Beside "Text(" any literal with two letters in a row
            // counts, such as "OK"; elsewhere it must begin with a capital and have two words. A
            // literal on the line after "Text(" therefore falls under the stricter rule.
            bool isSaid = std::regex_search(line, said);
            for (std::sregex_iterator found(line.begin(), line.end(), quoted), end; found != end; ++found) {
                // Tags are left out only for this decision, so "<b>5</b>" needs no translation.
                // The key that is looked up keeps them.
                auto text = (*found)[1].str(), words = std::regex_replace(text, tag, "");
                if (isSaid ? std::regex_search(words, word) : std::regex_search(words, beginsLarge) && std::regex_search(words, sentence))
                    ExpectTranslations(Replaced(text, "\\n", "\n"), entry.path());
            }
        }
    }
    ExpectTranslations(Tarnwick::Backend::BackendConstants::GenericNoConnectionMessage, "the backend");
}

TEST_F(TextsTest, InCataloguesAreTranslated)
{
    auto cups = GetPropertyTreeFromJson(*ReadResource("Tables/TournamentBalancing"));
    for (auto& [place, cup] : cups->PropertyTrees())
        if (cup->GetProperty("IsFaked")->Value() != "true") ExpectTranslations(cup->GetProperty("TournamentName")->Value(), "a cup");
    for (auto [file, list] : {std::pair("Outfits/Catalog", "Outfits"), {"Cards/Rarities", "RaritiesList"}}) {
        // In both files the second item of a row is the text that players read.
        auto catalogue = ParseYaml(*ReadResource(file), file);
        for (auto& row : catalogue.Find(list)->items) ExpectTranslations(row.items[1].text, file);
    }

    // The first pattern must match the whole key: "DisplayName" counts, but "FirstName" does not.
    const std::regex named("(Display)?Name|Description|NotEnoughText"), forOthers("^(Scenes|Kiosk|Look|Figures)/");
    std::function<void(const YamlNode&, const std::string&)> read = [&](const YamlNode& node, const std::string& file) {
        // A text is checked because of its key, even if it is a single word, or because it reads
        // like a sentence, whatever its key.
        if (std::regex_match(node.key, named) || std::regex_search(node.text, sentence))
            if (!node.text.empty()) ExpectTranslations(node.text, file);
        for (auto& item : node.items) read(item, file);
    };
    auto templates = FindTemplates();
    auto& folder = world.directories.assets;
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        auto path = entry.path().lexically_relative(folder).replace_extension().generic_string();
        // Templates are left to the test that reads their labels, which knows about marked texts
        // and examples.
        if (entry.path().extension() != ".yaml" || std::regex_search(path, forOthers) || std::ranges::count(templates, path) > 0) continue;
        read(ParseYaml(*ReadFile(entry.path()), path), path);
    }
}

}  // namespace
