/*
 * Supplies the wording, in three languages, of the export option that adds a chapter on recent
 * calls to the report. All of it is plain strings, with the retention period written into one of
 * them when the module loads, so nothing has to be called or filled in when the texts are shown.
 */
import { defineMessages } from '../../../core/messages/table';
import { RETENTION_DAYS } from '../../dataset/retention';

/**
 * The word for days is fixed in the plural, so bodyLater reads well for any RETENTION_DAYS except
 * 1. The 24 hours, by contrast, are typed out in title, body and bodyLater; a different window
 * means editing those three in every language. The texts of body and bodyLater differ in
 * substance: just the latter says that calls are kept for a limited time.
 */
export const exportOptionMessages = defineMessages({
  nl: {
    exportOption: {
      title: 'Oproepen van de laatste 24 uur',
      body: 'Voegt aan het rapport een hoofdstuk toe over de geïmporteerde oproepen van de 24 uur vóór de export.',
      bodyLater: `Geïmporteerde oproepen van de 24 uur vóór de export, zolang ze bewaard worden (${RETENTION_DAYS} dagen).`,
      source: 'Beschikbare bron',
      last: 'Laatst uit de bron gehaald',
      requested: 'Venster bij export',
      latency: 'Bekende vertraging',
      missing: 'Ontbreekt',
      none: 'Geen oproepdata geïmporteerd. Zonder data krijgt het rapport geen hoofdstuk over oproepen.',
      include: 'Opnemen in export',
    },
  },
  fr: {
    exportOption: {
      title: 'Appels des dernières 24 heures',
      body: "Ajoute au rapport un chapitre sur les appels importés des 24 heures précédant l'export.",
      bodyLater: `Appels importés des 24 heures précédant l'export, tant qu'ils sont conservés (${RETENTION_DAYS} jours).`,
      source: 'Source disponible',
      last: 'Dernière extraction de la source',
      requested: "Fenêtre lors de l'export",
      latency: 'Retard connu',
      missing: 'Manquant',
      none: "Aucune donnée d'appel importée. Sans données, le rapport n'a pas de chapitre sur les appels.",
      include: "Inclure dans l'export",
    },
  },
  en: {
    exportOption: {
      title: 'Calls from the last 24 hours',
      body: 'Adds a chapter to the report on the imported calls of the 24 hours before the export.',
      bodyLater: `Imported calls of the 24 hours before the export, as long as they are kept (${RETENTION_DAYS} days).`,
      source: 'Available source',
      last: 'Last taken from the source',
      requested: 'Window at export',
      latency: 'Known delay',
      missing: 'Missing',
      none: 'No call data imported. Without data, the report gets no chapter on calls.',
      include: 'Include in export',
    },
  },
});
