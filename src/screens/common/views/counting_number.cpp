/*
 * Keeps the target number apart from the one on the label: the target is stored at once, while a
 * tween moves the label toward it. Each write to the label also records what is shown, so a new
 * count can start from there and a change of language can write it again.
 */
#include "screens/common/views/counting_number.h"

#include "framework/core/core.h"
#include "presentation/localization/localization_service.h"
#include "toolkit/text/numbers.h"

#include <cmath>

namespace Tarnwick::Pellaro::UI {

void CountingNumber::Show(int number)
{
    counting_.Kill();
    Write(number_ = number);
}

void CountingNumber::CountTo(int number)
{
    if (!IsActive()) return Show(number);
    counting_.Kill();
    number_ = number;
    double from = shown_;
    auto step = [this, from](float share) {
        int before = shown_;
        // Counting from 100 to 200, an eased share of 0.25 writes 125.
        Write(static_cast<int>(std::lround(from + (number_ - from) * share)));
        // Steps that round to the same number make no sound.
        if (shown_ != before) ticking_.Tick(_tick, *this);
    };
    counting_ = Engine::TweenValue(*this, 0, 1, _duration, step).With(Engine::Easing::OutCubic).Unscaled();
}

void CountingNumber::OnCreated()
{
    auto* languages = Halvene::Core::GetService<Halvene::Localization::LocalizationService>();
    if (languages) languages->LanguageChanged.Subscribe({this, &CountingNumber::Renew});
}

void CountingNumber::OnDisabled()
{
    if (counting_.IsActive()) Show(number_);
}

void CountingNumber::Write(int number)
{
    shown_ = number;
    _text->SetText(_format, _isShort ? ToFormattedNumber(number) : std::to_string(number));
}

}  // namespace Tarnwick::Pellaro::UI
