#include "app/game.h"
#include "engine/files/files.h"
#include "engine/look/look.h"
#include "engine/scenes/scene_file.h"
#include "engine/templates/templates.h"
#include "engine/templates/value_reader.h"
#include "tests/support/world.h"

using namespace Engine;

namespace {

struct Assets : WorldTest {
    Assets()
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
};

TEST_F(Assets, HoldNoSceneThatCannotBeRead)
{
    for (auto& name : FindSceneFiles())
        Try([&] {
            Scene scene(name, Opening::Later);
            ReadScene(scene);
        });
}

TEST_F(Assets, HoldNoTemplateThatCannotBeRead)
{
    auto& folder = world.directories.assets;
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        auto path = entry.path().lexically_relative(folder).replace_extension().generic_string();
        if (entry.path().extension() != ".yaml" || path.starts_with("Scenes/")) continue;
        Try([&] {
            auto document = ParseYaml(*ReadFile(entry.path()), path);
            if (document.Find("object") || document.Find("template")) world.templates.Get(path);
        });
    }
}

}  // namespace
