/*
 * Turns the YAML files of a behaviour into the flat TreePlan that BehaviorTree runs. TreeReader
 * goes through the files of one set-up and appends nodes as it meets them, so that each node
 * stands before its children; a file named by Tree is read in place, as if it were written there.
 * TreeLibrary keeps the parsed files, the finished plans and the tasks without fields. Problems
 * are thrown from below TryRead, which logs them and returns null. The library has to outlive the
 * use of its plans, whose task makers point into its parsed files.
 */
#include "match_ai/trees/tree_library.h"

#include "engine/description/classes.h"
#include "engine/files/files.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Ingame {

using Engine::YamlNode;
using Kind = TreePlan::Kind;
using Place = TreePlan::Place;

// Reads the plan of one set-up.
class TreeReader {
public:
    TreeReader(TreeLibrary& library, const BehaviourSetup& setup) : library_(library), setup_(setup) {}

    // Moves the plan out, so a reader is good for one set-up.
    TreePlan Read()
    {
        ReadFile(setup_.MainTree);
        return std::move(plan_);
    }

private:
    void ReadFile(const std::string& path);
    void ReadNode(const YamlNode& node);
    void ReadEntry(const YamlNode& entry);
    void ReadTree(const YamlNode& name);
    const std::string& FindPath(const YamlNode& tree) const;
    void ReadTask(const YamlNode& node, std::string_view name, const YamlNode* fields);
    void ReadChildren(Kind kind, const YamlNode& node);
    void ReadChoice(const YamlNode& node);
    void ReadConditions(const YamlNode& node, bool isNegated);
    void ReadOne(const YamlNode& node, std::initializer_list<Kind> kinds, std::string_view wanted);

    // Works with the index, as adding children can move the vector's contents. The end is known
    // only after the children: a Not at 4 with a plain condition at 5 gets end 6.
    template <class AddChildren> void Add(Kind kind, AddChildren&& addChildren)
    {
        auto place = nodes_.size();
        nodes_.push_back({.kind = kind});
        addChildren();
        nodes_[place].end = static_cast<Place>(nodes_.size());
    }
    [[noreturn]] void Fail(const YamlNode& node, std::string_view problem) const { Engine::ValueReader(file_).Fail(node, problem); }

    TreeLibrary& library_;
    const BehaviourSetup& setup_;
    std::string file_;  // that is being read
    int depth_ = 0;
    TreePlan plan_;
    std::vector<TreePlan::Node>& nodes_ = plan_.nodes;
};

void TreeReader::ReadFile(const std::string& path)
{
    auto& file = library_.GetFile(path);
    auto outer = std::exchange(file_, path + ".yaml");
    constexpr int deepest = 20;
    // The main file has depth 1, so 20 files may be nested. The 21st fails, which stops a tree
    // that refers to itself before the stack runs out.
    if (++depth_ > deepest) Fail(file, "the tree refers to itself");
    auto* values = file.Find("values");
    if (!values) ReadNode(file);
    else if (file.items.size() != 2) Fail(file, "needs one node beside its values");
    else {
        ReadEntry(file.items[values == &file.items.front() ? 1 : 0]);
        // Read after the node, in which the files it refers to have already set theirs, so this
        // file's values win.
        Engine::ValueReader(file_).Read(Engine::TypeOf<TreeVariables>(), &plan_.variables, *values);
    }
    --depth_;
    file_ = std::move(outer);
}

void TreeReader::ReadNode(const YamlNode& node)
{
    if (node.kind == YamlNode::Kind::Text) return ReadTask(node, node.text, nullptr);
    if (node.kind != YamlNode::Kind::Map || node.items.size() != 1) Fail(node, "needs one task or one of the words for several");
    ReadEntry(node.items.front());
}

void TreeReader::ReadEntry(const YamlNode& entry)
{
    static const std::map<std::string_view, Kind> words{{"Choose", Kind::Choose},     {"Sequence", Kind::Sequence},
                                                        {"Together", Kind::Together}, {"Do", Kind::Do},
                                                        {"Not", Kind::Not},           {"Any", Kind::Any}};
    if (entry.key == "Tree") return ReadTree(entry);
    if (entry.key == "Repeat") {
        // Repeat adds no node of its own but marks the first one that is read next, which is the
        // top of the repeated part.
        auto place = nodes_.size();
        ReadNode(entry);
        nodes_[place].repeats = true;
        return;
    }
    auto word = words.find(entry.key);
    if (word == words.end()) return ReadTask(entry, entry.key, &entry);
    Add(word->second, [&] { ReadChildren(word->second, entry); });
}

void TreeReader::ReadTree(const YamlNode& name) { ReadFile(FindPath(name)); }

const std::string& TreeReader::FindPath(const YamlNode& tree) const
{
    auto variable = std::ranges::find(setup_.BehaviourTrees, tree.text, &BehaviourSetup::NamedTree::Variable);
    return variable == setup_.BehaviourTrees.end() ? tree.text : variable->Tree;
}

void TreeReader::ReadChildren(Kind kind, const YamlNode& node)
{
    if (kind == Kind::Not) return ReadOne(node, {Kind::Conditional, Kind::Not, Kind::Any}, "a question");
    if (node.kind != YamlNode::Kind::List || node.items.empty()) Fail(node, "needs a list");
    for (auto& child : node.items) {
        if (kind == Kind::Choose) ReadChoice(child);
        else if (kind == Kind::Do) ReadOne(child, {Kind::Action}, "done at once");
        else if (kind == Kind::Any) ReadOne(child, {Kind::Conditional, Kind::Not, Kind::Any}, "a question");
        else ReadNode(child);
    }
}

// Checks after reading, since the kind is known only then; for a Tree it is that of the other
// file's top node.
void TreeReader::ReadOne(const YamlNode& node, std::initializer_list<Kind> kinds, std::string_view wanted)
{
    auto place = nodes_.size();
    ReadNode(node);
    if (std::ranges::find(kinds, nodes_[place].kind) == kinds.end()) Fail(node, fmt::format("this is not {}", wanted));
}

// Lays out an entry as itself, its conditions, its body. If { if: HasBall, do: X } comes first in
// a Choose at 0, the entry is at 1, HasBall at 2 and X at 3. So last is 3, and MayRun asks only
// the places between 1 and 3. Without conditions last comes right after the entry, which then may
// always run.
void TreeReader::ReadChoice(const YamlNode& node)
{
    auto* body = node.Find("do");
    auto* finished = node.Find("finish");
    auto place = nodes_.size();
    Add(Kind::Entry, [&] {
        if (body || finished)
            for (auto& part : node.items) {
                if (part.key == "if" || part.key == "unless") ReadConditions(part, part.key == "unless");
                else if (&part != body && &part != finished) Fail(part, fmt::format("there is no word {}", part.key));
            }
        nodes_[place].last = static_cast<Place>(nodes_.size());
        auto& content = body ? *body : finished ? *finished : node;
        if (auto* tree = content.Find("Tree")) {
            auto& path = FindPath(*tree);
            plan_.names[static_cast<Place>(place)] = path.substr(path.rfind('/') + 1);
        }
        ReadNode(content);
    });
    nodes_[place].finishes = !body && finished;
}

// With unless, each condition gets a Not of its own. As MayRun wants all of them met, unless: [a,
// b] means neither a nor b.
void TreeReader::ReadConditions(const YamlNode& node, bool isNegated)
{
    auto read = [&](const YamlNode& condition) {
        if (isNegated) Add(Kind::Not, [&] { ReadChildren(Kind::Not, condition); });
        else ReadOne(condition, {Kind::Conditional, Kind::Not, Kind::Any}, "a question");
    };
    if (node.kind != YamlNode::Kind::List) return read(node);
    for (auto& condition : node.items) read(condition);
}

void TreeReader::ReadTask(const YamlNode& node, std::string_view name, const YamlNode* fields)
{
    auto* info = library_.FindTask(name);
    if (!info) Fail(node, fmt::format("there is no task {}", name));
    if (fields && !info->type) Fail(node, fmt::format("{} has no fields", name));
    // A task's maker is called again later, for each figure, when file_ has changed, so it holds a
    // copy of the name. fields points into files_, whose entries stay in place.
    auto make = [info, fields, file = file_] {
        auto object = info->make();
        if (fields) Engine::ValueReader(file).Read(*info->type, object.get(), *fields);
        return std::shared_ptr<AiTask>(object, static_cast<AiTask*>(info->FindRole(typeid(AiTask))->cast(object.get())));
    };
    std::shared_ptr<AiTask> own;
    auto& task = fields ? own : library_.plainTasks_[info];
    // Made at once even for a CharacterTask: the object tells the kind of the node, and its fields
    // are read while TryRead can still report a problem.
    if (!task) task = make();
    if (dynamic_cast<CharacterTask*>(task.get())) {
        nodes_.push_back({.task = static_cast<Place>(plan_.tasks.size()), .kind = Kind::Task});
        plan_.tasks.push_back([make] { return std::static_pointer_cast<CharacterTask>(make()); });
    } else {
        nodes_.push_back({.shared = task.get(), .kind = dynamic_cast<CharacterAction*>(task.get()) ? Kind::Action : Kind::Conditional});
        // The node has a bare pointer, so the plan must own the task, too.
        plan_.shared.push_back(task);
    }
    nodes_.back().end = static_cast<Place>(nodes_.size());
}

// The keys are views into the names of the class infos. If two names end in the same part, the
// first one stays.
TreeLibrary::TreeLibrary()
{
    for (auto* info : Engine::Classes::Known().WithRole<AiTask>())
        tasks_.emplace(std::string_view(info->name).substr(info->name.rfind('.') + 1), info);
}

std::shared_ptr<const TreePlan> TreeLibrary::TryRead(const BehaviourSetup& setup)
try {
    // The entry exists before the reading and stays null if that fails, so the next call tries
    // again; files parsed by then are not read again.
    auto& plan = plans_[setup];
    if (!plan) plan = std::make_shared<const TreePlan>(TreeReader(*this, setup).Read());
    return plan;
} catch (const std::exception& error) {
    if (complaints_.insert(error.what()).second) Halvene::Log::Error(error.what());
    return nullptr;
}

const Engine::ClassInfo* TreeLibrary::FindTask(std::string_view name) const
{
    auto found = tasks_.find(name);
    return found == tasks_.end() ? nullptr : found->second;
}

const YamlNode& TreeLibrary::GetFile(const std::string& path)
{
    if (auto known = files_.find(path); known != files_.end()) return known->second;
    auto text = Engine::ReadFile(Engine::Directories::Current().assets / (path + ".yaml"));
    if (!text) throw Engine::ContentError(fmt::format("there is no behaviour tree {}.yaml", path));
    return files_.emplace(path, Engine::ParseYaml(*text, path + ".yaml")).first->second;
}

}  // namespace Tarnwick::Pellaro::Ingame
