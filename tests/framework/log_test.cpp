/*
 * Sends lines through the static log and compares what reaches the list of complaints. The sample
 * callers sit in different namespaces, classes and functions, because the log derives a line's
 * category from the place of the call. A configuration object then decides by category, severity
 * and priority which lines are written.
 */
#include "framework/log/log.h"
#include "framework/log/logger.h"
#include "tests/support/world.h"

using namespace Halvene;
using namespace Halvene::FilteredLogger;
using testing::ElementsAre;

namespace Sample {
template <class T> struct Caller {
    // The return type with its comma, brackets and pointer, like the template argument, must not
    // end up in the category, which is Sample.Caller.Warn.
    std::pair<T, int*> Warn(std::string_view text, std::uint32_t priority = 0)
    {
        Log::Warning(text, priority);
        return {};
    }
};
namespace {
void WarnUnnamed(std::string_view text) { Log::WarningFormat("{0}!", text); }
}  // namespace
namespace Inner {
struct Caller {
    void Warn(std::string_view text, std::uint32_t priority)
    {
        // A call from inside a lambda still counts as one from Sample.Inner.
        [&] { Log::Warning(text, priority); }();
    }
};
}  // namespace Inner
}  // namespace Sample

namespace {

struct OutputConfig : ILoggerOutputConfig {
    std::vector<CategoryConfig> Categories() const override { return categories; }
    Severity TypeFilter() const override { return filter; }
    std::string OutputProviderType() const override { return "Halvene.FilteredLogger.Output.EngineLogOutput"; }
    // With the built-in output left on, a line could be written twice.
    bool DisableBuiltInOutput() const override { return true; }

    std::vector<CategoryConfig> categories;
    Severity filter = everySeverity;
};

struct LoggingTest : WorldTest {
    // The log's state outlives a test, so both settings are put back. The first test has already
    // removed its configuration by then, so a second removal must do no harm.
    ~LoggingTest() override
    {
        Log::RemoveConfig(*config);
        Log::SetAutogenerateCategories(true);
    }
    std::shared_ptr<OutputConfig> config = std::make_shared<OutputConfig>();
};

TEST_F(LoggingTest, WritesEachLineOnceAndBuildsNoFilteredOnes)
{
    int built = 0;
    // The counter shows whether a message was built at all: a refused line must not call its
    // builder.
    auto build = [&] { return "built " + std::to_string(++built); };
    config->filter = Severity::Error;
    Log::AddConfig(config);
    Log::Warning(build);
    EXPECT_EQ(built, 0);
    Log::Error(build);
    Log::Error(std::runtime_error("raised"));
    Log::ErrorFormat("{1} {0}", 1, "two");
    EXPECT_THAT(complaints, ElementsAre("built 1", "raised", "two 1"));

    Log::RemoveConfig(*config);
    Log::Warning("heard again");
    EXPECT_EQ(complaints.back(), "heard again");
}

TEST_F(LoggingTest, TheNarrowestCategoryDecides)
{
    // Inner has its own entry and needs priority 5, so 4 is refused. The outer warning fails on
    // severity, whatever its priority. Sam is merely the beginning of the name Sample, not a
    // parent of it.
    config->categories = {{"Sample", Severity::Info}, {"Sample.Inner", everySeverity, 5}, {"Sam"}};
    Log::AddConfig(config);
    Sample::Inner::Caller().Warn("inner 5", 5);
    Sample::Inner::Caller().Warn("inner 4", 4);
    Sample::Caller<std::pair<int, int>>().Warn("outer", 9);
    Sample::WarnUnnamed("unnamed");
    Log::Warning("elsewhere");
    // Without generated categories the entry for Sample no longer applies, and the same function
    // is heard.
    Log::SetAutogenerateCategories(false);
    Sample::WarnUnnamed("without categories");
    EXPECT_THAT(complaints, ElementsAre("inner 5", "elsewhere", "without categories!"));
}

TEST_F(LoggingTest, AFunctionIsACategoryToo)
{
    config->categories = {{"Sample.Caller.Warn", Severity::Error}};
    Log::AddConfig(config);
    Sample::Caller<int>().Warn("refused");
    Sample::Inner::Caller().Warn("written", 0);
    EXPECT_THAT(complaints, ElementsAre("written"));
}

TEST_F(LoggingTest, ReportsDuplicateConfigurations)
{
    // Three equal names make one complaint that lists the name once. The first entry counts: the
    // second would have let the warning through.
    config->categories = {{"Sample", Severity::Error}, {"Sample", Severity::Warning}, {"Sample"}};
    Log::AddConfig(config);
    ASSERT_EQ(complaints.size(), 1u);
    EXPECT_THAT(complaints[0], testing::HasSubstr("contains duplicate categories:\nSample\nFirst"));
    Sample::WarnUnnamed("refused by the first");
    Log::AddConfig(config);
    EXPECT_EQ(complaints.back(), "You are trying to load already loaded config.");
    EXPECT_EQ(complaints.size(), 2u);
}

}  // namespace
