/*
 * Compares a drawn picture with a stored one by the share of places that differ visibly. Averaging
 * and two thresholds absorb small differences; beyond them the drawn picture is saved for
 * inspection and the test fails.
 */
#include "tests/support/expected_picture.h"

#include "engine/files/files.h"

#include <gtest/gtest.h>

#include <cstdlib>

using namespace Engine;

namespace {
// Of two by two pixels, so that slightly different edges are tolerated.
std::array<int, 3> Average(const Picture& picture, int x, int y)
{
    std::array<int, 3> sum{};
    for (int dx : {0, 1})
        for (int dy : {0, 1})
            for (std::size_t part = 0; part < 3; ++part) sum[part] += picture.At(x + dx, y + dy)[part];
    return {sum[0] / 4, sum[1] / 4, sum[2] / 4};
}

// Both pictures must have the same size, at least two by two. A place counts once, however many of
// its three colour parts differ by more than 24.
double ShareThatDiffers(const Picture& a, const Picture& b)
{
    int different = 0, all = 0;
    for (int y = 0; y + 1 < a.height; ++y)
        for (int x = 0; x + 1 < a.width; ++x, ++all) {
            auto one = Average(a, x, y), other = Average(b, x, y);
            for (std::size_t part = 0; part < 3; ++part)
                if (std::abs(one[part] - other[part]) > 24) {
                    ++different;
                    break;
                }
        }
    return static_cast<double>(different) / all;
}
}  // namespace

void ExpectPicture(const std::string& name, const Picture& drawn)
{
    auto path = std::filesystem::path("tests/pictures") / (name + ".png");
    // Renewing happens before reading, so the picture is then compared with itself.
    if (std::getenv("PELLARO_RENEW_PICTURES")) SavePng(path, drawn);
    auto file = ReadFile(path);
    ASSERT_TRUE(file) << path << " is missing; see tests/support/expected_picture.h";
    auto expected = DecodePicture(*file);
    bool isSameSize = expected.width == drawn.width && expected.height == drawn.height;
    // A different size counts as entirely different.
    double different = isSameSize ? ShareThatDiffers(expected, drawn) : 1;
    // At 64 by 64 there are 63 * 63 = 3969 places, so 19 may differ and 20 fail.
    if (different < 0.005) return;
    auto saved = std::filesystem::path("build") / (name + ".png");
    SavePng(saved, drawn);
    ADD_FAILURE() << different * 100 << " % of " << saved << " differ from " << path;
}
