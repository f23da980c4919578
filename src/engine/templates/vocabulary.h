// The words that scenes and templates may use: the names of component classes, and words for an object as a whole that a layer adds.
// Every layer adds its own in one function that the program calls, so their order is fixed. Each folder of the layer lists its components
// itself, in a function that is named after its path, and has one line in that of the layer:
//     void AddMetaShopWords() { Engine::Vocabulary::Known().Add<ShopInstaller, OfferView>(); }  // src/meta/shop/words.cpp
//     WORDS_OF(MetaShop);                                                                       // src/meta/words.cpp
#pragma once
#include "engine/objects/component_class.h"

#include <map>
#include <unordered_map>

#define WORDS_OF(Folder)                                                                                                                   \
    void Add##Folder##Words();                                                                                                             \
    Add##Folder##Words()

namespace Engine {

class ValueReader;
struct YamlNode;

// Does what `word: value` says, on an object of which only the name, the place and the words further up are known yet. It may add
// components and set their values; `reader` reads the value into any described type and raises errors that name the place:
//     void ReadRect(Object& object, const YamlNode& value, ValueReader& reader)
//     {
//         object.Add<Rectangle>().SetLayout(reader.Read<Layout>(value));
//     }
//     Vocabulary::Known().AddWord("rect", &ReadRect);
// On the copy of a template the object may have the component already.
using ObjectWord = void (*)(Object& object, const YamlNode& value, ValueReader& reader);

class Vocabulary {
public:
    static Vocabulary& Known();

    template <class... Components> void Add() { (Add(ComponentClassOf<Components>()), ...); }
    // From now on the name of the class makes a derived one, with which a layer above adds something.
    template <class Known, std::derived_from<Known> Made> void Replace()
    {
        replaced_[&ComponentClassOf<Known>()] = &ComponentClassOf<Made>();
    }
    void AddWord(std::string word, ObjectWord read) { words_.insert_or_assign(std::move(word), read); }

    // By full name ("Tarnwick.Pellaro.Shop.OfferView") or its end ("OfferView"); all that fit.
    std::vector<const ComponentClass*> FindClasses(std::string_view name) const;
    ObjectWord FindWord(std::string_view word) const;  // or none

private:
    void Add(const ComponentClass& added);
    std::unordered_map<std::string, std::vector<const ComponentClass*>> classes_;  // by the last part of their name
    std::map<const ComponentClass*, const ComponentClass*> replaced_;
    std::map<std::string, ObjectWord, std::less<>> words_;
};

}  // namespace Engine
