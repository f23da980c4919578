/*
 * Feeds arbitrary bytes to the YAML parser, which may refuse them only with a ContentError.
 */
#include "engine/files/yaml.h"

#include <cstdint>

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    try {
        Engine::ParseYaml({reinterpret_cast<const char*>(data), size}, "fuzz.yaml");
    } catch (const Engine::ContentError&) {
    }
    return 0;
}
