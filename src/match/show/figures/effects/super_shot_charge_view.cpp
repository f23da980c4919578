/*
 * Shows the power of a super shot while it charges, then its flash and its end. End depends on
 * whether Flash came before: without it the object goes at once, otherwise it stays for one more
 * second.
 */
#include "match/show/figures/effects/super_shot_charge_view.h"

#include "match/show/show_once.h"
#include "toolkit/audio/audio_facade.h"
#include "toolkit/text/numbers.h"

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

std::string SuperShotChargeView::GetPowerText(float bonus)
{
    // The extra 0.001 catches products just below the half: 10.4999 + 0.501 is 11.0009, which
    // floor makes 11.
    constexpr float half = 0.501f;  // 1.05 becomes x1.1
    return "x" + ToDecimal(std::floor(bonus * 10 + half) / 10);
}

void SuperShotChargeView::ShowPower(float bonus)
{
    _amount->text = GetPowerText(bonus);
    if (_power->GetObject().IsActive()) _power->SetTrigger("Bump");
    else _power->GetObject().SetActive(true);
}

Engine::Task<> SuperShotChargeView::Flash()
{
    hasFlashed_ = true;
    if (auto* audio = AudioFacade::Instance()) audio->Play(_sound, &GetObject());
    _animator->SetTrigger("FlashAndHide");
    return _effect->ShowAsync(true);
}

void SuperShotChargeView::End()
{
    constexpr double seconds = 1;
    if (!hasFlashed_) return GetObject().Destroy();
    if (_power->GetObject().IsActive()) _power->SetTrigger("End");
    DestroyAfter(seconds, GetObject()).Forget();
}

}  // namespace Tarnwick::Pellaro::Ingame
