// The events that analytics receive, with the types of all values: "boost_selected(round_index: 0, selected_boost: 'Magnet')", and 5L for a
// long number.
#pragma once
#include "framework/configuration/config_tools.h"
#include "publisher/analytics/analytics_facade.h"
#include "tests/support/game_test.h"

#include <fmt/ranges.h>

// Takes the place of the real reports service and writes each event down as one line of text, so
// that a test can compare name, order and types of the parameters at once.
struct HeardEvents final : Halvene::CoreService, Halvene::Reports::IReports {
    using RequiredServices = Halvene::ServiceTypes<>;
    using Parameters = Halvene::Reports::Parameters;

    static void AddTo(Halvene::ServiceClasses& services)
    {
        services.Add<HeardEvents, IReports>();
        // The service is chosen by its full type name in the settings, so adding it to the
        // services is not enough. The doubled braces are single ones after formatting.
        constexpr auto choice = R"({{"servicesFacade":{{"servicesConfig":{{"reportsType":"{}"}}}}}})";
        Halvene::Config::ConfigTools::ApplyPatch(fmt::format(choice, Engine::FullName<HeardEvents>()), false);
    }
    // As in the game's first scene.
    static void BindAnalytics(Engine::Container& container)
    {
        using namespace Tarnwick::Pellaro::Analytics;
        container.BindModule<AnalyticsFacade>([](Engine::Container& module) {
            module.Bind<AnalyticsModel>();
            module.Bind<AnalyticsService>();
            module.Bind<AnalyticsDataService>();
        });
    }
    // Taking empties the list, so each call returns only what has come since the last one.
    static std::vector<std::string> Take() { return std::exchange(Halvene::Core::GetService<HeardEvents>()->events_, {}); }

    void OnInitialize() override {}
    void LogEvent(const std::string&, const std::string& event, const Parameters& parameters) override
    {
        std::vector<std::string> texts;
        for (auto& [name, value] : parameters)
            texts.push_back(name + ": " + std::visit([](auto& known) { return Describe(known); }, value));
        events_.push_back(fmt::format("{}({})", event, fmt::join(texts, ", ")));
    }
    // Properties are ignored; only events are written down.
    void Set(const std::string&, const std::string&, const Halvene::Reports::Value&) override {}

private:
    // An int 5 becomes "5" and a 64-bit one "5L", so a parameter that changes its type fails the
    // comparison even with the same value.
    template <class T> static std::string Describe(const T& value)
    {
        if constexpr (std::is_same_v<T, std::string>) return "'" + value + "'";
        else return fmt::format("{}{}", value, std::is_same_v<T, std::int64_t> ? "L" : "");
    }
    std::vector<std::string> events_;
};
