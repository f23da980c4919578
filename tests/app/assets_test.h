// The base for tests of the files in assets/.
#pragma once
#include "app/game.h"
#include "engine/files/files.h"
#include "engine/look/look.h"
#include "engine/templates/templates.h"
#include "engine/templates/value_reader.h"
#include "tests/support/world.h"

// Adds the app's words and reads the look before a test body runs, so that the tests can load
// templates right away.
struct AssetsTest : WorldTest {
    AssetsTest()
    {
        App::AddWords();
        Engine::ReadLook();
    }
    // Turns an exception into a failure that does not end the test, so loops over many files
    // report all that throw a std::exception.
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
            // Makes the name that the template store expects: "Rewards/Offer/Outfit.yaml" below
            // assets becomes "Rewards/Offer/Outfit".
            auto path = entry.path().lexically_relative(folder).replace_extension().generic_string();
            if (entry.path().extension() != ".yaml" || path.starts_with("Scenes/")) continue;
            Try([&] {
                auto document = Engine::ParseYaml(*Engine::ReadFile(entry.path()), path);
                // Other YAML files have neither entry and are left out; a file that fails to parse
                // becomes a test failure instead.
                if (document.Find("object") || document.Find("template")) paths.push_back(path);
            });
        }
        return paths;
    }
};
