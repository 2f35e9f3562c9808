/*
 * Provides the wording around the report's content in three languages, from the cover's score line
 * to the footer and the PDF header. Names, dates and counts come in as arguments and are placed as
 * given, so dates must already be formatted for the reader. Verbs, nouns and participles are
 * chosen per language, because each one makes a different word agree with the count.
 */
import { defineMessages, plural, pluralFr } from '../../core/messages/table';

/** Around the chapters: cover, header, footer and the PDF's margins. `confidentialFor` follows `preparedBy` directly. */
export const furnitureMessages = defineMessages({
  nl: {
    htmlLang: 'nl',
    reportTitle: 'Quorvane-rapport',
    kicker: 'Teams Voice · Omgevingsrapport',
    signedInTenant: 'Aangemelde tenant',
    partialExport: 'Gedeeltelijke export',
    customerLogo: 'logo van de klant',
    confidential: 'Vertrouwelijk',
    cover: {
      // The verb agrees with `attention`, not with `total`: (1, 12, 0) gives "1 van 12 controles
      // vraagt aandacht". An `unknown` of 0 is falsy and drops the last part, while 2 adds " · 2
      // niet beoordeeld".
      scoreSub: (attention: number, total: number, unknown: number) =>
        `${attention} van ${total} controles ${plural(attention, 'vraagt', 'vragen')} aandacht${unknown ? ` · ${unknown} niet beoordeeld` : ''}`,
      preparedBy: 'Opgesteld door',
    },
    footer: {
      title: 'Over dit rapport',
      generated: (app: string, date: string) =>
        `Automatisch gegenereerd door ${app} op ${date}, op basis van Microsoft Teams PowerShell-cmdlets. Dit rapport is een momentopname: controleer kritieke wijzigingen altijd in het Teams Admin Center.`,
      // The closing separator belongs to this text, so leaving out the preparer also leaves out
      // the dot. The cover's `preparedBy` is a bare label without a name.
      preparedBy: (name: string) => `Opgesteld door ${name} · `,
      confidentialFor: (customer: string) => `Vertrouwelijk — uitsluitend bestemd voor ${customer}`,
    },
    pdf: { header: (date: string) => `Quorvane-rapport  ·  ${date}` },
  },
  fr: {
    htmlLang: 'fr',
    reportTitle: 'Rapport Quorvane',
    kicker: "Teams Voice · Rapport d'environnement",
    signedInTenant: 'Tenant connecté',
    partialExport: 'Export partiel',
    customerLogo: 'logo du client',
    confidential: 'Confidentiel',
    cover: {
      // Here the noun follows `attention` and the participle follows `unknown`, so two separate
      // plural choices are made: (1, 12, 2) gives "1 contrôle sur 12 à examiner · 2 non évalués".
      scoreSub: (attention, total, unknown) =>
        `${attention} ${pluralFr(attention, 'contrôle', 'contrôles')} sur ${total} à examiner${unknown ? ` · ${unknown} non ${pluralFr(unknown, 'évalué', 'évalués')}` : ''}`,
      preparedBy: 'Préparé par',
    },
    footer: {
      title: 'À propos de ce rapport',
      generated: (app, date) =>
        `Généré automatiquement par ${app} le ${date}, sur la base des cmdlets PowerShell de Microsoft Teams. Ce rapport est un instantané\u00a0: vérifiez toujours les modifications critiques dans le centre d'administration Teams.`,
      preparedBy: (name) => `Préparé par ${name} · `,
      confidentialFor: (customer) => `Confidentiel — destiné exclusivement à ${customer}`,
    },
    pdf: { header: (date) => `Rapport Quorvane  ·  ${date}` },
  },
  en: {
    htmlLang: 'en',
    reportTitle: 'Quorvane report',
    kicker: 'Teams Voice · Environment report',
    signedInTenant: 'Signed-in tenant',
    partialExport: 'Partial export',
    customerLogo: 'customer logo',
    confidential: 'Confidential',
    cover: {
      // The singular verb is the one with the "s", so "needs" comes first: 1 gives "1 of 12 checks
      // needs attention", 3 gives "need".
      scoreSub: (attention, total, unknown) =>
        `${attention} of ${total} checks ${plural(attention, 'needs', 'need')} attention${unknown ? ` · ${unknown} not assessed` : ''}`,
      preparedBy: 'Prepared by',
    },
    footer: {
      title: 'About this report',
      generated: (app, date) =>
        `Generated automatically by ${app} on ${date}, based on Microsoft Teams PowerShell cmdlets. This report is a snapshot: always verify critical changes in the Teams admin center.`,
      preparedBy: (name) => `Prepared by ${name} · `,
      confidentialFor: (customer) => `Confidential — intended solely for ${customer}`,
    },
    pdf: { header: (date) => `Quorvane report  ·  ${date}` },
  },
});
