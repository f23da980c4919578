// How a table reports errors in its rows:
//
//     void PerksBalancingProvider::Check(TableCheck& check) const
//     {
//         for (auto& perk : *this) check.Expect(perk.BonusAmount > 0, "BonusAmount is not a positive value");
//     }
//
// Only tests run these checks, on the packaged tables. The game uses faulty rows all the same.
#pragma once
#include "engine/description/names.h"
#include "toolkit/validation/runtime_validation.h"

#include <fmt/format.h>

namespace Tarnwick::Pellaro {

class TableCheck {
public:
    TableCheck(std::string provider, std::string_view table, Validation::RuntimeValidationResult& result)
        : provider_(std::move(provider)),
          table_(table),
          result_(result)
    {
    }
    void Expect(bool isRight, std::string complaint) { result_.Assert(isRight, {provider_, std::move(complaint), table_}); }
    void Expect(bool isRight, const std::string& row, std::string_view complaint)
    {
        Expect(isRight, fmt::format("{}: {}", row, complaint));
    }

private:
    const std::string provider_;
    const std::string table_;
    Validation::RuntimeValidationResult& result_;
};

template <class Provider> void RunValidation(const Provider& table, Validation::RuntimeValidationResult& result)
{
    TableCheck check(Engine::FullName<Provider>(), Provider::Key, result);
    table.Check(check);
}

}  // namespace Tarnwick::Pellaro
