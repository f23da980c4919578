/*
 * Feeds arbitrary bytes to the JSON parser and takes the result through the writer, the
 * configuration and the deserializer. libFuzzer calls the initializer once and then
 * LLVMFuzzerTestOneInput for each input. Inputs that are refused with one of the two caught
 * exceptions are fine; other exceptions, crashes and the abort in Read() end the run.
 */
#include "engine/log/console.h"
#include "framework/configuration/config.h"
#include "framework/json/json.h"

#include <cstdint>
#include <cstdlib>

using namespace Halvene;
using namespace Halvene::Serialization::Json;

namespace {

struct Node : Config::ConfigNode {
    std::string_view Key() const override { return "a"; }
    bool flag = false;
    float real = 0;
    std::int16_t number = 0;
    std::optional<std::string> text;
    std::map<int, std::vector<std::string>> map;
    FIELDS(Node, flag, real, number, text, map)
};

std::string Rewritten(std::string_view json) { return GetJsonFromPropertyTree(*GetPropertyTreeFromJson(json)); }

void Read(std::string_view text)
{
    auto tree = GetPropertyTreeFromJson(text);
    auto written = Rewritten(GetJsonFromPropertyTree(*tree));
    // The first pass may change the form of the text, but from then on reading and writing must
    // reproduce it exactly, also when it was pretty printed in between.
    if (Rewritten(written) != written || Rewritten(PrettyPrintJson(written)) != written) std::abort();

    // As a configuration that is patched with itself while its node is in use.
    Config::Config config(std::move(*tree));
    auto node = config.GetDeserializedPropertyTree<Node>("a");
    config.Update(*GetPropertyTreeFromJson(text));
    DeserializeFromString<Node>(SerializeToString(*node));
}

}  // namespace

extern "C" int LLVMFuzzerInitialize(int*, char***)
{
    Engine::Console::Listen([](Engine::ConsoleLevel, std::string_view) {});
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    try {
        Read({reinterpret_cast<const char*>(data), size});
    } catch (const InvalidJsonFormatException&) {
    } catch (const std::invalid_argument&) {  // duplicate keys
    }
    return 0;
}
