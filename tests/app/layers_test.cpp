/*
 * Checks the include lines under src against the layers declared in src/CMakeLists.txt. Layers
 * reads the declarations and finds the layer of a path; FindWrong goes through the sources and
 * collects each quoted include that a test's rule rejects. Paths are compared relative to src and
 * to the working directory's src folder, so the tests must run where that folder lies.
 */
#include "engine/files/files.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <regex>
#include <set>
#include <sstream>

namespace {

namespace fs = std::filesystem;

struct Layer {
    std::set<std::string> uses, handsOn;  // the layers that it may include from, and those that it opens to the layers above it
};

// As src/CMakeLists.txt names them.
struct Layers {
    // Each declaration must stand on one line. "folders(a x y)" assigns the folders x and y to a,
    // while "layer(a b)" puts a above b.
    Layers()
    {
        std::istringstream lines(Engine::ReadFile("src/CMakeLists.txt").value());
        std::smatch found;
        for (std::string line; std::getline(lines, line);) {
            if (!std::regex_match(line, found, std::regex(R"((folders|layer)\((\w+)(.*)\).*)"))) continue;
            std::istringstream words(found[3]);
            if (found[1] == "layer") AddLayer(found[2], words);
            else
                for (std::string folder; words >> folder;) folders[folder] = found[2];
        }
    }
    // Layers below must have been declared earlier, or at() throws. What follows PRIVATE may be
    // used but is not handed on: after layer(a), layer(b PRIVATE a) and layer(c b), b may include
    // from a, but c may not.
    void AddLayer(const std::string& name, std::istream& below)
    {
        if (fs::exists("src/" + name)) folders[name] = name;
        auto& layer = layers[name];
        layer.uses = layer.handsOn = {name};
        bool isHandedOn = true;
        for (std::string word; below >> word;) {
            if (word == "PRIVATE") {
                isHandedOn = false;
                continue;
            }
            auto& more = layers.at(word).handsOn;
            layer.uses.insert(more.begin(), more.end());
            if (isHandedOn) layer.handsOn.insert(more.begin(), more.end());
        }
    }
    // The layer with the longest matching folder; empty if there is none.
    std::string Of(fs::path file) const
    {
        // Climbs from the file's own folder upwards, so engine/canvas is tried before engine.
        while (file.has_parent_path()) {
            file = file.parent_path();
            if (auto found = folders.find(file.generic_string()); found != folders.end()) return found->second;
        }
        return {};
    }

    std::map<std::string, Layer> layers;
    std::map<std::string, std::string> folders;
};

// All lines that include one of our files but must not.
std::vector<std::string> FindWrong(const std::function<bool(const fs::path& file, const std::string& included)>& isRight)
{
    std::vector<std::string> wrong;
    for (auto& entry : fs::recursive_directory_iterator("src")) {
        if (entry.path().extension() != ".h" && entry.path().extension() != ".cpp") continue;
        auto file = entry.path().lexically_relative("src");
        std::istringstream lines(Engine::ReadFile(entry.path()).value());
        // The opening quote ends after 10 characters, so the path begins there and runs to the
        // next quote.
        for (std::string line; std::getline(lines, line);)
            if (line.starts_with("#include \"") && !isRight(file, line.substr(10, line.find('"', 10) - 10)))
                wrong.push_back(file.string() + ": " + line);
    }
    return wrong;
}

TEST(Layers, IncludeOnlyFromLayersBelow)
{
    Layers all;
    auto wrong = FindWrong([&](const fs::path& file, const std::string& included) {
        auto layer = all.layers.find(all.Of(file));
        // A file or an include that belongs to no layer is wrong too, since no layer uses an empty
        // name.
        return layer != all.layers.end() && layer->second.uses.contains(all.Of(included));
    });
    EXPECT_THAT(wrong, testing::IsEmpty());
}

TEST(Layers, OfTheSimulationIncludeNoGraphics)
{
    Layers all;
    auto wrong = FindWrong([&](const fs::path& file, const std::string& included) {
        auto layer = all.Of(file);
        bool isPicture = included.starts_with("engine/graphics/") || included.starts_with("engine/canvas/");
        // Other layers may include pictures as far as this test is concerned.
        return !isPicture || (layer != "match" && layer != "match_ai" && layer != "match_flow");
    });
    EXPECT_THAT(wrong, testing::IsEmpty());
}

}  // namespace
