/*
 * Turns rows into bytes and back by reflection, and also builds them from JSON members. The
 * constructor flattens the fields into one sequence of cells, which Write and both Read methods
 * walk, so bytes match only while the row class keeps its field order, types and list lengths.
 * Column hides whether a cell is a plain field or a list entry.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvan;

/// <summary>
/// The binary form of a row class: its public fields in order, little-endian, without header or padding. An enumeration
/// takes four bytes, a bool one, and a text is UTF-8 behind a four-byte length.
/// </summary>
public sealed class RowFormat
{
    private readonly Type type;
    /// <summary>
    /// The order of the values in a row's bytes; a list takes one cell for each entry.
    /// </summary>
    private readonly List<(Column Column, int Entry)> cells = [];

    public RowFormat(Type type)
    {
        this.type = type;
        var declared = type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly);
        // GetFields promises no order; tokens rise in the order of declaration, which the layout
        // relies on.
        Array.Sort(declared, (a, b) => a.MetadataToken - b.MetadataToken);
        Columns = Array.ConvertAll([.. type.BaseType!.GetFields(), .. declared], field => new Column(field));

        // Neighbouring columns of equal length form a run that is stored entry by entry. In
        // LongPressData, PressCountList and IntervalList, both of length 2, give press 0, interval
        // 0, press 1, interval 1. Plain fields have length 1 and simply follow each other.
        for (int first = 0, end; first < Columns.Count; first = end)
        {
            int length = Columns[first].Length;
            for (end = first + 1; end < Columns.Count && Columns[end].Length == length;)
                end++;
            for (int entry = 0; entry < length; entry++)
            {
                for (int i = first; i < end; i++)
                    cells.Add((Columns[i], entry));
            }
        }
    }

    public IReadOnlyList<Column> Columns { get; }

    /// <summary>
    /// Takes one row from the reader's position. A reader already at its end throws too, so the
    /// caller has to stop before that.
    /// </summary>
    public object Read(BinaryReader reader)
    {
        object row = Activator.CreateInstance(type)!;
        try
        {
            foreach (var (column, entry) in cells)
                column.Set(row, entry, ReadValue(reader, column));
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException($"The table {type.Name} is damaged: it ends inside a row.");
        }
        return row;
    }

    /// <summary>From the members of a JSON object: a list is an array, an enumeration a name or a number.</summary>
    public object Read(IReadOnlyDictionary<string, JsonElement> members)
    {
        var options = new JsonSerializerOptions { Converters = { new JsonStringEnumConverter() } };
        object row = Activator.CreateInstance(type)!;
        foreach (var (column, entry) in cells)
        {
            var given = members.GetValueOrDefault(column.Name);
            // A missing member, a null list or an array that is too short leaves the entry
            // undefined, and it becomes zero or "" below. Surplus elements are ignored.
            if (column.IsList && given.ValueKind != JsonValueKind.Undefined)
                given = given.Deserialize<JsonElement[]>()?.ElementAtOrDefault(entry) ?? default;

            object? value = given.ValueKind == JsonValueKind.Undefined ? null : given.Deserialize(column.ValueType, options);
            column.Set(row, entry, value ?? (column.Code == TypeCode.String ? "" : Activator.CreateInstance(column.ValueType)!));
        }

        return row;
    }

    public byte[] Write(IEnumerable<object> rows)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (object row in rows)
        {
            foreach (var (column, entry) in cells)
                WriteValue(writer, column.Get(row, entry));
        }
        return stream.ToArray();
    }

    /// <summary>
    /// An enumeration reports the type code of its underlying int, so its case must precede the
    /// plain one. Types not listed are taken for text; a new one needs a case here and in
    /// WriteValue.
    /// </summary>
    private static object ReadValue(BinaryReader reader, Column column) => column.Code switch
    {
        TypeCode.Int32 when column.ValueType.IsEnum => Enum.ToObject(column.ValueType, reader.ReadInt32()),
        TypeCode.Int32 => reader.ReadInt32(),
        TypeCode.Int64 => reader.ReadInt64(),
        TypeCode.Single => reader.ReadSingle(),
        TypeCode.Double => reader.ReadDouble(),
        TypeCode.Boolean => reader.ReadBoolean(),
        _ => ReadText(reader),
    };

    private static string ReadText(BinaryReader reader)
    {
        int length = reader.ReadInt32();
        // Checked first because ReadBytes would return fewer bytes without complaint: a length of
        // 9 with 5 bytes left throws, and Read reports the damage. This needs a seekable stream.
        return length >= 0 && length <= reader.BaseStream.Length - reader.BaseStream.Position
            ? Encoding.UTF8.GetString(reader.ReadBytes(length))
            : throw new EndOfStreamException();
    }

    private static void WriteValue(BinaryWriter writer, object value)
    {
        switch (value)
        {
            // Unboxing to int works only for enumerations backed by int.
            case int or Enum: writer.Write((int)value); break;
            case long number: writer.Write(number); break;
            case float number: writer.Write(number); break;
            case double number: writer.Write(number); break;
            case bool flag: writer.Write(flag); break;
            default:
                byte[] text = Encoding.UTF8.GetBytes((string)value);
                // Counts bytes, not characters: "é" has length 2.
                writer.Write(text.Length);
                writer.Write(text);
                break;
        }
    }

    /// <summary>One field of a row class: a single value, or a list of <see cref="Length"/> values.</summary>
    public sealed class Column
    {
        public Column(FieldInfo field)
        {
            Field = field;
            // Any generic field type counts as a list, and it must carry ColumnsAttribute.
            IsList = field.FieldType.IsGenericType;
            Length = IsList ? field.GetCustomAttribute<ColumnsAttribute>()!.Count : 1;
            ValueType = IsList ? field.FieldType.GenericTypeArguments[0] : field.FieldType;
            Code = Type.GetTypeCode(ValueType);
        }

        public FieldInfo Field { get; }
        public string Name => Field.Name;
        public bool IsList { get; }
        public int Length { get; }
        public Type ValueType { get; }
        public TypeCode Code { get; }

        /// <summary>
        /// Expects the list to be an array of at least Length entries, as Set makes it.
        /// </summary>
        public object Get(object row, int entry) => IsList ? ((Array)Field.GetValue(row)!).GetValue(entry)! : Field.GetValue(row)!;

        /// <summary>Entry 0 begins a new list.</summary>
        public void Set(object row, int entry, object value)
        {
            // The new array replaces the field's empty initial list, which has no room for
            // entries; so entry 0 has to be set before the others.
            if (entry == 0)
                Field.SetValue(row, IsList ? Array.CreateInstance(ValueType, Length) : value);
            if (IsList)
                ((Array)Field.GetValue(row)!).SetValue(value, entry);
        }
    }
}
