// A weighted list from which a random entry is drawn. Designers write it into templates and settings.
#pragma once
#include "engine/description/fields.h"
#include "engine/values/random.h"
#include "framework/log/log.h"

#include <vector>

namespace Tarnwick {

template <class T> class Wage {
public:
    Wage() = default;
    Wage(T parameter, int amount) : _parameter(std::move(parameter)), _amount(amount) {}

    const T& Parameter() const { return _parameter; }
    int Amount() const { return _amount; }  // how often it is drawn, compared with the others
    void SetWage(int amount) { _amount = amount; }

private:
    T _parameter{};
    int _amount = 0;

public:
    FIELDS(Wage, _parameter, _amount)
};

template <class T> class Wages {
public:
    Wages() = default;
    explicit Wages(std::vector<Wage<T>> values) : _values(std::move(values)) {}

    std::vector<Wage<T>>& Values() { return _values; }
    const std::vector<Wage<T>>& Values() const { return _values; }

    // Null if the list is empty.
    const Wage<T>* GetRandomWage(Engine::Random& random = Engine::Random::Current()) const
    {
        int total = 0;
        for (auto& wage : _values) total += wage.Amount();
        int left = random.Below(0, total);
        for (auto& wage : _values)
            if ((left -= wage.Amount()) < 0) return &wage;
        Halvene::Log::Error("Failed to get an element. Returning last one.");
        return _values.empty() ? nullptr : &_values.back();
    }
    T GetRandomParameter() const
    {
        auto* wage = GetRandomWage();
        return wage ? wage->Parameter() : T{};
    }

private:
    std::vector<Wage<T>> _values;

public:
    FIELDS(Wages, _values)
};

}  // namespace Tarnwick
