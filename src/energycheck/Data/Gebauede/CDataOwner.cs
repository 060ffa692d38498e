namespace Kvaro.Data.Gebauede;

public class CDataOwner
{
    public string Company { get; set; } = "";
    public string FirstName { get; set; } = "";
    public string LastName { get; set; } = "";
    public string PostCode { get; set; } = "";
    public string City { get; set; } = "";
    public string StreetName { get; set; } = "";
    public string StreetNumber { get; set; } = "";
    public string Phone { get; set; } = "";
    public string Fax { get; set; } = "";
    public string Email { get; set; } = "";
}
