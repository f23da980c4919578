/*
 * Reads the scenes, templates and sound settings in assets/ and checks that they fit together. The
 * fixture lists the templates by path, and the tests load each of them through the world's
 * template store. Class descriptions then give access to component fields by name, which is how
 * missing references and button settings are found. The sound test compares the configuration with
 * the audio files and with the names that the YAML files mention.
 */
#include "tests/app/assets_test.h"

#include "engine/audio/audio_clip.h"
#include "engine/canvas/controls/button.h"
#include "engine/files/files.h"
#include "engine/scenes/scene_file.h"
#include "framework/json/json_parser.h"
#include "toolkit/audio/audio_components.h"

#include <fmt/format.h>

#include <fstream>
#include <regex>
#include <set>

using namespace Engine;

namespace {

TEST_F(AssetsTest, HoldNoSceneThatCannotBeRead)
{
    // Try wraps a single scene, so one that cannot be read is reported and the loop goes on with
    // the next.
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

// A part that a template lacks would only cause an error when it is shown.
TEST_F(AssetsTest, NameAllPartsOfTheirTemplates)
{
    // An entry without a path excuses the field in every template. One with a path excuses it
    // there alone: "Rewards/Offer/Outfit _amount" lets that template lack an _amount, while others
    // still need theirs.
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
                                                             "Match/Hud/BoostTile _nameText",
                                                             "Rewards/Cards/Card _picture",
                                                             "Rewards/Offer/Outfit _amount"};
    for (auto& path : FindTemplates())
        for (auto* component : world.templates.Get(path).FindAllBelow<Component>(Inactive::Include)) {
            auto& known = component->GetClass();
            // Without a type description there are no fields to look at, and classes outside this
            // namespace are not checked.
            if (!known.type || !known.name.starts_with("Tarnwick.Pellaro.")) continue;
            for (auto& field : known.type->fields) {
                // The kind is tested first, so that the field is followed as a reference only if
                // it is one.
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
        // The second part of insert's result is false if the key was there before, which reveals
        // duplicates.
        EXPECT_TRUE(keys.insert(sound->GetProperty("key")->Value()).second) << "twice: " << sound->GetProperty("key")->Value();
        files.insert(sound->GetProperty("pathToAudioFile")->Value());
    }
    auto clips = AudioClip::Paths();
    // Equal sets rule out both a configured file that does not exist and a clip that no sound
    // uses. Two keys may share a file, since the set holds it once.
    EXPECT_EQ(files, std::set(clips.begin(), clips.end()));
    for (auto& [index, group] : config->GetPropertyTree("audio/soundGroupsData")->PropertyTrees())
        for (auto& [place, key] : group->GetPropertyTree("soundsKeys/keys")->Properties())
            EXPECT_TRUE(keys.contains(key.Value())) << key.Value();
    // Group keys join only after the members of the groups were checked, so a group cannot pass by
    // naming another group. From here on, a name may stand for a sound or a group.
    for (auto& [index, group] : config->GetPropertyTree("audio/soundGroupsData")->PropertyTrees())
        keys.insert(group->GetProperty("groupKey")->Value());

    // Finds values that look like keys: "clickSound: tap" yields "tap". The lookahead rejects
    // "clickSound: ui/tap" altogether, as it also keeps the match from shrinking to a part of the
    // word. Values that begin with a capital or a digit are not taken for keys.
    const std::regex named(R"(([sS]ound|Audio|[mM]usic)\w*: ([a-z]\w*)(?![\w/]))");
    for (auto& entry : std::filesystem::recursive_directory_iterator(world.directories.assets)) {
        if (entry.path().extension() != ".yaml") continue;
        std::ifstream file(entry.path());
        for (std::string line; std::getline(file, line);)
            for (std::sregex_iterator found(line.begin(), line.end(), named), end; found != end && line[0] != '#'; ++found)
                EXPECT_TRUE(keys.contains((*found)[2])) << entry.path() << " has " << found->str();
    }
}

TEST_F(AssetsTest, GiveEveryButtonThatSinksASound)
{
    const std::regex silent("/Veil/|^Navigation");  // the veil only closes its window; the bar has a sound of its own
    for (auto& path : FindTemplates())
        for (auto* button : world.templates.Get(path).FindAllBelow<Button>(Inactive::Include)) {
            auto& object = button->GetObject();
            auto& known = button->GetClass();
            // The result is used without a check for the end, so Button has to describe a float
            // field with exactly this name.
            auto sinks = std::ranges::find_if(known.type->fields, [](auto& field) { return field.name == "sinks"; });
            // Buttons that do not sink need no sound, nor do those whose object path matches the
            // exceptions.
            if (*static_cast<const float*>(sinks->in(known.described(*button))) == 0 || std::regex_search(object.Path(), silent)) continue;
            EXPECT_TRUE(object.Find<Tarnwick::AudioButtonClick>() || object.Find<Tarnwick::AudioButtonControllerClick>())
                << path << ", " << object.Path();
        }
}

}  // namespace
