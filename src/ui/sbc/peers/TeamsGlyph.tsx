/**
 * Draws the Teams mark as inline SVG, coloured by CSS variables to follow the theme, and hidden
 * from screen readers because it is decoration.
 */
export function TeamsGlyph({ size = 14 }: { readonly size?: number }) {
  return (
    <svg width={size} height={size} viewBox="0 0 24 24" aria-hidden="true">
      <circle cx="19" cy="6.5" r="2.75" fill="var(--teams-2)" />
      <rect x="14" y="10.5" width="9.5" height="9.5" rx="3.5" fill="var(--teams-2)" />
      <rect x="0.5" y="4" width="16" height="16" rx="3.5" fill="var(--teams)" />
      <path d="M5 8.5h7M8.5 8.5V16" fill="none" stroke="var(--paper)" strokeWidth="2" strokeLinecap="round" />
    </svg>
  );
}
