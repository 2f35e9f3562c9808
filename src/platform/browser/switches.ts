const DISABLED_FEATURES = [
  'Translate',
  'MediaRouter',
  'OptimizationHints',
  'AutofillServerCommunication',
  'msForceBrowserSignIn',
  'msImplicitSignin',
];

/** No name resolves and no proxy is asked, so neither a page nor the browser's own services reach anything. */
const OFFLINE = [
  '--host-resolver-rules=MAP * ~NOTFOUND',
  '--no-proxy-server',
  // WebRTC resolves no name to send a datagram.
  '--webrtc-ip-handling-policy=disable_non_proxied_udp',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--disable-breakpad',
];

const WITHOUT_FURNITURE = [
  '--no-first-run',
  '--no-default-browser-check',
  '--disable-search-engine-choice-screen',
  '--hide-crash-restore-bubble',
  '--disable-extensions',
  '--disable-default-apps',
  '--disable-component-extensions-with-background-pages',
  '--disable-back-forward-cache',
  '--password-store=basic',
  '--use-mock-keychain',
  // Hides the bar that warns about the other switches.
  '--test-type',
  `--disable-features=${DISABLED_FEATURES.join(',')}`,
];

/** A browser that starts itself anew loses the pipe. */
const WITHOUT_RELAUNCH = ['--edge-skip-compat-layer-relaunch', '--do-not-de-elevate'];

/** The command line of every browser that we start. */
export function browserSwitches(profileFolder: string): string[] {
  // The browser refuses to run its sandbox as root.
  const sandbox = process.getuid?.() === 0 ? ['--no-sandbox'] : [];
  return [
    `--user-data-dir=${profileFolder}`,
    '--remote-debugging-pipe',
    ...sandbox,
    ...OFFLINE,
    ...WITHOUT_FURNITURE,
    ...WITHOUT_RELAUNCH,
  ];
}

/** Left to open its new-tab page, a browser now and then never gets ready for the driver. */
export const HEADLESS: readonly string[] = ['--headless', 'about:blank'];
