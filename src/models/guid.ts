/** A text that begins like a GUID: an id that was never resolved to a name. */
export const GUID = /^[0-9a-f]{8}-[0-9a-f]{4}-/i;
