// What the game reports to external services: events, and settings that apply to everything reported after them. Both have values of
// certain types, in a fixed order.
//
//     LogEvent("Analytics", "view_screen", {{"player_level", 3}, {"section", "Shop"}});
//
// As there are no such services yet, everything is only written to the log.
#pragma once
#include "framework/core/service_class.h"

#include <variant>
#include <vector>

namespace Halvene::Reports {

using Amounts = std::vector<std::pair<std::string, std::int64_t>>;
using Value = std::variant<bool, std::int32_t, std::int64_t, float, double, std::string, Amounts>;
using Parameters = std::vector<std::pair<std::string, Value>>;

struct IReports {
    static constexpr ServiceTypeKey TypeKey{"reportsType", "Halvene.Reports.ReportsInLog"};
    virtual ~IReports() = default;
    virtual void LogEvent(const std::string& service, const std::string& event, const Parameters& parameters) = 0;
    virtual void Set(const std::string& service, const std::string& setting, const Value& value) = 0;
};

class ReportsInLog final : public CoreService, public IReports {
public:
    using RequiredServices = ServiceTypes<>;
    void LogEvent(const std::string& service, const std::string& event, const Parameters& parameters) override;
    void Set(const std::string& service, const std::string& setting, const Value& value) override;

protected:
    void OnInitialize() override {}
};

std::string Describe(const Parameters& parameters);  // "player_level: 3, section: Shop"

void LogEvent(const std::string& service, const std::string& event, const Parameters& parameters = {});
void Set(const std::string& service, const std::string& setting, const Value& value);

}  // namespace Halvene::Reports
