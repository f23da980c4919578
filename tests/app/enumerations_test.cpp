// An enumerator that ENUMERATORS leaves out has no name in texts, and nothing but this test would notice.
#include "engine/files/files.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <regex>

namespace {

namespace fs = std::filesystem;

// The words of a list in the code, without their values and comments.
std::vector<std::string> WordsIn(const std::string& code, std::size_t begin, char end)
{
    auto list = std::regex_replace(code.substr(begin, code.find(end, begin) - begin), std::regex("//.*|=[^,]*"), "");
    static const std::regex word(R"(\w+)");
    std::vector<std::string> words;
    for (std::sregex_iterator found(list.begin(), list.end(), word), none; found != none; ++found) words.push_back(found->str());
    return words;
}

TEST(Enumerations, ListAllTheirEnumerators)
{
    int count = 0;
    for (auto& entry : fs::recursive_directory_iterator("src")) {
        if (entry.path().extension() != ".h" && entry.path().extension() != ".cpp") continue;
        auto code = Engine::ReadFile(entry.path()).value();
        for (auto at = code.find("\nENUMERATORS("); at != code.npos; at = code.find("\nENUMERATORS(", at + 1)) {
            auto listed = WordsIn(code, at + 13, ')');
            auto declared = code.find("enum class " + listed.front() + " ");
            if (declared == code.npos) continue;  // in another layer
            EXPECT_EQ(WordsIn(code, code.find('{', declared) + 1, '}'), std::vector(listed.begin() + 1, listed.end())) << listed.front();
            ++count;
        }
    }
    EXPECT_GT(count, 50);
}

}  // namespace
