function Connect-QuaTenant {
    [Net.ServicePointManager]::SecurityProtocol = [Net.SecurityProtocolType]::Tls12
    Import-Module MicrosoftTeams -ErrorAction Stop

    $parameters = @{}
    if ($TenantId) { $parameters.TenantId = $TenantId }
    $connect = Get-Command Connect-MicrosoftTeams -ErrorAction Stop
    # Newer modules sign in through the Windows account broker unless they are told to use the browser.
    if ($connect.Parameters.ContainsKey('DisableWAM')) { $parameters.DisableWAM = $true }

    Write-Log '##INFO##Er opent een BROWSER om in te loggen bij Microsoft. Rond de login daar af (MFA inbegrepen).'
    Write-Log '##INFO##Kijk op de taakbalk als het venster achter deze app staat.'
    Connect-MicrosoftTeams @parameters -ErrorAction Stop | Out-Null
}

function Save-QuaSignInFailure([string] $ErrorText) {
    Write-Log "##FATAL##$ErrorText"
    $json = Convert-QuaJson ([ordered]@{ ok = $false; error = $ErrorText })
    Set-Content -LiteralPath ([IO.Path]::Combine($OutputDir, 'connect.json')) -Value $json -Encoding UTF8
}
