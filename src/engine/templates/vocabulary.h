// The words that scenes and templates may use: the names of component classes, and words that a layer adds for objects as a whole. Each
// layer adds its words in one function that the program calls, so their order is fixed. Each folder lists its components in a function that
// is named after its path and called by that of the layer:
//     void AddMetaShopWords() { Engine::Vocabulary::Known().Add<Shop::ShopInstaller>(); }  // src/meta/shop/words.cpp
//     WORDS_OF(MetaShop);                                                                  // src/meta/words.cpp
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

// Applies `word: value` to an object, of which only the name, the parent and the words further up have been read so far. It may add
// components and set their values; `reader` reads the value into any described type and throws errors that name the place:
//     void ReadRect(Object& object, const YamlNode& value, ValueReader& reader)
//     {
//         object.Add<Rectangle>().SetLayout(reader.Read<Layout>(value));
//     }
//     Vocabulary::Known().AddWord("rect", &ReadRect);
// On a copy of a template, the object may already have the component.
using ObjectWord = void (*)(Object& object, const YamlNode& value, ValueReader& reader);

class Vocabulary {
public:
    static Vocabulary& Known();

    template <class... Components> void Add() { (Add(ComponentClassOf<Components>()), ...); }
    // From now on, the name of the class creates a derived one, in which a higher layer adds something.
    template <class Known, std::derived_from<Known> Made> void Replace()
    {
        replaced_[&ComponentClassOf<Known>()] = &ComponentClassOf<Made>();
    }
    void AddWord(std::string word, ObjectWord read) { words_.insert_or_assign(std::move(word), read); }

    // By full name ("Tarnwick.Pellaro.Shop.ShopInstaller") or its end ("ShopInstaller"); all that match.
    std::vector<const ComponentClass*> FindClasses(std::string_view name) const;
    ObjectWord FindWord(std::string_view word) const;  // or null

private:
    void Add(const ComponentClass& added);
    std::unordered_map<std::string, std::vector<const ComponentClass*>> classes_;  // by the last part of their name
    std::map<const ComponentClass*, const ComponentClass*> replaced_;
    std::map<std::string, ObjectWord, std::less<>> words_;
};

}  // namespace Engine
