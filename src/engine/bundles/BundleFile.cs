/*
 * Defines the byte layout of a bundle and converts it to and from records. Write and Read mirror
 * each other field by field through pairs of helpers, so a change to one side needs the same
 * change on the other, and a higher BundleWriter.Version so that bundles with the former layout
 * are refused. Read checks the mark and the length first, then reads the pages before the assets,
 * because each picture's place is checked against its page. The contents it returns are views of
 * the file's array, so that array must stay unchanged while the records are in use.
 */
using System.Text;

namespace kvo.engine.bundles;

/// <summary>
/// A texture that one or more pictures share. Its premultiplied pixels are stored in compressed parts of whole rows.
/// </summary>
sealed record StoredPage(int Width, int Height, float Density, int RowsPerPart, ReadOnlyMemory<byte>[] Parts);

/// <summary>Where a picture stands on its page.</summary>
sealed record StoredPicture(int Page, int X, int Y, int Width, int Height, Slice Slice, Vector2 Pivot);

/// <summary>A file of the content. Only data has a class name, only pictures stand on a page.</summary>
sealed record StoredAsset(string Path, AssetKind Kind, string ClassName, ReadOnlyMemory<byte> Content,
    StoredPicture? Picture = null);

/// <summary>The layout of a bundle: mark, length, name, pages, assets.</summary>
sealed record BundleFile(string Name, StoredPage[] Pages, StoredAsset[] Assets)
{
    /// <summary>"KVB" and the version of the layout.</summary>
    const uint Mark = 'K' | 'V' << 8 | 'B' << 16 | BundleWriter.Version << 24;

    const float MostDensity = 16f;

    public byte[] Write()
    {
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Mark);
        // Keeps four bytes free for the length, which is known only when everything else is
        // written.
        writer.Write(0);
        writer.Write(Name);
        writer.Write(Pages.Length);
        foreach (var page in Pages) WritePage(writer, page);
        writer.Write(Assets.Length);
        foreach (var asset in Assets) WriteAsset(writer, asset);

        byte[] file = stream.ToArray();
        // The length goes right behind the four bytes of the mark and counts the whole file, mark
        // and length included.
        BitConverter.TryWriteBytes(file.AsSpan(sizeof(uint)), file.Length);
        return file;
    }

    /// <summary>Reads the layout; the contents are not copied, they stay in <paramref name="file"/>.</summary>
    /// <exception cref="InvalidDataException">The file is no bundle, or not a whole one.</exception>
    public static BundleFile Read(byte[] file)
    {
        try
        {
            var reader = new BinaryReader(new MemoryStream(file, writable: false), Encoding.UTF8);
            if (reader.ReadUInt32() != Mark) throw new InvalidDataException("This is no bundle of this version.");
            int length = reader.ReadInt32();
            if (length != file.Length)
                throw new InvalidDataException($"The bundle has {file.Length} bytes; expected {length}.");

            string name = reader.ReadString();
            var pages = ReadMany(reader, () => ReadPage(reader, file));
            return new BundleFile(name, pages, ReadMany(reader, () => ReadAsset(reader, file, pages)));
        }
        catch (Exception error) when (error is EndOfStreamException or ArgumentException or FormatException)
        {
            // Cut-off data, contents that reach past the end and values out of range raise
            // different exceptions; callers see just one type. The InvalidDataExceptions thrown
            // above pass through unchanged.
            throw new InvalidDataException("The bundle is damaged.", error);
        }
    }

    static void WritePage(BinaryWriter writer, StoredPage page)
    {
        writer.Write(page.Width);
        writer.Write(page.Height);
        writer.Write(page.Density);
        writer.Write(page.RowsPerPart);
        // The number of parts isn't written, because ReadPage derives it from the height and the
        // rows per part.
        foreach (var part in page.Parts) WriteContent(writer, part);
    }

    static StoredPage ReadPage(BinaryReader reader, byte[] file)
    {
        int width = InRange(reader.ReadInt32(), 1, PixelStore.LongestSide);
        int height = InRange(reader.ReadInt32(), 1, PixelStore.LongestSide);
        float density = reader.ReadSingle();
        // Written as a negated pattern so that NaN, which fails every comparison, is refused too.
        if (density is not (> 0f and <= MostDensity)) throw new FormatException($"Found a density of {density}.");
        int rows = InRange(reader.ReadInt32(), 1, height);
        // Rounds up, so that a remainder of rows gets a part of its own: 1000 rows at 256 per part
        // give 1255 / 256 = 4 parts, the last with 232 rows.
        var parts = new ReadOnlyMemory<byte>[(height + rows - 1) / rows];
        for (int i = 0; i < parts.Length; i++) parts[i] = ReadContent(reader, file);
        return new StoredPage(width, height, density, rows, parts);
    }

    static void WriteAsset(BinaryWriter writer, StoredAsset asset)
    {
        writer.Write(asset.Path);
        writer.Write((byte)asset.Kind);
        // Pictures have place data instead of class name and content. ReadAsset chooses between
        // the two forms by the kind alone, so Picture must be set exactly when the kind is
        // Picture.
        if (asset.Picture is not { } picture)
        {
            writer.Write(asset.ClassName);
            WriteContent(writer, asset.Content);
            return;
        }

        foreach (int number in (int[])[picture.Page, picture.X, picture.Y, picture.Width, picture.Height])
            writer.Write(number);
        var (left, top, right, bottom) = picture.Slice;
        foreach (int edge in (int[])[left, top, right, bottom]) writer.Write((short)edge);
        writer.Write(picture.Pivot.X);
        writer.Write(picture.Pivot.Y);
    }

    static StoredAsset ReadAsset(BinaryReader reader, byte[] file, StoredPage[] pages)
    {
        string path = reader.ReadString();
        var kind = (AssetKind)InRange(reader.ReadByte(), 0, (int)AssetKind.Picture);
        if (kind != AssetKind.Picture)
            return new StoredAsset(path, kind, reader.ReadString(), ReadContent(reader, file));

        // Without pages the upper limit is -1, so that any index is refused before it is used.
        int index = InRange(reader.ReadInt32(), 0, pages.Length - 1);
        int x = InRange(reader.ReadInt32(), 0, pages[index].Width);
        int y = InRange(reader.ReadInt32(), 0, pages[index].Height);
        // The limit shrinks with the offset, which keeps the picture on its page: at x = 1000 on a
        // page of 1024, at most 24 pixels of width are accepted.
        int width = InRange(reader.ReadInt32(), 0, pages[index].Width - x);
        int height = InRange(reader.ReadInt32(), 0, pages[index].Height - y);
        // Arguments are evaluated from left to right, so these reads follow the order in which
        // WriteAsset wrote the edges.
        var slice = new Slice(reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16());
        var pivot = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        return new StoredAsset(path, kind, "", default, new StoredPicture(index, x, y, width, height, slice, pivot));
    }

    static void WriteContent(BinaryWriter writer, ReadOnlyMemory<byte> content)
    {
        writer.Write(content.Length);
        writer.Write(content.Span);
    }

    static ReadOnlyMemory<byte> ReadContent(BinaryReader reader, byte[] file)
    {
        int length = reader.ReadInt32();
        // The stream covers the array from its start, so its position is also the index in the
        // file. A negative length, or one past the end, throws here, before the position moves.
        var content = file.AsMemory((int)reader.BaseStream.Position, length);
        reader.BaseStream.Position += length;
        return content;
    }

    /// <summary>Each entry takes at least one byte, so a wrong number of entries can't exceed the file.</summary>
    static T[] ReadMany<T>(BinaryReader reader, Func<T> read)
    {
        var entries =
            new T[InRange(reader.ReadInt32(), 0, (int)(reader.BaseStream.Length - reader.BaseStream.Position))];
        for (int i = 0; i < entries.Length; i++) entries[i] = read();
        return entries;
    }

    /// <summary>
    /// Both limits are allowed values.
    /// </summary>
    static int InRange(int value, int min, int max) =>
        value >= min && value <= max ? value : throw new FormatException($"Found {value}; expected {min} to {max}.");
}
