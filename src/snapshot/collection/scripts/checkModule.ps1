$ErrorActionPreference = 'Stop'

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
