# Calling the module's cmdlets. Each pages in its own way, and that way differs between module versions.
# Items travel through the pipeline: growing an array copies it every time.

function Get-QuaCommand([string] $Name) {
    Get-Command -Name $Name -ErrorAction SilentlyContinue | Select-Object -First 1
}

# One call, whose answer comes out item by item also when the cmdlet gives it as a single list. Some cmdlets do not hand
# `ErrorAction` on to the module behind them, so an error can come among the results; so can a message of the service.
function Invoke-QuaCall([string] $Cmdlet, [hashtable] $Parameters = @{}, [hashtable] $Extra = @{}) {
    $arguments = @{ ErrorAction = 'Stop' }
    foreach ($table in $Parameters, $Extra) {
        foreach ($key in $table.Keys) { $arguments[$key] = $table[$key] }
    }
    $answer = @(& $Cmdlet @arguments 2>&1)
    foreach ($part in $answer) {
        if ($part -is [Management.Automation.ErrorRecord]) {
            if ($arguments.ErrorAction -eq 'Stop') { throw $part }
            continue
        }
        foreach ($item in $part) {
            if ($item -isnot [string]) { $item }
        }
    }
}

function Get-QuaResultSize($Command) {
    if (-not $Command.Parameters.ContainsKey('ResultSize')) { return }
    $typeName = $Command.Parameters['ResultSize'].ParameterType.Name
    if ($typeName -eq 'UInt32') { return [uint32] 2147483647 }
    if ($typeName -like '*Unlimited*') { return 'Unlimited' }
}

function Get-QuaPagesByFirst([string] $Cmdlet, [hashtable] $Extra) {
    $total = 0
    do {
        $page = @(Invoke-QuaCall $Cmdlet @{ First = 100; Skip = $total } $Extra)
        $page
        $total += $page.Count
        Write-Log "##PROG##$Cmdlet##$total"
    } while ($page.Count -eq 100)
}

function Get-QuaPagesByTop([string] $Cmdlet, [hashtable] $Extra) {
    $total = 0
    $pageSize = 1000
    while ($true) {
        try {
            $page = @(Invoke-QuaCall $Cmdlet @{ Top = $pageSize; Skip = $total } $Extra)
        } catch {
            if ($pageSize -eq 100) { throw }
            $pageSize = 100
            continue
        }
        $page
        $total += $page.Count
        Write-Log "##PROG##$Cmdlet##$total"
        if ($page.Count -lt $pageSize) { return }
    }
}

function Invoke-QuaList([string] $Cmdlet, [hashtable] $Extra = @{}) {
    $command = Get-QuaCommand $Cmdlet
    if (-not $command) { throw "Cmdlet $Cmdlet niet gevonden in MicrosoftTeams" }

    $offered = $command.Parameters
    if ($offered.ContainsKey('First') -and $offered.ContainsKey('Skip')) {
        Get-QuaPagesByFirst $Cmdlet $Extra
    } elseif ($offered.ContainsKey('Top') -and $offered.ContainsKey('Skip')) {
        Get-QuaPagesByTop $Cmdlet $Extra
    } else {
        $parameters = @{}
        $resultSize = Get-QuaResultSize $command
        if ($resultSize) { $parameters.ResultSize = $resultSize }
        Invoke-QuaCall $Cmdlet $parameters $Extra
    }
}

# Asks about one object. A failure is no answer: the cmdlets also fail for an object that has nothing to tell.
function Get-QuaDetails([string] $Cmdlet, $Owner, [string] $OnError = 'Stop') {
    $id = Get-QuaObjectId $Owner
    if (-not $id) { return }
    try {
        Invoke-QuaCall $Cmdlet @{ Identity = $id; ErrorAction = $OnError }
    } catch {
        Write-Verbose (Get-ErrorText $_)
    }
}
