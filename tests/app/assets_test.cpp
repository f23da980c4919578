#include "app/game.h"
#include "backend/calls/backend_constants.h"
#include "engine/audio/audio_clip.h"
#include "engine/canvas/controls/button.h"
#include "engine/files/files.h"
#include "engine/look/look.h"
#include "engine/scenes/scene_file.h"
#include "engine/templates/templates.h"
#include "engine/templates/value_reader.h"
#include "framework/json/json_parser.h"
#include "tests/support/world.h"
#include "toolkit/audio/audio_components.h"

#include <fmt/format.h>

#include <fstream>
#include <regex>
#include <set>

using namespace Engine;

namespace {

struct AssetsTest : WorldTest {
    AssetsTest()
    {
        App::AddWords();
        ReadLook();
    }
    template <class Read> void Try(Read&& read)
    {
        try {
            read();
        } catch (const std::exception& error) {
            ADD_FAILURE() << error.what();
        }
    }
    std::vector<std::string> FindTemplates()
    {
        std::vector<std::string> paths;
        auto& folder = world.directories.assets;
        for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            auto path = entry.path().lexically_relative(folder).replace_extension().generic_string();
            if (entry.path().extension() != ".yaml" || path.starts_with("Scenes/")) continue;
            Try([&] {
                auto document = ParseYaml(*ReadFile(entry.path()), path);
                if (document.Find("object") || document.Find("template")) paths.push_back(path);
            });
        }
        return paths;
    }
};

TEST_F(AssetsTest, HoldNoSceneThatCannotBeRead)
{
    for (auto& name : FindSceneFiles())
        Try([&] {
            Scene scene(name, Opening::Later);
            ReadScene(scene);
        });
}

TEST_F(AssetsTest, HoldNoTemplateThatCannotBeRead)
{
    for (auto& path : FindTemplates()) Try([&] { world.templates.Get(path); });
}

// What a template forgets fails only when somebody sees it.
TEST_F(AssetsTest, NameAllPartsOfTheirTemplates)
{
    const std::set<std::string, std::less<>> canDoWithout = {"_tabContent",
                                                             "_maximumHealthText",
                                                             "_damageBoostIndicator",
                                                             "_extraDamage",
                                                             "_levelText",
                                                             "_levelNumberText",
                                                             "_nickText",
                                                             "_glow",
                                                             "_typeBackgroundImage",
                                                             "_roleNameText",
                                                             "_position",
                                                             "_rvExtraOfferController",
                                                             "_character",
                                                             "_characterType",
                                                             "Talents/SkillSlot _bonus",
                                                             "Talents/SkillSlot _bonusText",
                                                             "Rewards/Cards/Card _picture",
                                                             "Rewards/Offer/Outfit _amount"};
    for (auto& path : FindTemplates())
        for (auto* component : world.templates.Get(path).FindAllBelow<Component>(Inactive::Include)) {
            auto& known = component->GetClass();
            if (!known.type || !known.name.starts_with("Tarnwick.Pellaro.")) continue;
            for (auto& field : known.type->fields) {
                bool isEmpty = field.type->kind == Kind::Reference && !field.type->referred(field.in(known.described(*component)));
                EXPECT_TRUE(!isEmpty || canDoWithout.contains(field.name) || canDoWithout.contains(fmt::format("{} {}", path, field.name)))
                    << path << ", " << component->GetObject().Path() << ": " << known.name << " has no " << field.name;
            }
        }
}

TEST_F(AssetsTest, HaveAKeyForEverySoundAndASoundForEveryKey)
{
    auto config = Halvene::Serialization::Json::GetPropertyTreeFromJson(*ReadResource("Core/config.json"));
    std::set<std::string> keys, files;
    for (auto& [index, sound] : config->GetPropertyTree("audio/soundsData")->PropertyTrees()) {
        EXPECT_TRUE(keys.insert(sound->GetProperty("key")->Value()).second) << "twice: " << sound->GetProperty("key")->Value();
        files.insert(sound->GetProperty("pathToAudioFile")->Value());
    }
    auto clips = AudioClip::Paths();
    EXPECT_EQ(files, std::set(clips.begin(), clips.end()));
    for (auto& [index, group] : config->GetPropertyTree("audio/soundGroupsData")->PropertyTrees())
        for (auto& [place, key] : group->GetPropertyTree("soundsKeys/keys")->Properties())
            EXPECT_TRUE(keys.contains(key.Value())) << key.Value();
    for (auto& [index, group] : config->GetPropertyTree("audio/soundGroupsData")->PropertyTrees())
        keys.insert(group->GetProperty("groupKey")->Value());

    const std::regex named(R"(([sS]ound|Audio|[mM]usic)\w*: ([a-z]\w*)(?![\w/]))");
    for (auto& entry : std::filesystem::recursive_directory_iterator(world.directories.assets)) {
        if (entry.path().extension() != ".yaml") continue;
        std::ifstream file(entry.path());
        for (std::string line; std::getline(file, line);)
            for (std::sregex_iterator found(line.begin(), line.end(), named), end; found != end && line[0] != '#'; ++found)
                EXPECT_TRUE(keys.contains((*found)[2])) << entry.path() << " has " << found->str();
    }
}

TEST_F(AssetsTest, LetEveryButtonBeHeardThatSinks)
{
    const std::regex silent("/Veil/|^Navigation");  // the veil only closes its window; the bar has a sound of its own
    for (auto& path : FindTemplates())
        for (auto* button : world.templates.Get(path).FindAllBelow<Button>(Inactive::Include)) {
            auto& object = button->GetObject();
            auto& known = button->GetClass();
            auto sinks = std::ranges::find_if(known.type->fields, [](auto& field) { return field.name == "sinks"; });
            if (*static_cast<const float*>(sinks->in(known.described(*button))) == 0 || std::regex_search(object.Path(), silent)) continue;
            EXPECT_TRUE(object.Find<Tarnwick::AudioButtonClick>() || object.Find<Tarnwick::AudioButtonControllerClick>())
                << path << ", " << object.Path();
        }
}

// A text that is worded anew, in a template or in code, loses its translations unless their keys change with it.
TEST_F(AssetsTest, TranslateTextsThatAreThere)
{
    std::string written;
    for (auto* folder : {"src", "assets"})
        for (auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (std::set<std::string>{".cpp", ".h", ".yaml"}.contains(entry.path().extension()) ||
                entry.path().parent_path().filename() == "Tables")
                written += *ReadFile(entry.path());
    auto asWritten = [](std::string text) {
        for (auto end = text.find('\n'); end != text.npos; end = text.find('\n')) text.replace(end, 1, "\\n");
        return text;
    };

    auto texts = Halvene::Serialization::Json::GetPropertyTreeFromJson(*ReadResource("Core/localization"));
    auto placesIn = [](std::string_view text) {
        std::set<std::string> places;
        for (auto at = text.find('{'); at != text.npos; at = text.find('{', at + 1)) places.insert(std::string(text.substr(at, 3)));
        return places;
    };
    std::set<std::string> first;
    for (auto& [language, translations] : texts->GetPropertyTree("languageTranslationsCollection")->PropertyTrees()) {
        std::set<std::string> keys;
        for (auto& [key, translation] : translations->Properties()) {
            EXPECT_NE(written.find(asWritten(key)), written.npos) << language << ": " << key;
            EXPECT_EQ(placesIn(translation.Value()), placesIn(key)) << language;
            keys.insert(asWritten(key));
        }
        if (language == "english") continue;  // the keys are English, but for what the tables spell in their own way
        if (first.empty()) first = keys;
        EXPECT_EQ(keys, first) << language;
    }
    auto cups = Halvene::Serialization::Json::GetPropertyTreeFromJson(*ReadResource("Tables/TournamentBalancing"));
    for (auto& [place, cup] : cups->PropertyTrees()) {
        auto& name = cup->GetProperty("TournamentName")->Value();
        EXPECT_TRUE(cup->GetProperty("IsFaked")->Value() == "true" || first.contains(name)) << name;
    }
    std::set<std::string> inCode{asWritten(Tarnwick::Backend::BackendConstants::GenericNoConnectionMessage)};
    constexpr std::string_view say = "Text(\"";  // SetText, ShowTooltipText
    for (auto at = written.find(say); at != written.npos; at = written.find(say, at)) {
        at += say.size();
        inCode.insert(written.substr(at, written.find('"', at) - at));
    }
    std::erase_if(inCode,
                  [](auto& text) { return std::ranges::count_if(text, [](unsigned char sign) { return std::isalpha(sign); }) < 3; });
    for (auto& text : inCode) EXPECT_TRUE(first.contains(text)) << text;
    auto entries = [](const char* path, const char* list) { return ParseYaml(*ReadResource(path), path).Find(list)->items; };
    auto expectTranslations = [&](const std::string& text) { EXPECT_TRUE(first.contains(text)) << "not translated: " << text; };
    for (auto& outfit : entries("Outfits/Catalog", "Outfits")) expectTranslations(outfit.items[1].text);
    for (auto& boost : entries("Match/Boosts/Catalog", "Boosts"))
        for (auto* said : {"DisplayName", "Description"}) expectTranslations(boost.Find(said)->text);
}

}  // namespace
