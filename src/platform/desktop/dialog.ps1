# Shows the dialog that the QUA_DIALOG_* variables describe and prints the chosen path.
# Exit code 0: chosen; 2: cancelled; 1: failed.
if ($ExecutionContext.SessionState.LanguageMode -eq 'ConstrainedLanguage') {
    Write-Output 'ConstrainedLanguage'
    exit 1
}

$ErrorActionPreference = 'Stop'
$ProgressPreference = 'SilentlyContinue'

# As bytes, because the console's code page would lose accents.
function Write-Utf8($stream, [string] $text) {
    $bytes = [Text.Encoding]::UTF8.GetBytes($text)
    $stream.Write($bytes, 0, $bytes.Length)
    $stream.Flush()
}

function New-Dialog {
    if ($env:QUA_DIALOG_KIND -eq 'folder') {
        $dialog = New-Object Windows.Forms.FolderBrowserDialog
        $dialog.Description = $env:QUA_DIALOG_TITLE
        $dialog.ShowNewFolderButton = -not $env:QUA_DIALOG_EXISTING
        return $dialog
    }
    if ($env:QUA_DIALOG_KIND -eq 'save') {
        $dialog = New-Object Windows.Forms.SaveFileDialog
        $dialog.FileName = $env:QUA_DIALOG_NAME
    } else {
        $dialog = New-Object Windows.Forms.OpenFileDialog
    }
    $dialog.Title = $env:QUA_DIALOG_TITLE
    $dialog.Filter = '{0} (*.{1})|*.{1}' -f $env:QUA_DIALOG_FILTER, $env:QUA_DIALOG_EXTENSION
    $dialog.DefaultExt = $env:QUA_DIALOG_EXTENSION
    return $dialog
}

try {
    Add-Type -AssemblyName System.Windows.Forms
    [Windows.Forms.Application]::EnableVisualStyles()

    # A dialog of a background process opens behind the application, unless a topmost window owns it.
    $owner = New-Object Windows.Forms.Form
    $owner.TopMost = $true
    $owner.ShowInTaskbar = $false
    $owner.Opacity = 0
    $owner.StartPosition = 'CenterScreen'
    $owner.Show()
    $owner.Activate()

    $dialog = New-Dialog
    $answer = $dialog.ShowDialog($owner)
    $owner.Dispose()
    if ($answer -ne 'OK') { exit 2 }

    $path = if ($env:QUA_DIALOG_KIND -eq 'folder') { $dialog.SelectedPath } else { $dialog.FileName }
    Write-Utf8 ([Console]::OpenStandardOutput()) $path
} catch {
    Write-Utf8 ([Console]::OpenStandardError()) $_.Exception.Message
    exit 1
}
