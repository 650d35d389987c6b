/*
 * Checks the PNG reader and writer on a tiny picture, including input that is cut off or claims an
 * enormous size.
 */
using kvo.engine.formats;

namespace kvo.engine.tests.formats;

public class PictureFileTests
{
    // 2 x 1 pixels: red, and green with alpha 128.
    static readonly byte[] Png = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAYAAAD0In+KAAAAD0lEQVR4nGP4z8DwHwgbABB5A359Y87XAAAAAElFTkSuQmCC");

    [Fact]
    public void A_PNG_is_decoded_to_premultiplied_pixels()
    {
        // Reading multiplies the colours by alpha: the green of 255 becomes 255 * 128 / 255 = 128.
        // Write gets plain colours, so the same 128 comes back below.
        var texture = PictureFile.Read("a.png", Png);
        Assert.Equal((2, 1), (texture.Width, texture.Height));
        Assert.Equal([255, 0, 0, 255, 0, 128, 0, 128], texture.Pixels);
    }

    [Fact]
    public void A_written_PNG_has_the_same_form_as_one_of_another_program()
    {
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 128];
        byte[] written = PictureFile.Write(2, 1, pixels);
        Assert.Equal([255, 0, 0, 255, 0, 128, 0, 128], PictureFile.Read("a.png", written).Pixels);
        // Its head and its end, with their checksums. The pixels between them may be packed in another way.
        Assert.Equal(Png[..33], written[..33]);
        // The empty end chunk of a PNG takes 12 bytes: length, type and checksum with 4 each.
        Assert.Equal(Png[^12..], written[^12..]);
    }

    [Fact]
    public void Damaged_and_huge_pictures_are_refused()
    {
        for (int length = 0; length < 50; length++)
            Assert.Throws<InvalidDataException>(() => PictureFile.Read("half.png", Png[..length]));

        byte[] huge = [.. Png];
        // Byte 16 is the highest byte of the big-endian width, which grows from 2 to 2130706434.
        huge[16] = 0x7F;
        Assert.Throws<InvalidDataException>(() => PictureFile.Read("huge.png", huge));
    }
}
