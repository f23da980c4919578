/*
 * Checks that a property list becomes a flat set of texts, and what happens to other roots and
 * broken input.
 */
#include "publisher/sdk/property_list.h"

#include <gmock/gmock.h>

using Dravendt::Vantaplay::Properties;
using Dravendt::Vantaplay::ReadPropertyList;

namespace {

TEST(PropertyList, HasOnlyTheValuesOfTheOuterDictionary)
{
    // Entities are decoded and spaces inside a string are kept. The inner "on" must not overwrite
    // the outer one, and keys with a dictionary or an array are dropped.
    EXPECT_EQ(ReadPropertyList(R"(<?xml version="1.0"?><!DOCTYPE plist><plist><dict>
                  <key>a &amp; b</key> <string> 1 &lt; 2 </string> <key>on</key> <true/> <key>off</key> <false/>
                  <key>wait</key> <real>3.5</real> <key>none</key> <string/>
                  <key>inner</key> <dict><key>on</key><false/></dict> <key>list</key> <array><string>x</string></array>
                  <key>last</key> <integer>7</integer> </dict></plist>)"),
              (Properties{{"a & b", " 1 < 2 "}, {"on", "True"}, {"off", "False"}, {"wait", "3.5"}, {"none", ""}, {"last", "7"}}));
    EXPECT_EQ(ReadPropertyList("<plist><array><string>x</string></array></plist>"), Properties());
    // Empty, foreign and truncated input throws instead of giving a partial result.
    for (auto wrong : {"", "text", "<plist><dict><key>a</key><string>1"})
        EXPECT_THROW(ReadPropertyList(wrong), std::runtime_error) << wrong;
}

}  // namespace
