import { REPORT_ORIGIN } from '../../../../core/constants';

export function fileUrl(path: string): string {
  const rooted = path.startsWith('/') ? path : `/${path}`;
  return `file://${encodeURI(rooted.replaceAll('\\', '/')).replace(/[#?]/g, encodeURIComponent)}`;
}

/** Where the back end serves that file to a frame. */
export function frameUrl(path: string): string {
  return fileUrl(path).replace('file://', REPORT_ORIGIN);
}
