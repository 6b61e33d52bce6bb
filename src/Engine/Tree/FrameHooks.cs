/*
 * Sorts components into one call list per frame hook, looking once per class at which hooks it
 * overrides. Node registers new components through Add before their created hooks run.
 * UpdateActivity queues an unstarted one when it is shown, and RunStarts sets HasStarted, without
 * which fixed steps and updates skip it. Nodes given to DestroySoon or FinishSoon wait until
 * FinishEnded runs their destroyed hooks.
 */
using System.Reflection;

namespace Quorvan.Engine;

/// <summary>Knows which components want which per-frame hook, so that the thousands that want none cost nothing.</summary>
internal sealed class FrameHooks
{
    private readonly Dictionary<Type, ClassHooks> classes = [];
    private readonly HookList fixedSteps = new(Hook.FixedStep), updates = new(Hook.Update), animations = new(Hook.Animate);
    private readonly List<Component> starting = [];
    private readonly List<Node> doomed = [], ended = [];

    public Component? Newest(Type type) => classes.GetValueOrDefault(type)?.Newest;

    public void Add(Component component)
    {
        if (!classes.TryGetValue(component.GetType(), out var hooks))
            classes[component.GetType()] = hooks = new ClassHooks(component.GetType());

        hooks.Newest = component;
        if (hooks.HasFixedStep)
            fixedSteps.Add(component, hooks.Turn);
        if (hooks.HasUpdate)
            updates.Add(component, hooks.Turn);
        if (hooks.HasAnimate)
            animations.Add(component, hooks.Turn);
    }

    public void StartSoon(Component component) => starting.Add(component);

    public void DestroySoon(Node node) => doomed.Add(node);

    public void FinishSoon(Node node) => ended.Add(node);

    public void RunStarts()
    {
        // Components queued by a Start hook lie beyond count and wait for the next call.
        int count = starting.Count;
        for (int i = 0; i < count; i++)
        {
            // One hidden meanwhile is dropped, and UpdateActivity queues it anew when shown; one
            // queued twice still starts once.
            if (starting[i] is { IsActive: true, HasStarted: false } component)
            {
                component.HasStarted = true;
                component.Call(Hook.Start);
            }
        }

        starting.RemoveRange(0, count);
    }

    public void RunFixedSteps() => fixedSteps.Run();

    public void RunUpdates() => updates.Run();

    public void RunAnimations() => animations.Run();

    public void FinishEnded()
    {
        // Indexed, since a destroyed hook may add nodes while this runs. Doomed nodes go first, so
        // whatever their hooks release still finishes in this call.
        for (int i = 0; i < doomed.Count; i++)
            doomed[i].DestroyNow();
        doomed.Clear();

        for (int i = 0; i < ended.Count; i++)
            ended[i].RaiseDestroyed();
        ended.Clear();
    }

    private sealed class ClassHooks(Type type)
    {
        public FrameTurn Turn { get; } = type.GetCustomAttribute<FrameOrderAttribute>()?.Turn ?? FrameTurn.Others;
        public bool HasFixedStep { get; } = Overrides(type, "OnFixedStep");
        public bool HasUpdate { get; } = Overrides(type, "Update");
        public bool HasAnimate { get; } = Overrides(type, "Animate");
        public Component? Newest { get; set; }

        /// <summary>
        /// GetMethod finds the most derived override, so Component as declaring type means there is
        /// none.
        /// </summary>
        private static bool Overrides(Type type, string hook) =>
            type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)?.DeclaringType != typeof(Component);
    }

    private sealed class HookList(Hook hook)
    {
        /// <summary>
        /// Newcomers wait in joining because a hook may create components while Run walks members,
        /// which must not change then.
        /// </summary>
        private readonly List<(Component Component, FrameTurn Turn)> members = [], joining = [];

        public void Add(Component component, FrameTurn turn) => joining.Add((component, turn));

        public void Run()
        {
            foreach (var newcomer in joining)
            {
                int at = members.Count;
                // Steps back only past later turns, so equal turns keep their order of arrival: an
                // Actors newcomer to Actors, Others, Others lands at index 1.
                while (at > 0 && members[at - 1].Turn > newcomer.Turn)
                    at--;
                members.Insert(at, newcomer);
            }

            joining.Clear();
            bool hasGone = false;
            foreach (var (component, _) in members)
            {
                // What was shown during this frame has not started yet, but must be in its pose when it is first drawn.
                if (component.IsActive && (component.HasStarted || hook == Hook.Animate))
                    component.Call(hook);
                hasGone |= component.Node.IsGone;
            }

            if (hasGone)
                members.RemoveAll(static member => member.Component.Node.IsGone);
        }
    }
}
