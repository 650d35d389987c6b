/*
 * Links source files by reading a built assembly's metadata and IL together with its portable PDB.
 * Of opens both files and runs the constructor, which gives every type a file before it walks the
 * types, since Found looks those files up. ReadType sends base types, signatures and IL tokens
 * through Use and UseSignature, which narrow a handle down to a type defined in this assembly and
 * pass it to Found. ReadConstants adds what only the source text shows. Types of other assemblies
 * drop out on the way, and the results gather in m_found.
 */
using System.Collections.Immutable;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace kvo.client.tests.floors;

/// <summary>
/// Finds out which source files of a built program use which others, from the program and its debugging data.
/// </summary>
sealed partial class References
{
    /// <summary>The compiler's list of files for types without code.</summary>
    static readonly Guid TypeDefinitionDocuments = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");
    /// <summary>
    /// Indexed by the last byte of an opcode. Two-byte opcodes start with 0xfe and need their own
    /// table, because their second bytes repeat values of one-byte opcodes.
    /// </summary>
    static readonly OpCode[] OneByte = new OpCode[256], TwoBytes = new OpCode[256];

    readonly MetadataReader m_program;
    readonly MetadataReader m_debug;
    /// <summary>
    /// Has an entry for every type of the program; "" means that neither the type nor a type around
    /// it has a known file.
    /// </summary>
    readonly Dictionary<TypeDefinitionHandle, string> m_files = [];
    readonly HashSet<(string User, string Used, string Type)> m_found = [];

    static References()
    {
        // Value is a signed 16-bit number, so that of ceq (0xfe01) is negative, but the masks
        // still give 0xfe00 and 0x01 and put it at TwoBytes[1]. The one-byte ret (0x2a) goes to
        // OneByte[0x2a].
        foreach (var field in typeof(OpCodes).GetFields())
            if (field.GetValue(null) is OpCode code)
                ((code.Value & 0xff00) == 0xfe00 ? TwoBytes : OneByte)[code.Value & 0xff] = code;
    }

    References(PEReader program, MetadataReader debug)
    {
        m_program = program.GetMetadataReader();
        m_debug = debug;
        foreach (var handle in m_program.TypeDefinitions) m_files[handle] = FileOf(handle);
        foreach (var handle in m_program.TypeDefinitions) ReadType(program, handle);
        ReadConstants();
    }

    /// <summary>A file, another file that it uses, and the type in that one.</summary>
    public static IReadOnlyCollection<(string User, string Used, string Type)> Of(string programFile)
    {
        using var program = new PEReader(File.OpenRead(programFile));
        using var debug =
            MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(programFile, ".pdb")));
        // The metadata readers point into memory that program and debug own, so all reading must
        // be done in the constructor, before these are disposed. Only strings leave.
        return new References(program, debug.GetMetadataReader()).m_found;
    }

    void ReadType(PEReader program, TypeDefinitionHandle handle)
    {
        var type = m_program.GetTypeDefinition(handle);
        string file = m_files[handle];
        Use(file, type.BaseType);
        foreach (var shape in type.GetInterfaceImplementations())
            Use(file, m_program.GetInterfaceImplementation(shape).Interface);
        foreach (var field in type.GetFields()) UseSignature(file, m_program.GetFieldDefinition(field).Signature);
        foreach (var member in type.GetMethods())
        {
            var method = m_program.GetMethodDefinition(member);
            // The parts of a partial class lie in several files, so a method's uses count for the
            // file with its code. Without debugging data, as for an abstract method, the type's
            // file is taken.
            string own = FileOf(member) ?? file;
            UseSignature(own, method.Signature);
            // Abstract and extern methods have address 0 and no body to read.
            if (method.RelativeVirtualAddress == 0) continue;

            var body = program.GetMethodBody(method.RelativeVirtualAddress);
            if (!body.LocalSignature.IsNil)
                UseSignature(own, m_program.GetStandaloneSignature(body.LocalSignature).Signature);
            // A finally block has a nil catch type, which Use skips.
            foreach (var region in body.ExceptionRegions) Use(own, region.CatchType);
            foreach (var token in Tokens(body.GetILBytes()!)) Use(own, token);
        }
    }

    /// <summary>Constants are copied into the code that uses them, so they can only be found in the sources.</summary>
    void ReadConstants()
    {
        // Keys have no namespace, as in "Constants.Number", so of two types with equal names the
        // later one wins. Enum members are literal fields too and are found the same way.
        var owners = new Dictionary<string, TypeDefinitionHandle>();
        foreach (var handle in m_program.TypeDefinitions)
        {
            var type = m_program.GetTypeDefinition(handle);
            foreach (var field in type.GetFields().Select(m_program.GetFieldDefinition))
                if ((field.Attributes & FieldAttributes.Literal) != 0)
                    owners[$"{m_program.GetString(type.Name)}.{m_program.GetString(field.Name)}"] = handle;
        }
        // The paths come from the debugging data and need not exist on this machine; those that
        // don't are skipped.
        foreach (string file in m_files.Values.Distinct().Where(File.Exists))
            foreach (Match pair in PairOfNames().Matches(File.ReadAllText(file)))
                if (owners.TryGetValue(pair.Groups[1].Value, out var owner)) Found(file, owner);
    }

    /// <summary>
    /// The lookahead consumes no text, so pairs can overlap: "kvo.Constants.Number" gives
    /// "kvo.Constants" and also "Constants.Number". A plain match would swallow the first pair and
    /// miss the constant.
    /// </summary>
    [GeneratedRegex(@"\b(?=(\w+\.\w+))")]
    private static partial Regex PairOfNames();

    void Use(string file, EntityHandle handle)
    {
        if (handle.IsNil) return;

        switch (handle.Kind)
        {
            case HandleKind.TypeDefinition: Found(file, (TypeDefinitionHandle)handle); break;
            case HandleKind.MethodDefinition:
                var method = (MethodDefinitionHandle)handle;
                // Passes the method's own file, which in a partial class can differ from the file
                // chosen for the type.
                Found(file, m_program.GetMethodDefinition(method).GetDeclaringType(), FileOf(method));
                break;
            case HandleKind.FieldDefinition:
                Found(file, m_program.GetFieldDefinition((FieldDefinitionHandle)handle).GetDeclaringType());
                break;
            case HandleKind.MemberReference:
                // For a member of a generic type the parent is a type specification, which is
                // decoded in turn. For a member from another assembly it is a type reference,
                // which no case here takes.
                Use(file, m_program.GetMemberReference((MemberReferenceHandle)handle).Parent);
                break;
            case HandleKind.TypeSpecification:
                m_program.GetTypeSpecification((TypeSpecificationHandle)handle)
                    .DecodeSignature(new Collector(this, file), 0);
                break;
            case HandleKind.MethodSpecification:
                var filled = m_program.GetMethodSpecification((MethodSpecificationHandle)handle);
                // A call of a generic method holds its type arguments in the signature and the
                // method itself in a separate handle, so both are followed.
                UseSignature(file, filled.Signature);
                Use(file, filled.Method);
                break;
        }
    }

    void UseSignature(string file, BlobHandle signature)
    {
        var (reader, walk) = (m_program.GetBlobReader(signature),
            new SignatureDecoder<int, int>(new Collector(this, file), m_program, 0));
        // The kind is read with a second reader, because the decode methods read the header
        // themselves and need theirs still at the start.
        var kind = m_program.GetBlobReader(signature).ReadSignatureHeader().Kind;
        if (kind == SignatureKind.Field) walk.DecodeFieldSignature(ref reader);
        else if (kind == SignatureKind.LocalVariables) walk.DecodeLocalSignature(ref reader);
        else if (kind == SignatureKind.MethodSpecification) walk.DecodeMethodSpecificationSignature(ref reader);
        else walk.DecodeMethodSignature(ref reader);
    }

    void Found(string file, TypeDefinitionHandle used, string? place = null)
    {
        // A use within one file is no link. The set merges repeated uses of a type by the same
        // file.
        if ((place ?? m_files[used]) is { } other && other != file) m_found.Add((file, other, NameOf(used)));
    }

    /// <summary>The name of the type as in the running program.</summary>
    string NameOf(TypeDefinitionHandle handle)
    {
        var type = m_program.GetTypeDefinition(handle);
        string name = m_program.GetString(type.Name);
        // Metadata gives a nested type no namespace, so it comes from the outermost type, as in
        // kvo.client.tests.floors.References+Collector.
        if (type.GetDeclaringType() is { IsNil: false } outer) return $"{NameOf(outer)}+{name}";
        return type.Namespace.IsNil ? name : $"{m_program.GetString(type.Namespace)}.{name}";
    }

    /// <summary>
    /// The file of a type. If there are several, it is the one with the type's name, or else the one with the shortest
    /// name.
    /// </summary>
    string FileOf(TypeDefinitionHandle handle)
    {
        var type = m_program.GetTypeDefinition(handle);
        var files = type.GetMethods().Select(FileOf).OfType<string>().ToHashSet();
        foreach (var information in m_debug.GetCustomDebugInformation(handle)
            .Select(m_debug.GetCustomDebugInformation))
        {
            if (m_debug.GetGuid(information.Kind) != TypeDefinitionDocuments) continue;

            // The value is a plain run of compressed row numbers without a count, so it is read
            // until no bytes remain.
            for (var list = m_debug.GetBlobReader(information.Value); list.RemainingBytes > 0;)
                files.Add(Name(MetadataTokens.DocumentHandle(list.ReadCompressedInteger())));
        }
        // The metadata name of a generic type ends in its number of parameters: Generic`1 must
        // become Generic to match a file name.
        string name = m_program.GetString(type.Name).Split('`')[0];
        // MinBy gives null for an empty set; then the type around this one is asked, as for a
        // nested type without code.
        return files.FirstOrDefault(file => Path.GetFileNameWithoutExtension(file) == name)
            ?? files.MinBy(static file => file.Length)
            ?? (type.GetDeclaringType() is { IsNil: false } outer ? FileOf(outer) : "");
    }

    string? FileOf(MethodDefinitionHandle handle)
    {
        var code = m_debug.GetMethodDebugInformation(handle);
        // The document is nil if a method spans several files, such as a constructor with field
        // initializers from two parts of a class. Then the first sequence point that names a file
        // decides, and without any the result is null.
        return code.Document.IsNil
            ? code.GetSequencePoints().Select(static point => point.Document).Where(static file => !file.IsNil)
                .Select(Name).FirstOrDefault()
            : Name(code.Document);
    }

    string Name(DocumentHandle handle) => m_debug.GetString(m_debug.GetDocument(handle).Name);

    static IEnumerable<EntityHandle> Tokens(byte[] code)
    {
        for (int at = 0; at < code.Length;)
        {
            // For a two-byte opcode the index moves on to the second byte first, so that after the
            // next step it is at the operand in both cases.
            var operation = code[at] == 0xfe ? TwoBytes[code[++at]] : OneByte[code[at]];
            at++;
            switch (operation.OperandType)
            {
                case OperandType.InlineField or OperandType.InlineMethod
                    or OperandType.InlineTok or OperandType.InlineType:
                    yield return MetadataTokens.EntityHandle(BitConverter.ToInt32(code, at));
                    at += 4;
                    break;
                case OperandType.InlineNone: break;
                case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar:
                    at++; break;
                case OperandType.InlineVar: at += 2; break;
                case OperandType.InlineI8 or OperandType.InlineR: at += 8; break;
                // A switch has a count and then that many 4-byte targets: with 3 targets, 4 + 4 *
                // 3 = 16 bytes are skipped.
                case OperandType.InlineSwitch: at += 4 + 4 * BitConverter.ToInt32(code, at); break;
                // Long branches, strings and 32-bit numbers take four bytes. A wrong length here
                // would make the loop read operands as opcodes from then on.
                default: at += 4; break;
            }
        }
    }

    /// <summary>Collects the types in a signature.</summary>
    sealed class Collector(References owner, string file) : ISignatureTypeProvider<int, int>
    {
        /// <summary>
        /// The decoder calls this for types inside arrays and type arguments too. The call to Found
        /// is the real result; the returned 0 carries nothing, as in the other methods.
        /// </summary>
        public int GetTypeFromDefinition(MetadataReader reader, TypeDefinitionHandle handle, byte rawTypeKind)
        {
            owner.Found(file, handle);
            return 0;
        }

        public int GetTypeFromSpecification(MetadataReader reader, int context, TypeSpecificationHandle handle,
            byte rawTypeKind)
        {
            owner.Use(file, handle);
            return 0;
        }

        public int GetArrayType(int elementType, ArrayShape shape) => 0;
        public int GetByReferenceType(int elementType) => 0;
        public int GetFunctionPointerType(MethodSignature<int> signature) => 0;
        public int GetGenericInstantiation(int genericType, ImmutableArray<int> typeArguments) => 0;
        public int GetGenericMethodParameter(int context, int index) => 0;
        public int GetGenericTypeParameter(int context, int index) => 0;
        public int GetModifiedType(int modifier, int unmodifiedType, bool isRequired) => 0;
        public int GetPinnedType(int elementType) => 0;
        public int GetPointerType(int elementType) => 0;
        public int GetPrimitiveType(PrimitiveTypeCode typeCode) => 0;
        public int GetSZArrayType(int elementType) => 0;
        /// <summary>
        /// A type of another assembly has no source file here, so nothing is recorded.
        /// </summary>
        public int GetTypeFromReference(MetadataReader reader, TypeReferenceHandle handle, byte rawTypeKind) => 0;
    }
}
