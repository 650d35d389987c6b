/*
 * Holds the questions and support mails as one plain array, without a lookup by id; readers go
 * through documents themselves.
 */
namespace kvo.database;

public sealed class cDescriptionDataTable : DataAsset
{
    public cDescriptionData[] documents = [];
}
