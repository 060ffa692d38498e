namespace Kvaro.Data.Gebauede;

public class CDataAddress
{
    public string PostCode { get; set; } = "";
    public string City { get; set; } = "";
    public string StreetName { get; set; } = "";
    public string StreetNumber { get; set; } = "";
}
