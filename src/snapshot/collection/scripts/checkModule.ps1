if ($ExecutionContext.SessionState.LanguageMode -eq 'ConstrainedLanguage') {
    Write-Output '{"installed":false,"error":"ConstrainedLanguage"}'
    exit 0
}

$ErrorActionPreference = 'Stop'

# A pipe from Windows PowerShell carries the console's code page, which loses the accents of an error message.
try { [Console]::OutputEncoding = [Text.UTF8Encoding]::new($false) } catch { Write-Verbose "$_" }

try {
    # Listed, not imported: importing this module takes many seconds.
    $module = Get-Module -ListAvailable -Name MicrosoftTeams | Sort-Object Version -Descending | Select-Object -First 1
    if ($module) {
        $answer = @{ installed = $true; version = $module.Version.ToString() }
    } else {
        $answer = @{ installed = $false }
    }
} catch {
    $answer = @{ installed = $false; error = $_.Exception.Message }
}

Write-Output (ConvertTo-Json -InputObject $answer -Compress)
exit 0
