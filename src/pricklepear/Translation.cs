using System.Collections;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace PricklePear;

/// <summary>Has our methods translated for this processor, or the first popup of a kind would wait for all that it's made of.</summary>
sealed class Translation(HashSet<Assembly> projects)
{
    const BindingFlags All = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const byte Long = 0xfe;

    static readonly Dictionary<short, OpCode> operations = typeof(OpCodes).GetFields().Select(f => (OpCode)f.GetValue(null)!).ToDictionary(o => o.Value);

    readonly HashSet<RuntimeMethodHandle> done = [];

    public void Run()
    {
        foreach (var type in projects.SelectMany(p => p.GetTypes()))
            if (!type.ContainsGenericParameters)
                foreach (var method in type.GetMembers(All).OfType<MethodBase>()) Translate(method);
    }

    void Translate(MethodBase method)
    {
        // A delegate's methods have no code of their own.
        if (method.IsAbstract || method.ContainsGenericParameters || method.MethodImplementationFlags.HasFlag(MethodImplAttributes.Runtime)) return;
        if (!done.Add(method.MethodHandle)) return;
        // Otherwise it passes over most methods of interfaces, and so over every step of a routine.
        method.MethodHandle.GetFunctionPointer();
        RuntimeHelpers.PrepareMethod(method.MethodHandle);
        foreach (var called in Calls(method))
        {
            if (!IsNew(called)) continue;
            Translate(called);
            // Look-ups compare by what they're given here.
            if (called.Name == "get_Default" && called.IsStatic && !IsOurs(called) && called.Invoke(null, null) is { } comparer)
                foreach (var comparison in comparer.GetType().GetMethods(All)) Translate(comparison);
            // A query's steps are called by whoever asks for the next result.
            if (called.IsConstructor && !IsOurs(called) && called.DeclaringType!.IsAssignableTo(typeof(IEnumerator)))
                foreach (var step in called.DeclaringType.GetMethods(All)) Translate(step);
        }
    }

    /// <summary>Others' methods come translated, but for lists, look-ups and queries over our own values.</summary>
    bool IsNew(MethodBase called) => TypesOf(called) is [_, ..] types && (IsOurs(called) || types.Any(t => t.IsValueType));

    bool IsOurs(MethodBase method) => projects.Contains(method.Module.Assembly);

    static Type[] TypesOf(MethodBase method) => [.. method.DeclaringType!.GenericTypeArguments, .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    static IEnumerable<MethodBase> Calls(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var types = method.DeclaringType!.GenericTypeArguments;
        var own = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < code.Length;)
        {
            var operation = operations[code[at] == Long ? (short)(Long << 8 | code[at + 1]) : code[at]];
            at += operation.Size;
            if (operation.OperandType == OperandType.InlineMethod) yield return method.Module.ResolveMethod(BitConverter.ToInt32(code, at), types, own)!;
            at += operation.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
