using System.Reflection;

namespace Engine;

[Flags]
internal enum Hooks { None = 0, FixedStep = 1, Frame = 2, LateFrame = 4, Overlay = 8, Animate = 16 }

/// <summary>What the engine knows of one component class; found out once.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private readonly Type type;
    private readonly bool canBeAdded;

    /// <summary>The frame hooks that the class really has: nothing else is called.</summary>
    public readonly Hooks Hooks;
    public readonly bool IsFirst;

    private ComponentKind(Type type)
    {
        this.type = type;
        canBeAdded = !type.IsAbstract && type.IsSubclassOf(typeof(Component));
        IsFirst = type.IsDefined(typeof(FrameFirstAttribute));
        Hooks = Has("OnFixedStep", Hooks.FixedStep) | Has("OnFrame", Hooks.Frame) | Has("OnLateFrame", Hooks.LateFrame)
            | Has("OnOverlay", Hooks.Overlay) | Has("Animate", Hooks.Animate);
    }

    public CopiedFields Fields => field ??= CopiedFields.Of(type);

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, t => new(t));

    public Component New()
    {
        if (!canBeAdded)
            throw new EngineException($"{type.Name} is no component that can be added");
        return (Component)Activator.CreateInstance(type, true)!;
    }

    private Hooks Has(string hook, Hooks flag)
    {
        for (var t = type; t != typeof(Component) && t != null; t = t.BaseType)
        {
            var methods = t.GetMember(hook, MemberTypes.Method,
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
            if (methods.Cast<MethodInfo>().Any(m => m.GetBaseDefinition().DeclaringType == typeof(Component)))
                return flag;
        }
        return Hooks.None;
    }
}

/// <summary>The frame hook of this component runs before that of all others. For the application object only.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameFirstAttribute : Attribute;
