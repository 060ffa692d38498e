namespace KvaroCalcService;

/// <summary>The calculation service's answer to a mail request.</summary>
public class MailAnswer
{
    public bool Success { get; set; }
    public string ErrorMessage { get; set; } = "";
}
