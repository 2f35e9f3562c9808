// Who and what the small sample holds. Demo data that must meet the sample takes its names from here.

export const DEMO_DOMAIN = 'demoklant.example';
export const PRIMARY_SBC = `sbc01.${DEMO_DOMAIN}`;
export const RECOVERY_SBC = `sbc-dr.${DEMO_DOMAIN}`;

export const HEAD_OFFICE_NUMBER = '+3231234567';
export const RECEPTION_NUMBER = '+3231234568';

export const FIRST_USER = { name: 'An Peeters', number: '+3231234501' } as const;
export const SECOND_USER = { name: 'Bart Janssens' } as const;

export const STAFF: readonly string[] = [
  'Lotte Maes',
  'Pieter Claes',
  'Sofie Wouters',
  'Tom De Smet',
  'Eline Goossens',
  'Wout Hermans',
  'Katrien Aerts',
  'Jonas Mertens',
  'Liesbeth Pauwels',
  'Stijn Verhoeven',
  'Hanne Michiels',
  'Koen Lambrechts',
];

export function sampleUserName(name: string): string {
  return name.toLowerCase().replace(/\s+/g, '.');
}

export function samplePrincipalName(name: string, domain: string): string {
  return `${sampleUserName(name)}@${domain}`;
}
