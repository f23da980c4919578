#include "engine/files/files.h"
#include "tests/support/data.h"

#include <fmt/format.h>
#include <sys/resource.h>

#include <csignal>

using namespace Halvene;
using namespace Halvene::Data;
using testing::ElementsAre;
using testing::HasSubstr;

namespace DataServiceTests {

struct DataServiceTest : DataTest {
    static Configuration::DataContainerConfiguration Container(std::string key, std::string formatter = "DictionaryContainerFormatter",
                                                               SerializationFormat format = SerializationFormat::Json)
    {
        Configuration::DataContainerConfiguration container;
        container.key = container.uniqueDataIdentifier = std::move(key);
        container.dataContainerDefinitionHistory = {{"Halvene.Data.PreferencesDataProvider", "Halvene.Data." + formatter, format}};
        return container;
    }
};

TEST_F(DataServiceTest, WhatIsSavedComesBackInEveryFormat)
{
    struct Case {
        const char* formatter;
        SerializationFormat format;
    };
    for (auto& [formatter, format] : {Case{"StringContainerToDictionaryProviderFormatter", SerializationFormat::Binary},
                                      Case{"StringContainerToDictionaryProviderFormatter", SerializationFormat::Json},
                                      Case{"DictionaryContainerFormatter", SerializationFormat::Binary},
                                      Case{"DictionaryContainerFormatter", SerializationFormat::Json}}) {
        SCOPED_TRACE(fmt::format("{} {}", formatter, static_cast<int>(format)));
        auto key = fmt::format("{}{}", formatter, static_cast<int>(format));
        node.dataContainers = {Container(key, formatter, format)};
        node.defaultDataContainerKey = key;
        std::string large(300'000, 'x');
        {
            auto& data = Start();
            data.GetProperty<int>("level")->SetValue(7);
            data.GetProperty<std::string>("large")->SetValue(large);
            data.GetProperty<std::vector<float>>("list")->SetValue({1, 2.5f});
            EXPECT_TRUE(Wait(data.Save(key)));
            data.GetProperty<int>("level")->SetValue(8);
            EXPECT_TRUE(Wait(data.SaveProperty("level")));
            data.GetProperty<int>("level")->SetValue(9);
        }
        {
            auto& data = Start();
            EXPECT_EQ(data.GetProperty<int>("level", 1)->Value(), 8);
            EXPECT_EQ(data.GetProperty<std::string>("large")->Value(), large);
            data.GetProperty<std::string>("large")->SetValue("small");
            EXPECT_TRUE(Wait(data.Save(key)));
        }
        {
            auto& data = Start();  // what nobody has asked for in the last run is still there
            EXPECT_EQ(data.GetProperty<std::string>("large")->Value(), "small");
            EXPECT_THAT(data.GetProperty<std::vector<float>>("list")->Value(), ElementsAre(1, 2.5f));
            EXPECT_TRUE(Wait(data.DeleteProperty("large")));
            EXPECT_FALSE(Wait(data.DeleteProperties({"level", "none"})));
        }
        {
            auto& data = Start();
            EXPECT_FALSE(data.ContainsPropertyKey("large"));
            EXPECT_EQ(data.GetProperty<int>("level")->Value(), 8);
            EXPECT_TRUE(Wait(data.Clear(key)));
            data.GetProperty<int>("new")->SetValue(1);
            EXPECT_TRUE(Wait(data.SaveProperty("new")));
        }
        auto& data = Start();
        EXPECT_FALSE(data.ContainsPropertyKey("level"));
        EXPECT_EQ(data.GetProperty<int>("new")->Value(), 1);
    }
}

}  // namespace DataServiceTests
