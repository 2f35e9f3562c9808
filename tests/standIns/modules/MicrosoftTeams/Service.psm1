# A script module of its own, as behind the real cmdlets: it never sees the -ErrorAction that a cmdlet was called with.

function Write-ServiceError {
    [CmdletBinding()] param([Management.Automation.ErrorRecord] $Record)
    $PSCmdlet.WriteError($Record)
}
