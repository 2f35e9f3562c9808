@{
    RootModule        = 'MicrosoftTeams.psm1'
    NestedModules     = @('Service.psm1')
    ModuleVersion     = '7.3.1'
    PowerShellVersion = '5.1'
    Description       = 'Stand-in for tests: answers the read cmdlets for an invented tenant.'
    FunctionsToExport = @('Connect-MicrosoftTeams', 'Get-Cs*')
}
