// The publisher's services as after a start of the program, and the events that they report.
#pragma once
#include "framework/configuration/config_tools.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/reports/reports.h"
#include "tests/support/framework.h"

#include <fmt/format.h>

struct AdEventsTest : FrameworkTest {
    // Takes the place of the reporting service and keeps each event as one line, such as
    // "ad_fill(ad_type: rewarded)". Values passed to Set are ignored.
    struct EventsOfTest final : Halvene::CoreService, Halvene::Reports::IReports {
        using RequiredServices = Halvene::ServiceTypes<>;
        void OnInitialize() override {}
        void LogEvent(const std::string&, const std::string& event, const Halvene::Reports::Parameters& parameters) override
        {
            events.push_back(event + "(" + Halvene::Reports::Describe(parameters) + ")");
        }
        void Set(const std::string&, const std::string&, const Halvene::Reports::Value&) override {}
        std::vector<std::string> events;
    };

    void Start(const std::string& setting)  // "name": {…}, in addition to the packaged ones
    {
        using namespace Halvene;
        // May be called several times in a test. The former framework has to end before its
        // configuration and services are replaced.
        framework.reset();
        Config::ConfigTools::ResetConfigCache();
        services = {};
        AddPublisherServices(services);
        services.Add<EventsOfTest, Reports::IReports>();
        // Doubled braces stand for single ones in the result. The type name makes the framework
        // choose the recording class for its reports.
        constexpr auto patch = R"({{"servicesFacade": {{"servicesConfig": {{"reportsType": "{}"}}}}, {}}})";
        Config::ConfigTools::ApplyPatch(fmt::format(patch, Engine::FullName<EventsOfTest>(), setting), false);
        Privacy::GrantEverything();
        framework.emplace(services);
        // A failure here leaves only Start; the calling test goes on.
        ASSERT_TRUE(Wait(Core::Initialize()));
    }
    // Empties the record, so each call returns what has happened since the one before.
    static std::vector<std::string> Events() { return std::exchange(Halvene::Core::GetService<EventsOfTest>()->events, {}); }
};
