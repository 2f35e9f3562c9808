# What the application reads: marker lines in the session log, and one JSON file per collector.

function Write-Log([string] $Text) {
    Write-Host $Text
    if (-not $LogFile) { return }

    # In Windows PowerShell, Add-Content fails for as long as the application is reading the log.
    foreach ($attempt in 1..10) {
        try {
            Add-Content -LiteralPath $LogFile -Value $Text -Encoding UTF8 -ErrorAction Stop
            return
        } catch {
            Start-Sleep -Milliseconds 50
        }
    }
    Write-Warning "Kan niet schrijven naar $LogFile"
}

function Write-Step([string] $Name) {
    Write-Log "##STEP##$Name"
}

function Get-ErrorText($Record) {
    $parts = @(
        for ($exception = $Record.Exception; $exception; $exception = $exception.InnerException) {
            if ($exception.Message) { $exception.Message }
        }
        if ($Record.FullyQualifiedErrorId) { $Record.FullyQualifiedErrorId }
    )
    if ($parts.Count -gt 0) { $parts -join ' | ' } else { "$Record" }
}

function Convert-QuaJson($Item) {
    if ($null -eq $Item) { return 'null' }
    try {
        ConvertTo-Json -InputObject $Item -Depth 8 -Compress -ErrorAction Stop -WarningAction SilentlyContinue
    } catch {
        ConvertTo-Json -InputObject "$Item" -Compress
    }
}

function Write-QuaFile([string] $FileName, [string] $Text) {
    # Set-Content would add a line break and, in Windows PowerShell, a byte-order mark.
    [IO.File]::WriteAllText([IO.Path]::Combine($OutputDir, $FileName), $Text, [Text.UTF8Encoding]::new($false))
}

function Save-Result([string] $FileName, [object[]] $Data, [string] $ErrorText) {
    if (-not $ErrorText) {
        try {
            # Item by item: a list of one stays a list, and one odd item does not cost the others.
            $items = @(foreach ($item in $Data) { Convert-QuaJson $item })
            Write-QuaFile $FileName ('{"ok":true,"data":[' + ($items -join ',') + ']}')
            Write-Log "##OK##$FileName##$($items.Count)"
            return
        } catch {
            $ErrorText = $_.Exception.Message
        }
    }

    try {
        Write-QuaFile $FileName (Convert-QuaJson ([ordered]@{ ok = $false; error = $ErrorText; data = @() }))
    } finally {
        Write-Log "##ERR##$FileName##$ErrorText"
    }
}
