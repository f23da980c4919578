/*
 * Checks that colors are read from a hash with six or eight hex digits or from registered names,
 * and that other texts give nothing.
 */
#include "engine/values/color.h"

#include <gtest/gtest.h>

using namespace Engine;

TEST(Colors, AreReadFromHexAndNames)
{
    SetNamedColors({{"go", Color::FromHex(0xffc21f)}});
    EXPECT_EQ(Color::Parse("#FFC21F"), Color::FromHex(0xffc21f));
    EXPECT_EQ(Color::Parse("go"), Color::FromHex(0xffc21f));
    EXPECT_EQ(Color::Parse("#10203080")->ToString(), "#10203080");
    for (auto* wrong : {"", "#", "#12345", "#12345g", "#1234567", "stop", "123456"}) EXPECT_FALSE(Color::Parse(wrong)) << wrong;
    // The names are shared by the whole process, so they are emptied for later tests.
    SetNamedColors({});
}
