/*
 * Holds the texts of the about section in three languages. Most are fixed strings; `madeBy` and
 * `localBody` are functions because the version and the author come from the caller. The release
 * named in `newTitle` and described in `newBody` is fixed text, so it does not follow the version
 * passed to `madeBy` and has to be edited by hand in each language.
 */
import { defineMessages } from '../../../../core/messages/table';

/** What the application says about itself. */
export const aboutMessages = defineMessages({
  nl: {
    // Both values are inserted as given: version "3.0.1" starts the line with "Versie 3.0.1". Both
    // are strings, so the compiler does not notice when a caller swaps them.
    madeBy: (version: string, author: string) => `Versie ${version} · gemaakt door ${author}`,
    body: 'Inventariseert de Teams Voice-configuratie (Direct Routing) van een tenant: resource accounts, auto attendants, call queues, gebruikers, nummers, noodlocaties en routering — met automatische controles, PDF-rapporten en vergelijkingen in de tijd.',
    newTitle: 'Nieuw in 3.0: huisstijl Vornet',
    newBody:
      'Nieuwe huisstijl "Vornet": elk nummer volgt een pad over het toetsenblok. Rustige vlakken in porselein en grafiet, één warm signaaloranje, een nieuw logo en nieuwe navigatie per klant en snapshot. Alle functies werken zoals voordien.',
    localTitle: 'Altijd lokaal',
    // Tells the user where profiles, reports and logs are kept. When that changes, this sentence
    // has to change in all three languages.
    localBody: (author: string) =>
      `Profielen, rapporten en logs blijven op deze computer. Er worden geen gegevens gedeeld. Gemaakt door ${author}.`,
    tipTitle: 'Tip',
    tipBody: 'Druk op Ctrl K om overal snel een klant, rapport of actie te vinden.',
  },
  fr: {
    // The parameter types are inferred here, but the order still has to match the Dutch entry:
    // version first, then author.
    madeBy: (version, author) => `Version ${version} · réalisé par ${author}`,
    body: "Inventorie la configuration Teams Voice (routage direct) d'un tenant : comptes de ressources, standards automatiques, files d'attente, utilisateurs, numéros, emplacements d'urgence et routage — avec des contrôles automatiques, des rapports PDF et des comparaisons dans le temps.",
    newTitle: 'Nouveau dans la 3.0 : identité Vornet',
    newBody:
      'Nouvelle identité « Vornet » : chaque numéro suit un chemin sur le clavier. Des surfaces sobres porcelaine et graphite, un seul orange signal chaleureux, un nouveau logo et une nouvelle navigation par client et par instantané. Tout fonctionne comme avant.',
    localTitle: 'Toujours en local',
    // The author closes the last sentence, and the full stop after the name belongs to the
    // template, so the name is passed without one.
    localBody: (author) =>
      `Les profils, rapports et journaux restent sur cet ordinateur. Aucune donnée n'est partagée. Réalisé par ${author}.`,
    tipTitle: 'Astuce',
    tipBody: 'Appuyez sur Ctrl K pour trouver rapidement un client, un rapport ou une action.',
  },
  en: {
    madeBy: (version, author) => `Version ${version} · made by ${author}`,
    body: "Inventories a tenant's Teams Voice configuration (Direct Routing): resource accounts, auto attendants, call queues, users, numbers, emergency locations and routing — with automatic checks, PDF reports and comparisons over time.",
    newTitle: 'New in 3.0: Vornet house style',
    newBody:
      'New "Vornet" house style: every number follows a path across the keypad. Calm porcelain and graphite surfaces, one warm signal orange, a new logo and new navigation per customer and snapshot. Every feature works as before.',
    localTitle: 'Always local',
    localBody: (author) => `Profiles, reports and logs stay on this computer. No data is shared. Made by ${author}.`,
    tipTitle: 'Tip',
    tipBody: 'Press Ctrl K anywhere to quickly find a customer, report or action.',
  },
});
