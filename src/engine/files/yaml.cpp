/*
 * Turns YAML text into a tree of nodes by following the events of libfyaml. ParseYaml first
 * rejects damaged text; then YamlReader fetches events one by one with Next and builds the nodes
 * recursively in ReadNode. The current event and its line are shared state: ReadNode starts at an
 * event that has already been fetched and ends on the last one of its node, so the caller must
 * call Next to go on. Aliases become full copies of the anchored node, and a problem ends the
 * parsing with a ContentError.
 */
#include "engine/files/yaml.h"

#include "engine/text/utf8.h"

#include <fmt/format.h>

#include <algorithm>
#include <libfyaml.h>
#include <map>
#include <memory>
#include <unordered_set>

namespace Engine {

namespace {

// Rejects what a crash may leave of a file that was being written; the parser would take some of it for the end of the text.
void RefuseDamage(std::string_view text, std::string_view file)
{
    if (text.empty()) throw ContentError(fmt::format("{}: the file is empty", file));
    for (auto rest = text; !rest.empty();) {
        auto before = text.substr(0, text.size() - rest.size());
        if (auto character = TakeCharacter(rest); character == 0 || character == 0xFFFD)
            throw ContentError(fmt::format("{}:{}: this is not valid text", file, 1 + std::ranges::count(before, '\n')));
    }
}

constexpr int deepest = 200;
constexpr std::size_t mostRepeated = 1'000'000;

// Frees three kinds of libfyaml objects. An event is freed through its parser, so Next passes that
// along with the event.
struct Release {
    fy_parser* parser = nullptr;  // the one that the event came from
    void operator()(fy_event* event) const { fy_parser_event_free(parser, event); }
    void operator()(fy_parser* ended) const { fy_parser_destroy(ended); }
    void operator()(fy_diag* ended) const { fy_diag_destroy(ended); }
};

class YamlReader {
public:
    // The parser reads the text in place and file_ is a view, so both must outlive the reader.
    // Errors are collected for FailToParse to fetch.
    YamlReader(std::string_view text, std::string_view file) : file_(file)
    {
        fy_diag_cfg output{};
        fy_diag_cfg_default(&output);
        diagnosis_.reset(fy_diag_create(&output));
        fy_diag_set_collect_errors(diagnosis_.get(), true);
        fy_parse_cfg settings{};
        settings.diag = diagnosis_.get();
        parser_.reset(fy_parser_create(&settings));
        fy_parser_set_string(parser_.get(), text.data(), text.size());
    }

    YamlNode ReadDocument()
    {
        Next();  // the start of the stream
        // A text with nothing but comments has no document and gives an empty node, unlike a text
        // of no bytes, which RefuseDamage rejects.
        if (Next() == FYET_STREAM_END) return {};
        Next();
        auto root = ReadNode(0);
        Next();  // the end of the document
        if (Next() != FYET_STREAM_END) Fail("a second document starts here, but only one is allowed");
        return root;
    }

private:
    fy_event_type Next()
    {
        event_.reset();  // freed before the parser can reuse it
        event_ = {fy_parser_parse(parser_.get()), Release{parser_.get()}};
        if (!event_) FailToParse();
        // libfyaml counts lines from 0. An event without a mark keeps the previous line.
        if (auto* mark = fy_event_start_mark(event_.get())) line_ = mark->line + 1;
        return event_->type;
    }

    YamlNode ReadNode(int depth)  // starting at the current event
    {
        // The root has depth 0, so depths up to 199 pass; this bounds the recursion.
        if (depth == deepest) Fail("nested too deeply");
        YamlNode node;
        node.line = line_;
        // Copied now, because the events of the children replace this one.
        auto anchor = Text(Anchor());
        switch (event_->type) {
        case FYET_SCALAR:
            ReadText(node);
            break;
        case FYET_SEQUENCE_START:
            node.kind = YamlNode::Kind::List;
            while (Next() != FYET_SEQUENCE_END) node.items.push_back(ReadNode(depth + 1));
            break;
        case FYET_MAPPING_START:
            node.kind = YamlNode::Kind::Map;
            for (std::unordered_set<std::string> keys; Next() != FYET_MAPPING_END;) ReadEntry(node, keys, depth);
            break;
        default:
            // A node enters anchored_ only when it is finished, so it can't contain itself. The
            // copy keeps the line of the anchor, not that of the alias.
            if (auto known = anchored_.find(anchor); known != anchored_.end()) return Repeated(known->second);
            Fail(fmt::format("there is no anchor &{} above", anchor));
        }
        // A later anchor of the same name replaces the earlier one for the aliases that follow.
        if (!anchor.empty()) anchored_.insert_or_assign(std::move(anchor), node);
        return node;
    }

    fy_token* Anchor() const
    {
        switch (event_->type) {
        case FYET_SCALAR:
            return event_->scalar.anchor;
        case FYET_SEQUENCE_START:
            return event_->sequence_start.anchor;
        case FYET_MAPPING_START:
            return event_->mapping_start.anchor;
        case FYET_ALIAS:
            return event_->alias.anchor;
        default:
            return nullptr;
        }
    }
    static std::string Text(fy_token* token)
    {
        std::size_t length = 0;
        const char* text = token ? fy_token_get_text(token, &length) : nullptr;
        return text ? std::string(text, length) : std::string();
    }

    // Repetitions of repetitions could grow without limit.
    const YamlNode& Repeated(const YamlNode& node)
    {
        // A list of nine texts counts as 10 nodes, so nine aliases to it add 90. The check comes
        // before the copy is made.
        if ((repeated_ += CountOf(node)) > mostRepeated) Fail("aliases repeat too much");
        return node;
    }
    static std::size_t CountOf(const YamlNode& node)
    {
        std::size_t count = 1;
        for (auto& item : node.items) count += CountOf(item);
        return count;
    }

    void ReadEntry(YamlNode& map, std::unordered_set<std::string>& keys, int depth)
    {
        auto key = ReadNode(depth + 1);
        // This also refuses a plain null or missing key, which has the kind Empty; a quoted "null"
        // is a text and passes.
        if (key.kind != YamlNode::Kind::Text) Fail("a key must be a string");
        // Only the text is compared, so 1 and "1" are the same key.
        if (!keys.insert(key.text).second) Fail(fmt::format("duplicate key {}", key.text));
        Next();
        map.items.push_back(ReadNode(depth + 1));
        map.items.back().key = std::move(key.text);
    }

    void ReadText(YamlNode& node)
    {
        node.text = Text(event_->scalar.value);
        // Only an unquoted scalar can mean null: ~ becomes Empty, while a quoted "~" or "" stays a
        // text.
        bool plain = fy_token_scalar_style(event_->scalar.value) == FYSS_PLAIN;
        bool empty = plain && (node.text.empty() || node.text == "~" || node.text == "null");
        if (empty) node.text.clear();
        else node.kind = YamlNode::Kind::Text;
    }

    [[noreturn]] void Fail(std::string_view problem) const { throw ContentError(fmt::format("{}:{}: {}", file_, line_, problem)); }
    [[noreturn]] void FailToParse()
    {
        void* place = nullptr;
        if (auto* error = fy_diag_errors_iterate(diagnosis_.get(), &place))
            throw ContentError(fmt::format("{}:{}: {}", file_, error->line, error->msg));
        Fail("this is not YAML");
    }

    std::string_view file_;
    // The order of these three matters: members are destroyed from last to first, so the event
    // goes before its parser, and the parser before its diagnostics.
    std::unique_ptr<fy_diag, Release> diagnosis_;
    std::unique_ptr<fy_parser, Release> parser_;
    std::unique_ptr<fy_event, Release> event_;
    std::map<std::string, YamlNode> anchored_;
    std::size_t repeated_ = 0;
    int line_ = 1;
};

}  // namespace

const YamlNode* YamlNode::Find(std::string_view entry) const
{
    if (kind != Kind::Map) return nullptr;
    // An entry whose value is null is still found, as a node of the kind Empty. The pointer leads
    // into items and is valid only until they change.
    auto found = std::ranges::find(items, entry, &YamlNode::key);
    return found == items.end() ? nullptr : &*found;
}

YamlNode ParseYaml(std::string_view text, std::string_view file)
{
    RefuseDamage(text, file);
    return YamlReader(text, file).ReadDocument();
}

}  // namespace Engine
