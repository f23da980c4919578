/*
 * Dresses a figure by hanging copies of a piece's parts on its bones and merging the piece's
 * paints into its own. Wear undoes the last look, then puts on the skin and then the rest, handing
 * each part to Hang. worn_, covered_ and bodyColors_ record what was changed, and TakeOff restores
 * the body from them.
 */
#include "meta/outfits/dresser.h"

#include "engine/animation/animation.h"
#include "engine/graphics/solids/paints.h"
#include "engine/graphics/solids/solid.h"
#include "engine/log/console.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

namespace Tarnwick::Pellaro::Outfits {

using namespace Engine;

namespace {
bool IsSkin(const Wearable& piece) { return SlotOf(piece) == "skin"; }

// Does not go below a match, so the children that `visit` adds to a bone are not walked over. A
// bone called LeftLeg matches "Leg".
template <class Visitor> void VisitBones(Object& object, std::string_view name, const Visitor& visit)
{
    if (!object.IsActiveSelf()) return;  // covered
    if (object.Name().ends_with(name)) return visit(object);
    for (auto& child : object.Children()) VisitBones(*child, name, visit);
}

Object* FindSeenChild(const Object& bone, std::string_view name)
{
    auto found = std::ranges::find_if(bone.Children(), [&](auto& child) { return child->IsActiveSelf() && child->Name() == name; });
    return found == bone.Children().end() ? nullptr : found->get();
}
}  // namespace

const Object* FindPiece(std::string_view id)
{
    // "headwear_r_03" is looked up as a child of the template Outfits/headwear.
    auto* pieces = Templates::Current().Find(fmt::format("Outfits/{}", SlotOf(id)));
    return pieces ? pieces->FindChild(id) : nullptr;
}

const Object* FindBody(BackendModel::Characters::CharacterBodyType type)
{
    return Templates::Current().Find("Figures/Bodies/" + TextOf(type));
}

void Dresser::Wear(OutfitPartsData pieces)
{
    auto* clips = GetObject().Find<Animation>();
    if (clips) clips->Release();
    TakeOff();
    _pieces = std::move(pieces);  // it may be dressed before OnCreated
    // The skin goes first wherever it stands in the list, so that clothes cover it: of
    // {headwear_r_03, skin_c_04}, skin_c_04 is put on first.
    for (auto& id : _pieces)
        if (IsSkin(id)) PutOn(id);
    for (auto& id : _pieces)
        if (!IsSkin(id)) PutOn(id);
    if (clips) clips->Rebind();
}

void Dresser::PutOn(const Wearable& id)
{
    if (auto* piece = FindPiece(id)) PutOn(*piece);
    else Console::Error(fmt::format("there is no outfit piece {}", id));
}

void Dresser::PutOn(const Object& piece)
{
    for (auto& bone : piece.Children())
        VisitBones(GetObject(), bone->Name(), [&](Object& found) {
            for (auto& part : bone->Children()) Hang(*part, found);
        });
    auto *own = GetObject().Find<Paints>(), *added = piece.Find<Paints>();
    if (!own) return;
    // Saved once, before the first piece adds its paints. If later pieces saved it again, TakeOff
    // would bring back the colors of clothes.
    if (!bodyColors_) bodyColors_ = own->All();
    auto colors = own->All();
    if (added)
        for (auto& [paint, color] : added->All()) colors[paint] = color;
    own->SetAll(std::move(colors));
}

void Dresser::Hang(const Object& part, Object& bone)
{
    auto* covered = FindSeenChild(bone, part.Name());
    auto& copy = Instantiate(part, &bone);
    // This must come before FindOwnPart, which skips what is in worn_. Otherwise the copy would
    // count as a part of the body where the body has none of that name, and would be scaled by
    // itself.
    worn_.emplace_back(copy);
    if (covered) {
        copy.SetSiblingIndex(covered->SiblingIndex());  // so that animation clips find it
        covered->SetActive(false);
        covered_.emplace_back(*covered);
    }
    if (auto* own = FindOwnPart(bone, part.Name())) {
        // A part of scale 1.1 on a body part of scale 0.8 gets 0.88. The scale comes from the body
        // even if another piece lies between them.
        copy.GetTransform().SetLocalScale(copy.GetTransform().LocalScale() * own->GetTransform().LocalScale());
        if (auto *cut = own->Find<Solid>(), *cloth = copy.Find<Solid>(); cut && cloth) cloth->taper *= cut->taper;
    }
    copy.SetActive(true);
}

Object* Dresser::FindOwnPart(const Object& bone, std::string_view name) const
{
    auto isOwn = [&](auto& child) { return child->Name() == name && !std::ranges::count(worn_, child.get(), &Handle<Object>::Get); };
    auto found = std::ranges::find_if(bone.Children(), isOwn);
    return found == bone.Children().end() ? nullptr : found->get();
}

void Dresser::TakeOff()
{
    for (auto& part : worn_)
        if (part) part->Destroy();
    // Some of these belong to pieces that were destroyed just above, hence the test.
    for (auto& part : covered_)
        if (part) part->SetActive(true);
    worn_.clear();
    covered_.clear();
    if (auto* own = GetObject().Find<Paints>(); own && bodyColors_) own->SetAll(*std::exchange(bodyColors_, std::nullopt));
}

}  // namespace Tarnwick::Pellaro::Outfits
