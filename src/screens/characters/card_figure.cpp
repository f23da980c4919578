/*
 * Replaces the body of a card's figure with a new one of the requested build and dresses it,
 * pausing the clips above during the swap.
 */
#include "screens/characters/card_figure.h"

#include "engine/animation/animation.h"
#include "engine/templates/instantiate.h"

namespace Tarnwick::Pellaro::UI {

using Engine::Animation;

void CardFigure::Show(BackendModel::Characters::CharacterBodyType build, const Outfits::OutfitPartsData& clothes)
{
    auto* clipsAbove = GetObject().FindAbove<Animation>();  // they may move the body, too
    bool isMoved = clipsAbove && clipsAbove->IsPlaying();
    // Released before the swap and bound again at the end, when the new body has its name and
    // clothes.
    if (isMoved) clipsAbove->Release();
    auto& figure = Engine::Instantiate(*Outfits::FindBody(build), &GetObject());
    if (_body) {
        auto& last = _body->GetObject();
        // These settings must be read before the old body is destroyed; the first Show has none to
        // take over.
        auto &lastClips = last.Get<Animation>(), &clips = figure.Get<Animation>();
        figure.SetName(last.Name());
        clips.defaultClip = lastClips.defaultClip;
        clips.playsAutomatically = lastClips.playsAutomatically;
        last.Destroy();
    }
    _body = figure.Add<Outfits::Dresser>();
    figure.SetActive(true);
    _body->Wear(clothes);
    if (isMoved) clipsAbove->Rebind();
}

}  // namespace Tarnwick::Pellaro::UI
