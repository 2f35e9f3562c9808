import script from './script/main?script';

/** Filters, sorting and the sidebar's highlight. It belongs after the elements that it works on. */
export const REPORT_JS: string = script;
