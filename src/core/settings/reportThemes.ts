export interface ReportTheme {
  readonly brand: string;
  readonly brandInk: string;
  readonly accent: string;
  readonly accentInk: string;
  readonly deep: string;
  readonly fromLogo: boolean;
}

/** For a report without a logo, or with one that yields no colours. */
export const DEFAULT_THEME: ReportTheme = {
  brand: '#141517',
  brandInk: '#141517',
  accent: '#c4460f',
  accentInk: '#c4460f',
  deep: '#141517',
  fromLogo: false,
};

/** For a dark logo without colourful areas. */
export const GRAPHITE: ReportTheme = {
  brand: '#475569',
  brandInk: '#334155',
  accent: '#0ea5e9',
  accentInk: '#0369a1',
  deep: '#0b1220',
  fromLogo: true,
};
