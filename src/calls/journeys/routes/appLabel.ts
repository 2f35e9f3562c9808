import type { VoiceAppRef } from '../legs/record';

export function appLabel(app: VoiceAppRef): string {
  return app.name ?? app.resourceAccount ?? app.guid ?? '?';
}

/** Sentences call an app what its node in the route is labelled. */
export const appName = appLabel;
