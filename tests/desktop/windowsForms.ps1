# Plays Windows Forms. A dialog answers with what it was shown with, or as STAND_IN_USER says.
Add-Type -TypeDefinition @'
namespace Windows.Forms {
    public static class Application { public static void EnableVisualStyles() {} }
    public class Form {
        public bool TopMost, ShowInTaskbar; public double Opacity; public string StartPosition;
        public void Show() {} public void Activate() {} public void Dispose() {}
    }
    public abstract class Dialog {
        protected abstract void Choose();
        public string ShowDialog(Form owner) {
            var user = System.Environment.GetEnvironmentVariable("STAND_IN_USER");
            if (user == "fails") throw new System.Exception("Geen bureaublad");
            Choose();
            return user == "cancels" ? "Cancel" : "OK";
        }
    }
    public class FolderBrowserDialog : Dialog {
        public string Description, SelectedPath; public bool ShowNewFolderButton;
        protected override void Choose() { SelectedPath = "folder;" + Description; }
    }
    public class OpenFileDialog : Dialog {
        public string Title, Filter, DefaultExt, FileName;
        protected override void Choose() { FileName = string.Join(";", GetType().Name, Title, Filter, FileName); }
    }
    public class SaveFileDialog : OpenFileDialog {}
}
'@
function Add-Type {}
