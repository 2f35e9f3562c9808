# Shows QUA_NOTIFICATION_TITLE and QUA_NOTIFICATION_BODY as a Windows notification.
$ErrorActionPreference = 'Stop'
$ProgressPreference = 'SilentlyContinue'

$manager = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
$content = $manager::GetTemplateContent([Windows.UI.Notifications.ToastTemplateType]::ToastText02)
$lines = $content.GetElementsByTagName('text')
$null = $lines.Item(0).AppendChild($content.CreateTextNode($env:QUA_NOTIFICATION_TITLE))
$null = $lines.Item(1).AppendChild($content.CreateTextNode($env:QUA_NOTIFICATION_BODY))

# Windows shows notifications only for programs in the Start menu, so this one goes out under PowerShell's id.
$applicationId = '{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe'
$manager::CreateToastNotifier($applicationId).Show([Windows.UI.Notifications.ToastNotification]::new($content))
