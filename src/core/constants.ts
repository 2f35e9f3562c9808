export { version as APP_VERSION } from '../../package.json';
export const APP_NAME = 'Quorvane';
export const APP_AUTHOR = 'Tarvelin';

/** Where the viewer's frame gets its reports. Another site than the UI's, so that they run in a process of their own. */
export const REPORT_ORIGIN = 'https://quorvane-reports.invalid';
