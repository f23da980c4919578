#include "engine/files/files.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <map>
#include <regex>
#include <set>
#include <sstream>

namespace {

using Layers = std::map<std::string, std::set<std::string>>;  // each with all that it may include from, itself too

// The lines "layer(toolkit data)" name what a layer stands on; it is listed after that.
Layers ReadLayers()
{
    Layers layers;
    std::istringstream lines(Engine::ReadFile("src/CMakeLists.txt").value());
    std::smatch found;
    for (std::string line; std::getline(lines, line);) {
        if (!std::regex_match(line, found, std::regex(R"(layer\((\w+)(.*)\))"))) continue;
        auto& allowed = layers[found[1]];
        allowed.insert(found[1]);
        std::istringstream below(found[2]);
        for (std::string name; below >> name;) allowed.insert(layers[name].begin(), layers[name].end());
    }
    return layers;
}

TEST(Layers, IncludeOnlyFromThoseBelow)
{
    std::vector<std::string> wrong;
    for (auto& [layer, allowed] : ReadLayers()) {
        for (auto& entry : std::filesystem::recursive_directory_iterator("src/" + layer)) {
            if (!entry.is_regular_file()) continue;
            std::istringstream lines(Engine::ReadFile(entry.path()).value());
            for (std::string line; std::getline(lines, line);) {
                if (!line.starts_with("#include \"")) continue;
                auto name = line.substr(10, line.find('/') - 10);
                if (!allowed.contains(name)) wrong.push_back(entry.path().string() + ": " + line);
            }
        }
    }
    EXPECT_THAT(wrong, testing::IsEmpty());
}

}  // namespace
