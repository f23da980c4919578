/*
 * Checks how a localized text is put together from a format and its parameters, when it is
 * computed again, and how the formatter treats bad formats. A stub language service, started with
 * the framework, supplies the texts, so a test can change the language by editing its map.
 */
#include "framework/localization/localized_text.h"
#include "framework/localization/text_format.h"
#include "framework/neighbours/localization.h"
#include "tests/support/framework.h"

using namespace Halvene;
using namespace Halvene::Localization;

namespace {

struct Languages : CoreService, ILocalizationService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    // An unknown key is returned as its own text.
    std::string GetString(const std::string& key) override { return texts.contains(key) ? texts[key] : key; }
    void SetActiveLanguage(const std::string&) override {}
    std::map<std::string, std::string> texts{{"score", "{1} : {0}"}, {"home", "Heim"}};
};

struct LocalizedTextsTest : FrameworkTest {
    LocalizedTextsTest()
    {
        // The service has to be registered before the framework is built from the list, and named
        // in the configuration before the start.
        services.Add<Languages, ILocalizationService>();
        Core::Config().GetProperty("servicesFacade/servicesConfig/localizationServiceType", Engine::FullName<Languages>());
        framework.emplace(services);
        Wait(Core::Initialize());
    }
};

TEST_F(LocalizedTextsTest, FollowTheLanguageWhenTheyAreMarked)
{
    // The format puts parameter 1 first, which gives 7 : Heim. The result is kept until the text
    // is marked dirty, so the edited map goes unnoticed at first.
    LocalizedText text(LocalizedEntry::Key("score"), {LocalizedEntry::Key("home"), LocalizedEntry::Raw("7")});
    EXPECT_EQ(text.Value(), "7 : Heim");
    Core::GetService<Languages>()->texts["home"] = "Home";
    EXPECT_EQ(text.Value(), "7 : Heim");
    text.MarkDirty();
    EXPECT_EQ(text.Value(), "7 : Home");
}

TEST_F(LocalizedTextsTest, ChangeOnceInABatch)
{
    LocalizedText text;
    int updates = 0;
    text.ValueUpdated.Subscribe([&] { ++updates; });
    text.BeginBatchEdit();
    text.SetRawString("{3}!");
    // Parameters 0 to 2 are never set; the format does not use them.
    text.SetRawStringParameter(3, "x");
    EXPECT_EQ(updates, 0);
    text.EndBatchEdit();
    EXPECT_EQ(updates, 1);
    EXPECT_EQ(text.Value(), "x!");
    text.SetRawString("{4}!");
    // A format that cannot be filled is shown as it stands, with one complaint.
    EXPECT_EQ(text.Value(), "{4}!");
    EXPECT_EQ(complaints.size(), 1u);
}

TEST(TextFormat, PutsValuesInTheirPlaces)
{
    const std::vector<std::string> values{"a", "b{0}"};
    // Inserted values are not expanded again, so b{0} stays whole. Doubled braces give literal
    // ones, and N0 has no effect on a text. With two values, index 2 is already out of range and
    // yields no text.
    const struct {
        const char* format;
        std::optional<std::string> text;
    } cases[] = {{"", ""},
                 {"{1}-{0}-{1}", "b{0}-a-b{0}"},
                 {"{{0}} {0:N0}", "{0} a"},
                 {"{2}", std::nullopt},
                 {"{0", std::nullopt},
                 {"0}", std::nullopt},
                 {"{}", std::nullopt},
                 {"{-1}", std::nullopt},
                 {"{x}", std::nullopt}};
    for (auto& [format, text] : cases) EXPECT_EQ(FormatText(format, values), text) << format;
}

}  // namespace
