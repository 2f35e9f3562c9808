/**
 * The extensions and the MIME type that a chooser of configuration files offers.
 */
export const SBC_ACCEPT = '.ini,.txt,.conf,.cfg,text/plain';
